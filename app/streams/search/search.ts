/*
 * Turns search actions for photos, people and videos into requests, and dispatches what came back.
 * `serve` subscribes each kind: a start or run action passes through `onRun` and `search` to
 * `load`, while a request for more goes from `onMore` straight to `load`. After a first page,
 * `search` dispatches run actions for the kinds not yet asked for, and these come back in through
 * the same action stream. The `asked` map, shared by all kinds, keeps that loop finite.
 */
import { isNotNil, pickBy } from 'es-toolkit'
import { Platform } from 'react-native'
import { debounceTime, groupBy, mergeMap } from 'rxjs'
import {
  type Action,
  retryLater,
  SEARCH_CHANGE_AND_RUN,
  SEARCH_FILTERS_CHANGE,
  SEARCH_MORE,
  SEARCH_RUN,
  SEARCH_USER_CHANGE_AND_RUN,
  SEARCH_USER_MORE,
  SEARCH_USER_RUN,
  SEARCH_VIDEO_CHANGE_AND_RUN,
  SEARCH_VIDEO_MORE,
  SEARCH_VIDEO_RUN,
  searchFailure,
  searchMeta,
  searchOk,
  searchResponse,
  searchRun,
  searchUserFailure,
  searchUserOk,
  searchUserResponse,
  searchUserRun,
  searchVideoFailure,
  searchVideoOk,
  searchVideoResponse,
  searchVideoRun,
  toAction,
} from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Medium, Page, SearchMeta, User } from '../../core/api'
import { createRead, getKnownState } from '../../core/requests/ask'
import { many } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { path } from '../../core/requests/template'
import { tryDispatch } from '../../core/requests/tryDispatch'
import { createKey, type SearchFilters } from '../../core/searchKey'
import { ofType, type Stream } from '../../core/stream'
import { stringify } from '../../core/texts/query'
import { trimLastLetter } from '../../core/texts/text'
import type { Label } from '../../core/texts/translation'
import { gridMediaPerPage } from '../../state/lists/lists'
import { isConnected } from '../../state/network'
import { keepNewerChoices } from '../../state/newerChoices'
import { get } from '../../state/records'
import { isComplete, isOvertaken, noResults, type Vertical } from '../../state/search/search'

export const API = '/api/v3/search'

/** A debounce, in milliseconds: a browser may send one search several times over. */
const BOUNCE_TIME = 20

type Start =
  | typeof SEARCH_CHANGE_AND_RUN
  | typeof SEARCH_USER_CHANGE_AND_RUN
  | typeof SEARCH_VIDEO_CHANGE_AND_RUN
type Run = typeof SEARCH_RUN | typeof SEARCH_USER_RUN | typeof SEARCH_VIDEO_RUN
type More = typeof SEARCH_MORE | typeof SEARCH_USER_MORE | typeof SEARCH_VIDEO_MORE

type Answer<R> = Page<R> & { meta?: Partial<SearchMeta> }
type Query = { key: string; terms: string; page?: number; filters?: SearchFilters }

/** One kind of result: its address, the actions that ask for it, and those that tell what came. */
type Kind<R> = {
  vertical: Vertical
  template: string
  /**
   * A start action searches without filters and forgets which kinds were asked for; a run action
   * keeps both and gives up where the last attempt failed.
   */
  start: Start
  run: Run
  more: More
  onLoad: (key: string, body: Answer<R>) => Action
  /** `isEnd`: nothing went wrong, there only is nothing more. */
  onFail: (key: string, message: Label, isEnd?: boolean) => Action
  onFirstPage: (key: string) => Action
}

const photos: Kind<Medium> = {
  vertical: 'photos',
  template: `${API}/photos?query=:terms&per_page=${gridMediaPerPage}`,
  start: SEARCH_CHANGE_AND_RUN,
  run: SEARCH_RUN,
  more: SEARCH_MORE,
  onLoad: searchResponse,
  onFail: searchFailure,
  onFirstPage: searchOk,
}
const users: Kind<User> = {
  vertical: 'users',
  template: `${API}/users/?query=:terms`,
  start: SEARCH_USER_CHANGE_AND_RUN,
  run: SEARCH_USER_RUN,
  more: SEARCH_USER_MORE,
  onLoad: searchUserResponse,
  onFail: searchUserFailure,
  onFirstPage: searchUserOk,
}
const videos: Kind<Medium> = {
  vertical: 'videos',
  template: `${API}/videos/?query=:terms`,
  start: SEARCH_VIDEO_CHANGE_AND_RUN,
  run: SEARCH_VIDEO_RUN,
  more: SEARCH_VIDEO_MORE,
  onLoad: searchVideoResponse,
  onFail: searchVideoFailure,
  onFirstPage: searchVideoOk,
}

const runs = { photos: searchRun, users: searchUserRun, videos: searchVideoRun }
const verticals = ['photos', 'users', 'videos'] as const

/** Searches for one kind of result, and then for the others. */
const searchStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const read = createRead(store, request)

  const getFound = (key: string) => get(getState().search.found, key)

  /**
   * The kinds of results that were requested for each search since it began or its filters changed. Each kind starts
   * the others only once, or a failing service would be asked without end.
   */
  const asked = new Map<string, Set<Vertical>>()

  // Say photos were searched first: users and videos are dispatched here, and each joins `asked`
  // as its own search begins, so later calls find nothing left to start. A kind that already has a
  // pagination is skipped too, since its results are held.
  function runOthers({ key, terms }: Query) {
    for (const vertical of verticals) {
      if (asked.get(key)?.has(vertical) || getFound(key)?.[vertical]?.pagination) continue
      dispatch(runs[vertical](terms))
    }
  }

  function serve<R>({
    vertical,
    template,
    start,
    run,
    more,
    onLoad,
    onFail,
    onFirstPage,
  }: Kind<R>) {
    const getResults = (key: string) => getFound(key)?.[vertical] ?? noResults
    /** Searches for people have no filters. */
    const getFilters = (key: string) => (vertical === 'users' ? undefined : getFound(key)?.filters)

    /** Tells whether there is something new to show. */
    async function load({ key, terms, page, filters }: Query) {
      const fail = () => dispatch(onFail(key, 'translation:streams.search.sorry_error'))
      const end = () => dispatch(onFail(key, getMessage(key && terms, page), true))
      // The terms are only blanks. The slice must first handle the action, with which it begins to wait for an answer.
      if (!key) {
        await Promise.resolve()
        end()
        return false
      }

      // A missing page drops out before the join, while page 2 adds `&page=2`. Filters that are
      // null or undefined are not sent.
      const query = [
        path(template, { terms }),
        page && `page=${page}`,
        stringify(pickBy({ ...filters }, isNotNil)),
      ]
      const address = query.filter(Boolean).join('&')
      // Taken before the request, so that `keepNewerChoices` gets what was known then as well as
      // the state after the answer.
      const known = getKnownState(store)
      const answer = await read(address, { read: many<R, Answer<R>> })
      // Other filters were chosen meanwhile.
      if (getFilters(key) !== filters) return false

      // A failure that may pass, or one that comes while offline, is not reported: a run action
      // with the same key and page goes to `retryLater`. When it returns through `onRun`, the
      // filters are read afresh from the store.
      if (answer instanceof Failure && (answer.mayPass || !isConnected(getState()))) {
        const meta = { key, page, retry: true }
        dispatch(retryLater(toAction(run, { payload: { terms }, meta })))
      } else if (answer instanceof Failure) {
        fail()
      } else if (answer.data.length) {
        if (tryDispatch(dispatch, onLoad(key, keepNewerChoices(answer, known, getState()))))
          return true
        fail()
      } else {
        if (answer.meta) tryDispatch(dispatch, searchMeta(key, answer))
        end()
      }
      return false
    }

    async function search(query: Query) {
      // Noted before the request starts, so that a kind still waiting for its answer is not asked
      // for again by the others.
      asked.set(query.key, new Set(asked.get(query.key)).add(vertical))
      const isLoaded = await load(query)
      // A retried run can carry a later page, which must neither announce a first page nor start
      // the other kinds.
      if (query.page) return
      if (isLoaded) dispatch(onFirstPage(query.key))
      // Runs whether or not anything was found: a search without photos may still have people.
      runOthers(query)
    }

    function onRun({ type, payload, meta }: Action<Start | Run>) {
      const { terms = getState().search.terms } = payload
      const key = meta.key || createKey(terms)
      if (type === start) {
        // A new search has no filters.
        asked.delete(key)
        // Returns before the check for an earlier failure, so submitting the same words again does
        // send a request.
        return search({ key, terms })
      }
      // Only the user tries again what has failed.
      if (getResults(key).failed) return
      if (isOvertaken(getState().search, vertical, { payload, meta })) return
      const page = 'page' in meta ? meta.page : undefined
      search({ key, terms, page, filters: getFilters(key) })
    }

    function onMore({ meta: { key } }: Action<More>) {
      const results = getResults(key)
      if (results.requesting) return
      // The field may hold other words by now.
      const terms = key
      const { current_page = 0 } = results.pagination ?? {}
      if (isComplete(results)) return dispatch(onFail(key, getMessage(terms, current_page), true))

      const page = current_page + 1
      trackEvent({
        category: 'search_page',
        action: 'internal',
        label: terms,
        property: trimLastLetter(vertical),
        value: page,
      })
      // Calls `load` rather than `search`, since a further page has no other kinds to start.
      load({ key, terms, page, filters: getFilters(key) })
    }

    const searches = actionStream.pipe(ofType(start, run))
    // Grouped by key first, so that different searches do not swallow each other. Two actions for
    // one key at 0 and 10 ms lead to a single run at 30 ms, with the later action.
    const distinct = searches.pipe(
      groupBy(({ payload, meta }) => meta.key || createKey(payload.terms)),
      mergeMap((same) => same.pipe(debounceTime(BOUNCE_TIME))),
    )
    const isBrowser = Platform.OS === 'web'
    ;(isBrowser ? distinct : searches).subscribe(onRun)
    actionStream.pipe(ofType(more)).subscribe(onMore)
    return load
  }

  const loadPhotos = serve(photos)
  serve(users)
  serve(videos)

  // New filters concern photos and videos, so both are marked as asked for at once, and the videos
  // run after the photos have loaded. Users are left out: when the video search ends, `runOthers`
  // asks for them if no pagination is held yet. `load` compares filters by identity, so the
  // payload must be the very object that the store holds, or the photos are dropped.
  async function onFilter({ payload: { filters } }: Action<typeof SEARCH_FILTERS_CHANGE>) {
    const { key } = getState().search
    asked.set(key, new Set(['photos', 'videos']))
    if (await loadPhotos({ key, terms: key, filters })) dispatch(searchOk(key))
    dispatch(searchVideoRun(key))
  }
  actionStream.pipe(ofType(SEARCH_FILTERS_CHANGE)).subscribe(onFilter)
}

/**
 * A missing page or page 0 picks `no_results`, page 1 or higher `no_more_results`. The variants
 * ending in `_terms` need words to name, which a blank search lacks.
 */
function getMessage(terms: string, page?: number): Label {
  if (!terms) {
    return page
      ? 'translation:streams.search.no_more_results'
      : 'translation:streams.search.no_results'
  }
  return page
    ? 'translation:streams.search.no_more_results_terms'
    : 'translation:streams.search.no_results_terms'
}

export default searchStream
