import type { Medium, Page, Resource, SearchMeta, User } from '../api'
import { createKey, noFilters, type SearchFilters } from '../searchKey'
import type { Label } from '../texts/translation'
import type { None, Retry } from './shapes'

export const SEARCH_CHANGE_AND_RUN = '@@search/change/run'
export const SEARCH_LOADED = '@@search/loaded'
export const SEARCH_CHANGE = '@@search/change'
export const SEARCH_FAIL = '@@search/fail'
export const SEARCH_META = '@@search/meta'
export const SEARCH_MORE = '@@search/more'
export const SEARCH_RUN = '@@search/run'
export const SEARCH_OK = '@@search/ok'
export const SEARCH_USER_CHANGE_AND_RUN = '@@search/user/change/run'
export const SEARCH_USER_LOADED = '@@search/user/loaded'
export const SEARCH_USER_FAIL = '@@search/user/fail'
export const SEARCH_USER_MORE = '@@search/user/more'
export const SEARCH_USER_RUN = '@@search/user/run'
export const SEARCH_USER_OK = '@@search/user/ok'
export const SEARCH_VIDEO_CHANGE_AND_RUN = '@@search/video/change/run'
export const SEARCH_VIDEO_LOADED = '@@search/video/loaded'
export const SEARCH_VIDEO_FAIL = '@@search/video/fail'
export const SEARCH_VIDEO_MORE = '@@search/video/more'
export const SEARCH_VIDEO_RUN = '@@search/video/run'
export const SEARCH_VIDEO_OK = '@@search/video/ok'
export const SEARCH_HISTORY_CLEAR = '@@search/history/clear'
export const SEARCH_HISTORY_POP = '@@search/history/pop'
export const SEARCH_SUGGESTIONS_GET = '@@search/suggestions/get'
export const SEARCH_SUGGESTIONS_LOADED = '@@search/suggestions/loaded'
export const SEARCH_SUGGESTIONS_CLEAR = '@@search/suggestions/clear'
export const SEARCH_FILTERS_CHANGE = '@@search/filters/change'
export const SEARCH_MEMORY_CLEANUP = '@@search/memory/cleanup'

type Terms = { terms?: string }
/** `key` names the search, see `createKey`. */
type Key = { key: string }
type Answer<R> = Page<R> & { meta?: Partial<SearchMeta> }

/** A new search: the field shows its terms, and the filters are reset. */
type Start = { payload: Terms; meta: Key & Retry }
/** The same search for another kind of result, with other filters, or after an outage. */
type Run = {
  payload: Terms
  meta: Partial<Key> & Retry & { page?: number }
}
type More = { meta: Key }
type Loaded<R> = { payload: Answer<R>; meta: Key }
/**
 * `message` is a key, and the screen translates it: a language may arrive after the answer. `isEnd`: nothing went
 * wrong, there only is nothing more to find.
 */
type Failed = { payload: { message: Label; isEnd?: boolean }; meta: Key }
type Done = { meta: Key }

/** Photos, people and videos are searched alike. */
export interface SearchActions {
  [SEARCH_CHANGE_AND_RUN]: Start
  [SEARCH_RUN]: Run
  [SEARCH_MORE]: More
  [SEARCH_LOADED]: Loaded<Medium>
  [SEARCH_FAIL]: Failed
  [SEARCH_OK]: Done
  [SEARCH_USER_CHANGE_AND_RUN]: Start
  [SEARCH_USER_RUN]: Run
  [SEARCH_USER_MORE]: More
  [SEARCH_USER_LOADED]: Loaded<User>
  [SEARCH_USER_FAIL]: Failed
  [SEARCH_USER_OK]: Done
  [SEARCH_VIDEO_CHANGE_AND_RUN]: Start
  [SEARCH_VIDEO_RUN]: Run
  [SEARCH_VIDEO_MORE]: More
  [SEARCH_VIDEO_LOADED]: Loaded<Medium>
  [SEARCH_VIDEO_FAIL]: Failed
  [SEARCH_VIDEO_OK]: Done
  /** The user types in the search field. */
  [SEARCH_CHANGE]: { payload: Terms }
  /** An answer without results tells at least how many there are of the other kinds. */
  [SEARCH_META]: { payload: { meta?: Partial<SearchMeta> }; meta: Key }
  /** A new search screen opens, so the history of the last one is cleared. */
  [SEARCH_HISTORY_CLEAR]: None
  /** Returns to the previous search. */
  [SEARCH_HISTORY_POP]: None
  [SEARCH_SUGGESTIONS_GET]: { payload: Terms }
  [SEARCH_SUGGESTIONS_LOADED]: { payload: Resource<string, { suggestions?: readonly string[] }> }
  [SEARCH_SUGGESTIONS_CLEAR]: None
  [SEARCH_FILTERS_CHANGE]: { payload: { filters: SearchFilters } }
  /** Forgets the results of all but the last searches. */
  [SEARCH_MEMORY_CLEANUP]: None
}

const starter =
  <T extends string>(type: T) =>
  (terms?: string) =>
    ({ type, payload: { terms }, meta: { key: createKey(terms), retry: true } }) as const
const runner =
  <T extends string>(type: T) =>
  (terms?: string) =>
    ({ type, payload: { terms }, meta: { retry: true } }) as const
const withKey =
  <T extends string>(type: T) =>
  (key: string) =>
    ({ type, meta: { key } }) as const
const response =
  <R>() =>
  <T extends string>(type: T) =>
  (key: string, payload: Answer<R>) =>
    ({ type, payload, meta: { key } }) as const
const failure =
  <T extends string>(type: T) =>
  (key: string, message: Label, isEnd?: boolean) =>
    ({ type, payload: { message, isEnd }, meta: { key } }) as const

export const search = starter(SEARCH_CHANGE_AND_RUN)
export const searchRun = runner(SEARCH_RUN)
export const searchMore = withKey(SEARCH_MORE)
export const searchOk = withKey(SEARCH_OK)
export const searchResponse = response<Medium>()(SEARCH_LOADED)
export const searchFailure = failure(SEARCH_FAIL)

export const searchUser = starter(SEARCH_USER_CHANGE_AND_RUN)
export const searchUserRun = runner(SEARCH_USER_RUN)
export const searchUserMore = withKey(SEARCH_USER_MORE)
export const searchUserOk = withKey(SEARCH_USER_OK)
export const searchUserResponse = response<User>()(SEARCH_USER_LOADED)
export const searchUserFailure = failure(SEARCH_USER_FAIL)

export const searchVideo = starter(SEARCH_VIDEO_CHANGE_AND_RUN)
export const searchVideoRun = runner(SEARCH_VIDEO_RUN)
export const searchVideoMore = withKey(SEARCH_VIDEO_MORE)
export const searchVideoOk = withKey(SEARCH_VIDEO_OK)
export const searchVideoResponse = response<Medium>()(SEARCH_VIDEO_LOADED)
export const searchVideoFailure = failure(SEARCH_VIDEO_FAIL)

export const searchChange = (terms?: string) =>
  ({ type: SEARCH_CHANGE, payload: { terms } }) as const
export const searchFiltersChange = (filters = noFilters) =>
  ({ type: SEARCH_FILTERS_CHANGE, payload: { filters } }) as const
export const searchMeta = (key: string, payload: { meta?: Partial<SearchMeta> }) =>
  ({ type: SEARCH_META, payload, meta: { key } }) as const
export const searchHistoryClear = () => ({ type: SEARCH_HISTORY_CLEAR }) as const
export const searchHistoryPop = () => ({ type: SEARCH_HISTORY_POP }) as const
export const searchGetSuggestions = (terms?: string) =>
  ({ type: SEARCH_SUGGESTIONS_GET, payload: { terms } }) as const
export const searchClearSuggestions = () => ({ type: SEARCH_SUGGESTIONS_CLEAR }) as const
export const searchMemoryCleanup = () => ({ type: SEARCH_MEMORY_CLEANUP }) as const
