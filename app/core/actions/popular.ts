/*
 * Defines the actions that load three lists of what is popular: searches, media and users. The
 * lists belong to no record, so they use the plain list shapes and not the keyed ones. A getter
 * builds the request, and a LOAD with the result or a FAIL answers it.
 */
import type { Medium, TrendingSearch, User } from '../api'
import { listGetter } from './requests'
import type { ListFailure, ListRequest, ListResult } from './shapes'

/**
 * `isHeldOffline` looks for the "/get" ending, so a request renamed without it would no longer be
 * held back while offline.
 */
export const POPULAR_SEARCH_GET = '@@popular/search/get'
export const POPULAR_SEARCH_FAIL = '@@popular/search/fail'
export const POPULAR_SEARCH_LOAD = '@@popular/search/load'
export const POPULAR_MEDIA_GET = '@@popular/media/get'
export const POPULAR_MEDIA_FAIL = '@@popular/media/fail'
export const POPULAR_MEDIA_LOAD = '@@popular/media/load'
export const POPULAR_USERS_GET = '@@popular/users/get'
export const POPULAR_USERS_FAIL = '@@popular/users/fail'
export const POPULAR_USERS_LOAD = '@@popular/users/load'

export interface PopularActions {
  [POPULAR_SEARCH_GET]: ListRequest
  [POPULAR_SEARCH_FAIL]: ListFailure
  [POPULAR_SEARCH_LOAD]: ListResult<TrendingSearch>
  /** No screen sends it yet. */
  [POPULAR_MEDIA_GET]: ListRequest
  [POPULAR_MEDIA_FAIL]: ListFailure
  [POPULAR_MEDIA_LOAD]: ListResult<Medium>
  [POPULAR_USERS_GET]: ListRequest
  [POPULAR_USERS_FAIL]: ListFailure
  [POPULAR_USERS_LOAD]: ListResult<User>
}

export const popularSearch = listGetter(POPULAR_SEARCH_GET)
export const popularMedia = listGetter(POPULAR_MEDIA_GET)
export const popularUsers = listGetter(POPULAR_USERS_GET)
