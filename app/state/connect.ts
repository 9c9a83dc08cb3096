import { type Connect, connect as connectAny } from 'react-redux'
import type { AppState } from '.'

/**
 * The `connect` of react-redux for our state: `connect(state => props, { onPress: createAction })`. A component draws
 * again only when one of its props changes, so a selector that makes a list must be memoised.
 */
export const connect: Connect<AppState> = connectAny
