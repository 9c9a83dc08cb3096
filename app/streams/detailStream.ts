import type { Action, ActionType } from '../core/actions'
import { createRead } from '../core/requests/ask'
import { Failure } from '../core/requests/failure'
import { ofType, type Stream } from '../core/stream'

type Options<Get extends ActionType, Body> = {
  get: Get
  getPath: (action: Action<Get>) => string
  onLoad: (body: Body, action: Action<Get>) => Action
  onFail: (failure: Failure, action: Action<Get>) => Action
}

/** Turns the actions that ask for one record into requests, and the answers into actions. */
export const createDetailStream =
  <Get extends ActionType, Body extends { data: unknown }>({
    get,
    getPath,
    onLoad,
    onFail,
  }: Options<Get, Body>): Stream =>
  (actionStream, store, request) => {
    const read = createRead(store, request)

    actionStream.pipe(ofType(get)).subscribe(async (action) => {
      const ask = async () => read<Body>(getPath(action))
      // An id from a link may be one that no address can hold.
      const answer = await ask().catch(() => new Failure())
      if (answer instanceof Failure) store.dispatch(onFail(answer, action))
      else if (answer.data) store.dispatch(onLoad(answer, action))
      else store.dispatch(onFail(new Failure(), action))
    })
  }

/** The type that answers a request has the same text but for the last word. */
export type ResultOf<Get, Word extends string> = Get extends `${infer Family}/get`
  ? Extract<ActionType, `${Family}/${Word}`>
  : never
