import { isEqual, isString, uniq } from 'es-toolkit'
import {
  type Action,
  JUMP_TO,
  NAVIGATE,
  OFFLINE_FETCH,
  SEARCH_CHANGE,
  SEARCH_CHANGE_AND_RUN,
  SEARCH_FAIL,
  SEARCH_FILTERS_CHANGE,
  SEARCH_HISTORY_CLEAR,
  SEARCH_HISTORY_POP,
  SEARCH_LOADED,
  SEARCH_MEMORY_CLEANUP,
  SEARCH_META,
  SEARCH_MORE,
  SEARCH_RUN,
  SEARCH_SUGGESTIONS_CLEAR,
  SEARCH_SUGGESTIONS_LOADED,
  SEARCH_USER_CHANGE_AND_RUN,
  SEARCH_USER_FAIL,
  SEARCH_USER_LOADED,
  SEARCH_USER_MORE,
  SEARCH_USER_RUN,
  SEARCH_VIDEO_CHANGE_AND_RUN,
  SEARCH_VIDEO_FAIL,
  SEARCH_VIDEO_LOADED,
  SEARCH_VIDEO_MORE,
  SEARCH_VIDEO_RUN,
} from '../../core/actions'
import type { Id, Pagination, SearchMeta } from '../../core/api'
import { createKey, noFilters, type SearchFilters } from '../../core/searchKey'
import type { Label } from '../../core/texts/translation'
import { getBrandedAdId, shouldDisplayBrandedAd } from '../media/brandedAd'
import { type ByKey, get, keep, set } from '../records'
import { slice } from '../slice'

/** The kinds of results that a search has. */
export type Vertical = 'photos' | 'videos' | 'users'

export type Results = {
  readonly pages: Readonly<Record<number, readonly Id[]>>
  /** Of the last page that was loaded. */
  readonly pagination?: Pagination
  readonly requesting: boolean
  /** The last request brought nothing: there was no more to find, or it went wrong. */
  readonly failed: boolean
  /** The text that tells the user why. */
  readonly message?: Label
  /** The last request went wrong, and may be repeated. */
  readonly isBroken?: boolean
}

/** What is known of one search. */
export type Found = { readonly [V in Vertical]?: Results } & {
  readonly related?: readonly string[]
  readonly spelling?: string
  readonly totals?: SearchMeta['total_results']
  /** The filters of the last search for photos and videos. */
  readonly filters?: SearchFilters
  /** Counts all searches: a search gets the next number when it starts, and when its filters change. */
  readonly start?: number
}

export type SearchHistoryEntry = { readonly terms: string; readonly key: string }

export type Search = {
  /** The search on show. */
  readonly key: string
  /** The text in the search field, and the chosen filters, which typing resets. */
  readonly terms: string
  readonly filters: SearchFilters
  /** The searches that were opened, the newest last. */
  readonly history: readonly SearchHistoryEntry[]
  readonly found: ByKey<Found>
  /** Completions of the typed words. */
  readonly suggestions: readonly string[]
}

const MAX_HISTORY = 5
const MAX_HISTORY_AFTER_CLEANUP = 2

export const noResults: Results = { pages: {}, requesting: false, failed: false }

const edit = (state: Search, key: string, toFields: (held: Found) => Found): Search => {
  const held = get(state.found, key) ?? {}
  return { ...state, found: set(state.found, key, { ...held, ...toFields(held) }) }
}

const editResults = (
  state: Search,
  vertical: Vertical,
  key: string,
  toFields: (held: Results) => Partial<Results>,
) =>
  edit(state, key, (found) => {
    const held = found[vertical] ?? noResults
    return { [vertical]: { ...held, ...toFields(held) } }
  })

type Keyed = { meta: { key: string } }
type Run = { payload?: { terms?: string }; meta: { key?: string; page?: number } }

const keyOf = ({ payload, meta }: Run) => meta.key || createKey(payload?.terms)

/** Whether a request for a page comes too late: while it waited, the search may have loaded that page, or begun anew. */
export function isOvertaken(state: Search, vertical: Vertical, action: Run) {
  if (!('page' in action.meta)) return false
  const { page = 1 } = action.meta
  const { pages } = get(state.found, keyOf(action))?.[vertical] ?? noResults
  const isNext = !pages[page] && (page === 1 || pages[page - 1])
  return !isNext
}

/** A search that has failed isn't sent again, unless the user submits it anew. */
const run = (vertical: Vertical) => (state: Search, action: Run) =>
  isOvertaken(state, vertical, action)
    ? state
    : editResults(state, vertical, keyOf(action), ({ failed }) => ({ requesting: !failed }))

const getNextStart = ({ found }: Search) =>
  1 + Math.max(0, ...Object.values(found).map(({ start = 0 }) => start))

const changeAndRun = (vertical: Vertical) => (state: Search, action: Run) => {
  const { terms = '' } = action.payload ?? {}
  const key = keyOf(action)
  const start = getNextStart(state)
  const begun = edit(state, key, (held) => ({ ...begin(held), start }))
  return run(vertical)({ ...begun, terms, key, filters: noFilters }, action)
}

const awaited: Results = { ...noResults, requesting: true }

/**
 * Starts a search once more: what failed is tried again, and what was found with filters is dropped. The kinds of
 * results are requested one after the other, but all count as loading from the start.
 */
function begin({ photos, videos, users, filters }: Found): Found {
  const retry = (held?: Results): Results =>
    held?.pagination ? { ...held, failed: false, message: undefined } : awaited
  return {
    photos: filters ? awaited : retry(photos),
    videos: filters ? awaited : retry(videos),
    users: retry(users),
    filters: undefined,
  }
}

/** The next page, or once more what failed. */
const more =
  (vertical: Vertical) =>
  (state: Search, { meta }: Keyed) =>
    editResults(state, vertical, meta.key, (held) =>
      isComplete(held) ? {} : { requesting: true, failed: false, message: undefined },
    )

export const isComplete = ({ pagination }: Results) =>
  pagination !== undefined && pagination.current_page >= pagination.total_pages

const lose = (vertical: Vertical) => (state: Search, action: Run) =>
  editResults(state, vertical, keyOf(action), () => ({ requesting: false, isBroken: true }))

type Failure = Pick<Action<typeof SEARCH_FAIL>, 'payload' | 'meta'>

const fail =
  (vertical: Vertical) =>
  (state: Search, { payload, meta }: Failure): Search => ({
    ...editResults(state, vertical, meta.key, () => ({
      failed: true,
      message: payload.message,
      isBroken: !payload.isEnd,
      requesting: false,
    })),
    suggestions: [],
  })

type Loaded = Keyed & Pick<Action<typeof SEARCH_LOADED | typeof SEARCH_USER_LOADED>, 'payload'>

const load =
  (vertical: Vertical) =>
  (state: Search, { payload, meta }: Loaded): Search => {
    const { pagination, meta: about } = payload
    const page = pagination?.current_page ?? 1
    const ids = payload.data.map(({ id }) => id)
    if (vertical !== 'users' && page === 1 && shouldDisplayBrandedAd()) {
      ids.splice(3, 0, getBrandedAdId())
    }
    const next = editResults(state, vertical, meta.key, ({ pages }) => ({
      // A first page begins anew: those that followed may have been found with other filters.
      pages: page === 1 ? { 1: ids } : { ...pages, [page]: ids },
      pagination,
      failed: false,
      message: undefined,
      isBroken: false,
      requesting: false,
    }))
    const told = (held: Found) => {
      const { related, totals } = toFound(about)
      return {
        spelling: about?.spelling_suggestion,
        related: related?.length ? keepEqual(held.related, related) : held.related,
        totals: keepEqual(held.totals, totals ?? held.totals),
      }
    }
    return { ...(about ? edit(next, meta.key, told) : next), suggestions: [] }
  }

/** Each page brings the same values again. The held ones stay, so that the header of the results isn't drawn again. */
const keepEqual = <T>(held: T, next: T) => (isEqual(held, next) ? held : next)

/** Drops everything but texts that can be searched for: the results couldn't be drawn with it. */
const toTerms = (texts: readonly unknown[]) => uniq(texts.filter(isString)).filter(Boolean)

const toTerm = (related: SearchMeta['related_searches'][number]) =>
  isString(related) ? related : related?.term

/** What an answer tells beside its results. */
const toFound = ({
  related_searches,
  spelling_suggestion,
  total_results,
}: Partial<SearchMeta> = {}) => ({
  ...(related_searches && { related: toTerms(related_searches.map(toTerm)) }),
  ...(spelling_suggestion && { spelling: spelling_suggestion }),
  ...(total_results && { totals: total_results }),
})

const keepOnly = (state: Search, keys: readonly string[]): Search => ({
  ...state,
  found: keep(state.found, (key) => keys.includes(key)),
})
const keysOf = (history: readonly SearchHistoryEntry[]) => history.map(({ key }) => key)

type Move = Action<typeof NAVIGATE | typeof JUMP_TO>

/**
 * Opening the search screen adds to the history; the main tabs clear it. A search that waits for a connection is shown
 * at once, though it starts later.
 */
function navigate(state: Search, { routeName, params }: Move): Search {
  if (['Home', 'Explore', 'CommunityHub'].includes(routeName)) {
    return { ...state, history: [], suggestions: [], filters: noFilters }
  }
  if (routeName !== 'Search' || !params) return state
  const terms = typeof params['terms'] === 'string' ? params['terms'] : ''
  const entry = { terms, key: createKey(terms) }
  // Repeating a search adds no further step to go back.
  const isSame = state.history.at(-1)?.key === entry.key
  const history = isSame ? state.history : [...state.history, entry].slice(-MAX_HISTORY)
  const filters = get(state.found, entry.key)?.filters ?? noFilters
  return { ...keepOnly(state, keysOf(history)), ...entry, filters, history, suggestions: [] }
}

/** Longer texts mostly have no suggestions either: then the state stays identical, and nothing is drawn again. */
const suggest = (state: Search, suggestions: readonly string[]): Search =>
  suggestions.length || state.suggestions.length ? { ...state, suggestions } : state

/** Other filters find other media: what was found with those before is dropped. */
const changeFilters = (state: Search, filters: SearchFilters): Search =>
  edit({ ...state, filters }, state.key, () => ({
    photos: awaited,
    videos: awaited,
    filters,
    start: getNextStart(state),
  }))

export const search = slice<Search>(
  { key: '', terms: '', filters: noFilters, history: [], found: {}, suggestions: [] },
  {
    [SEARCH_CHANGE_AND_RUN]: changeAndRun('photos'),
    [SEARCH_RUN]: run('photos'),
    [SEARCH_MORE]: more('photos'),
    [SEARCH_LOADED]: load('photos'),
    [SEARCH_FAIL]: fail('photos'),

    [SEARCH_VIDEO_CHANGE_AND_RUN]: changeAndRun('videos'),
    [SEARCH_VIDEO_RUN]: run('videos'),
    [SEARCH_VIDEO_MORE]: more('videos'),
    [SEARCH_VIDEO_LOADED]: load('videos'),
    [SEARCH_VIDEO_FAIL]: fail('videos'),

    [SEARCH_USER_CHANGE_AND_RUN]: changeAndRun('users'),
    [SEARCH_USER_RUN]: run('users'),
    [SEARCH_USER_MORE]: more('users'),
    [SEARCH_USER_LOADED]: load('users'),
    [SEARCH_USER_FAIL]: fail('users'),

    // The service failed: the run is repeated when the connection returns.
    [OFFLINE_FETCH]: (state, { payload: { prevAction } }) => {
      if (prevAction.type === SEARCH_RUN) return lose('photos')(state, prevAction)
      if (prevAction.type === SEARCH_VIDEO_RUN) return lose('videos')(state, prevAction)
      if (prevAction.type === SEARCH_USER_RUN) return lose('users')(state, prevAction)
      return state
    },

    [SEARCH_META]: (state, { payload, meta }) => edit(state, meta.key, () => toFound(payload.meta)),
    [SEARCH_CHANGE]: (state, { payload: { terms = '' } }) => ({
      ...state,
      terms,
      filters: noFilters,
      // An empty field has none, however it was emptied.
      suggestions: terms ? state.suggestions : [],
    }),
    [SEARCH_FILTERS_CHANGE]: (state, { payload }) => changeFilters(state, payload.filters),
    [SEARCH_SUGGESTIONS_LOADED]: (state, { payload }) =>
      suggest(state, toTerms(payload.attributes.suggestions ?? [])),
    [SEARCH_SUGGESTIONS_CLEAR]: (state) => suggest(state, []),

    [NAVIGATE]: navigate,
    [JUMP_TO]: navigate,
    [SEARCH_HISTORY_POP]: (state) => {
      if (!state.history.length) return state
      const history = state.history.slice(0, -1)
      const { key = '', terms = '' } = history.at(-1) ?? {}
      const filters = get(state.found, key)?.filters ?? noFilters
      return { ...state, history, key, terms, filters, suggestions: [] }
    },
    [SEARCH_HISTORY_CLEAR]: (state) => ({ ...state, history: [] }),
    [SEARCH_MEMORY_CLEANUP]: (state) => {
      const history = state.history.slice(-MAX_HISTORY_AFTER_CLEANUP)
      return { ...keepOnly(state, [...keysOf(history), state.key]), history }
    },
  },
)
