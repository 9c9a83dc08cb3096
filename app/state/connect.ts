import { type Connect, connect as connectAny } from 'react-redux'
import type { AppState } from '.'

/**
 * Binds a component to the state: `connect(state => props, { onPress: createAction })`. It draws again only when
 * one of its props changes, so a selector that makes a list must give back the identical one while it can.
 */
export const connect: Connect<AppState> = connectAny
