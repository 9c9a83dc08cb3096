import type { AppState } from '../state'
import type { Action } from './actions'

export type Dispatch = (action: Action) => void

/** What streams and listeners are given of the store. */
export type StoreHandle = { getState: () => AppState; dispatch: Dispatch }
