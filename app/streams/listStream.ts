import { isEqual } from 'es-toolkit'
import {
  type Action,
  type ActionType,
  AUTH_OK,
  AUTH_OUT,
  CONNECTION_CHANGE,
  type CURATED_MEDIA_GET,
  FLUSH,
  type Redirect,
  retryLater,
} from '../core/actions'
import { Failure } from '../core/requests/failure'
import { signOutIfRefused, watchPerson } from '../core/requests/session'
import { ofType, type Stream } from '../core/stream'
import type { AppState } from '../state'
import type { ListGet } from '../state/lists/lists'

type PageGet = ListGet | typeof CURATED_MEDIA_GET

type Options<Get extends PageGet, Body> = {
  get: Get
  getPath: (action: Action<Get>) => string
  /** The page that the action asks for is there, and good enough. */
  isHeld: (state: AppState, action: Action<Get>) => boolean
  /** Asks for a page even when it is held. */
  isAskedAnew: (action: Action<Get>) => boolean
  /** The page before the one that the action asks for is there. */
  isNext?: (state: AppState, action: Action<Get>) => boolean
  /** What empties the list. */
  reset?: readonly ActionType[]
  onLoad: (body: Body, action: Action<Get>) => Action
  onFail: (redirect: Redirect['redirect'], action: Action<Get>) => Action
}

/** Turns the actions that ask for a list's pages into requests, and the answers into actions. */
export const createListStream =
  <Get extends PageGet, Body extends { data: readonly unknown[] }>({
    get,
    getPath,
    isHeld,
    isAskedAnew,
    isNext = () => true,
    reset = [],
    onLoad,
    onFail,
  }: Options<Get, Body>): Stream =>
  (actionStream, store, request) => {
    /** What was asked for last. Forgotten when the same may have another answer. */
    let last: { action: Action<Get>; isUnderWay: boolean } | undefined
    const forget = () => {
      last = undefined
    }
    let resets = 0

    function isNeeded(action: Action<Get>) {
      const twin = last && isEqual(last.action, action) ? last : undefined
      if (twin?.isUnderWay) return false
      return !isHeld(store.getState(), action) || (!twin && isAskedAnew(action))
    }

    async function load(action: Action<Get>) {
      const asked = { action, isUnderWay: true }
      last = asked

      const isSamePerson = watchPerson(store)
      const before = { resets, wasNext: isNext(store.getState(), action) }
      const ask = async () => request.json<Body>(getPath(action))
      // An id from a link may be one that no address can hold.
      const answer = await ask().catch(() => new Failure())
      asked.isUnderWay = false
      if (!isSamePerson()) {
        // Each person sees it with likes of their own. A list that was emptied for them waits for nothing.
        if (resets === before.resets) load(action)
        return
      }
      // In a list that was emptied meanwhile, the page would stand behind a gap.
      if (before.wasNext && !isNext(store.getState(), action)) return
      if (!(answer instanceof Failure) && Array.isArray(answer.data)) {
        store.dispatch(onLoad(answer, action))
        return
      }

      if (last === asked) forget()
      const failure = answer instanceof Failure ? answer : new Failure()
      store.dispatch(onFail(signOutIfRefused(store, failure), action))
      if (failure.mayPass && action.meta.retry) store.dispatch(retryLater(action as Action))
    }

    actionStream
      .pipe(ofType(AUTH_OK, AUTH_OUT, CONNECTION_CHANGE, FLUSH, ...reset))
      .subscribe(forget)
    actionStream.pipe(ofType(FLUSH, ...reset)).subscribe(() => resets++)
    actionStream.pipe(ofType(get)).subscribe((action) => {
      if (isNeeded(action)) load(action)
    })
  }
