import { delay, isEqual } from 'es-toolkit'
import {
  type Action,
  type ActionType,
  ALERT_RETRACT,
  AUTH_OK,
  AUTH_OUT,
  alertError,
  CONNECTION_CHANGE,
  type CURATED_MEDIA_GET,
  FLUSH,
  LIST_WAIT,
  type Redirect,
  retryLater,
} from '../core/actions'
import { getKnownState } from '../core/requests/ask'
import type { Read } from '../core/requests/bodies'
import { Failure } from '../core/requests/failure'
import { signOutIfRefused, watchPerson } from '../core/requests/session'
import { tryDispatch } from '../core/requests/tryDispatch'
import { ofType, type Stream } from '../core/stream'
import { t } from '../core/texts/translation'
import type { AppState } from '../state'
import type { ListGet } from '../state/lists/lists'
import { isConnected } from '../state/network'
import { keepNewerChoices } from '../state/newerChoices'

type PageGet = ListGet | typeof CURATED_MEDIA_GET

type Options<Get extends PageGet, Body> = {
  get: Get
  getPath: (action: Action<Get>) => string
  read: Read<Body>
  /** The page that the action asks for is there, and stays until the answer comes. */
  isHeld: (state: AppState, action: Action<Get>) => boolean
  /** Whether to load a held page again, unless the last request was the same. */
  isAskedAnew: (action: Action<Get>) => boolean
  /** The page before the one that the action asks for is there. */
  isNext?: (state: AppState, action: Action<Get>) => boolean
  /** What empties the list. */
  reset?: readonly ActionType[]
  onLoad: (body: Body, action: Action<Get>) => Action
  onFail: (failure: Redirect & { isHeld: boolean }, action: Action<Get>) => Action
}

/** Milliseconds before a refetch that failed is sent once more. */
const RETRY_DELAY = 3000

const ownerOf = ({ meta }: Action<PageGet>) => ('id' in meta ? meta.id : undefined)
const pageOf = (action: Action<PageGet>) => {
  const page = ('page' in action && action.page) || ('cursor' in action && action.cursor) || 1
  return `${ownerOf(action)} ${page}`
}

/** Turns the actions that ask for a list's pages into deduplicated requests, and the answers into actions. */
export const createListStream =
  <Get extends PageGet, Body extends object>({
    get,
    getPath,
    read,
    isHeld,
    isAskedAnew,
    isNext = () => true,
    reset = [],
    onLoad,
    onFail,
  }: Options<Get, Body>): Stream =>
  (actionStream, store, request) => {
    // Each request is an object of its own, since the same action may come again, as after an outage.
    type Asked = {
      readonly action: Action<Get>
      /** The list has changed since the request, so the answer may be out of date. */
      isStale?: true
    }
    /** The last and the pending requests. Forgotten when the same may have another answer. */
    let last: Asked | undefined
    const pending = new Set<Asked>()
    const forget = () => {
      last = undefined
      pending.clear()
    }
    let resets = 0
    let count = 0
    /** For each page, the number of the request whose answer it shows. Older answers may still come. */
    const answered = new Map<string, number>()

    function isNeeded(action: Action<Get>) {
      const isRefetch = 'refetch' in action && action.refetch
      const twin = Array.from(pending).find((asked) => isEqual(asked.action, action))
      if (twin) {
        if (isRefetch) twin.isStale = true
        return false
      }
      if (!isHeld(store.getState(), action) || isRefetch) return true
      return !isEqual(last?.action, action) && isAskedAnew(action)
    }

    /** The pending requests for pages that the list doesn't hold. */
    const awaited = new Set<Asked>()
    /** Tells the state whether the list is loading: only this stream knows the pending requests. */
    function tellWaiting(action: Action<Get>) {
      const id = ownerOf(action)
      const isWaiting = Array.from(awaited).some((asked) => ownerOf(asked.action) === id)
      store.dispatch({ type: LIST_WAIT, get, id, isWaiting })
    }

    async function load(action: Action<Get>, isRetry = false) {
      const isSamePerson = watchPerson(store)
      const state = store.getState()
      const known = getKnownState(store)
      const before = { resets, wasHeld: isHeld(state, action), wasNext: isNext(state, action) }
      const isRefresh = 'userRefresh' in action
      if (isRefresh) {
        const payload = [t('common.load_failed'), t('common.offline_waiting')]
        store.dispatch({ type: ALERT_RETRACT, payload })
      }
      const asked: Asked = { action }
      const number = ++count
      last = asked
      // A retry may hang, too, so nobody waits for it: meanwhile the same can be requested again.
      if (!isRetry) {
        pending.add(asked)
        if (!before.wasHeld) {
          awaited.add(asked)
          tellWaiting(action)
        }
      }

      const ask = async () => request.json(getPath(action), { read })
      // `path` throws for an id that no address can hold, which a link may have.
      const answer = await ask().catch(() => new Failure())

      pending.delete(asked)
      const isAwaited = awaited.delete(asked)
      if (!before.wasHeld) tellWaiting(action)
      if (!isSamePerson()) {
        // Each person has likes of their own, so the page is loaded again, unless the list was emptied for them.
        if (resets === before.resets) load(action)
        return
      }
      // If the list was emptied meanwhile, the pages before this one are missing.
      if (before.wasNext && !isNext(store.getState(), action)) return
      // And the answer may be older than what emptied it.
      if (resets !== before.resets) {
        if (isNeeded(action)) load(action)
        return
      }
      const page = pageOf(action)
      const isOvertaken = number < (answered.get(page) ?? 0)
      const isTaken =
        isOvertaken ||
        (!(answer instanceof Failure) &&
          tryDispatch(
            store.dispatch,
            onLoad(keepNewerChoices(answer, known, store.getState()), action),
          ))
      if (isTaken) {
        if (!isOvertaken) answered.set(page, number)
        // Others may have asked for the same page, and needn't wait any longer.
        const others = Array.from(awaited).filter((other) => pageOf(other.action) === page)
        for (const other of others) awaited.delete(other)
        if (others.length > 0) tellWaiting(action)
        if (asked.isStale) load(action)
        return
      }

      if (last === asked) last = undefined
      const failure = answer instanceof Failure ? answer : new Failure()
      const redirect = signOutIfRefused(store, failure)
      // The failure before a retry has said it all, and a page that another request has brought hasn't failed.
      const isNews = before.wasHeld ? !isRetry : isAwaited
      if (isNews || redirect) store.dispatch(onFail({ redirect, isHeld: before.wasHeld }, action))
      // The list looks as before, so an alert has to tell.
      if (isRefresh && isHeld(store.getState(), action))
        store.dispatch(alertError('global', t('common.load_failed')))
      const isLost = failure.mayPass || !isConnected(store.getState())
      if (isLost && action.meta.retry) store.dispatch(retryLater(action as Action))
      // The list may lack a change, such as the user's own comment, and nothing on screen tells so.
      const isRefused = failure.status >= 400 && !failure.mayPass
      if (!('refetch' in action) || isRetry || isRefresh || isRefused) return
      await delay(RETRY_DELAY)
      if (isSamePerson() && isNext(store.getState(), action)) load(action, true)
    }

    actionStream
      .pipe(ofType(AUTH_OK, AUTH_OUT, CONNECTION_CHANGE, FLUSH, ...reset))
      .subscribe(forget)
    actionStream.pipe(ofType(FLUSH, ...reset)).subscribe(() => {
      resets++
      awaited.clear()
    })
    actionStream.pipe(ofType(get)).subscribe((action) => {
      if (isNeeded(action)) load(action)
    })
  }
