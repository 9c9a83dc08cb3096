import type { Medium } from '../api'
import type { ListFailure, ListRequest, ListResult, Redirect, Retry } from './shapes'

export const HOME_GET = '@@home/get'
export const HOME_FAIL = '@@home/fail'
export const HOME_OK = '@@home/ok'
export const HOME_FILTER_CHANGE = '@@home/filter/change'
export const EXPLORE_GET = '@@explore/get'
export const EXPLORE_FAIL = '@@explore/fail'
export const EXPLORE_OK = '@@explore/ok'
export const DISCOVER_GET = '@@discover/get'
export const DISCOVER_FAIL = '@@discover/fail'
export const DISCOVER_LOAD = '@@discover/load'

/** Whose posts the community feed shows. */
export type FeedFilter = 'all' | 'following'

export interface HomeActions {
  [HOME_GET]: { meta: Retry }
  [HOME_FAIL]: { meta: Retry } & Redirect
  [HOME_OK]: { meta: Retry }
  [HOME_FILTER_CHANGE]: { feedFilter: FeedFilter }
  [EXPLORE_GET]: { meta: Retry }
  [EXPLORE_FAIL]: { meta: Retry } & Redirect
  [EXPLORE_OK]: { meta: Retry }
  /** No screen sends it yet. */
  [DISCOVER_GET]: ListRequest
  [DISCOVER_FAIL]: ListFailure
  [DISCOVER_LOAD]: ListResult<Medium>
}

export const home = () => ({ type: HOME_GET, meta: { retry: true } }) as const
export const homeFilterChange = (feedFilter: FeedFilter) =>
  ({ type: HOME_FILTER_CHANGE, feedFilter }) as const
export const explore = () => ({ type: EXPLORE_GET, meta: { retry: true } }) as const
