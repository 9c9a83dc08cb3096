import type { Action, ActionType } from '../core/actions'
import { createRead, getKnownState } from '../core/requests/ask'
import type { Read } from '../core/requests/bodies'
import { Failure } from '../core/requests/failure'
import { tryDispatch } from '../core/requests/tryDispatch'
import type { StoreHandle } from '../core/store'
import { ofType, type Stream } from '../core/stream'
import { keepNewerChoices } from '../state/newerChoices'

type Options<Get extends ActionType, Body> = {
  get: Get
  getPath: (action: Action<Get>) => string
  /** What the answer must have. */
  read: Read<Body>
  onLoad: (body: Body, action: Action<Get>) => Action
  onFail: (failure: Failure, action: Action<Get>, store: StoreHandle) => Action
}

/** Turns the actions that ask for one record into requests, and the answers into actions. */
export const createDetailStream =
  <Get extends ActionType, Body extends object>({
    get,
    getPath,
    read,
    onLoad,
    onFail,
  }: Options<Get, Body>): Stream =>
  (actionStream, store, request) => {
    const ask = createRead(store, request)

    actionStream.pipe(ofType(get)).subscribe(async (action) => {
      const known = getKnownState(store)
      const load = async () => ask(getPath(action), { read })
      // `path` throws for an id that no address can hold, which a link may have.
      const answer = await load().catch(() => new Failure())
      if (answer instanceof Failure) {
        store.dispatch(onFail(answer, action, store))
        return
      }
      const body = keepNewerChoices(answer, known, store.getState())
      if (!tryDispatch(store.dispatch, onLoad(body, action))) {
        store.dispatch(onFail(new Failure(), action, store))
      }
    })
  }

/** The type of an answer differs from that of its request only in the last word. */
export type ResultOf<Get, Word extends string> = Get extends `${infer Family}/get`
  ? Extract<ActionType, `${Family}/${Word}`>
  : never
