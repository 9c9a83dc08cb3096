import { legacy_createStore, type Reducer, type Store } from 'redux'
import type { AppState } from '../state'
import type { Action } from './actions'
import { holdWhileOffline } from './requests/offline'
import { createRequest } from './requests/request'
import { ActionStream, type Stream } from './stream'

export type Dispatch = (action: Action) => void

/** What streams and listeners are given of the store. */
export type StoreHandle = { getState: () => AppState; dispatch: Dispatch }
export type AppStore = Store<AppState, Action>

/**
 * Builds the one road that every action takes: past the offline layer, to the streams, and only then to the
 * reducers. So a stream sees the state before the change, and what it dispatches at once is reduced first.
 */
export function createStore(
  reducer: Reducer<AppState, Action>,
  streams: Readonly<Record<string, Stream>>,
): AppStore {
  const actionStream = new ActionStream()
  const store = legacy_createStore(reducer)

  const pass = holdWhileOffline(dispatch, (action) => {
    actionStream.next(action)
    store.dispatch(action)
  })
  function dispatch<A extends Action>(action: A) {
    pass(action)
    return action
  }

  /** Most actions change nothing. Without this, hundreds of components would compare the state after each of them. */
  function subscribe(listener: () => void) {
    let seen = store.getState()
    return store.subscribe(() => {
      if (seen === store.getState()) return
      seen = store.getState()
      listener()
    })
  }

  const handle = { getState: store.getState, dispatch }
  const request = createRequest(handle)
  for (const stream of Object.values(streams)) stream(actionStream, handle, request)
  return { ...store, dispatch, subscribe }
}
