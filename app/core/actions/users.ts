/*
 * Declares the actions about people: loading one or several, following, blocking and reporting
 * them, and paging through the lists on their pages. Single-person actions carry the id at the
 * top, while list actions carry it in `meta`, so that a result or failure can be matched to its
 * list. The creators for lists come from two factories that send the same type: a getter asks for
 * a page, and a refresher asks for page 1 again. Requests, failures and results are separate
 * types, tied together by these ids.
 */
import type { Collection, Id, Medium, Page, Post, User } from '../api'
import { keyedListGetter, keyedListRefresher, recordGetter } from './requests'
import type {
  Callbacks,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  Optimistic,
  RecordFailure,
  RecordRequest,
  Redirect,
} from './shapes'

/**
 * These constants serve as computed keys in `UserActions`, which TypeScript accepts only when
 * their types are literal. They must stay `const` with a plain string, without a wider annotation
 * such as `: string`.
 */
export const USER_GET = '@@user/get'
export const USER_FAIL = '@@user/fail'
export const USER_LOADED = '@@user/loaded'
export const USER_GET_BULK = '@@user/get/bulk'
export const USER_LOADED_BULK = '@@user/loaded/bulk'
export const USER_BLOCK = '@@user/block'
export const USER_UNBLOCK = '@@user/unblock'
export const USER_REPORT = '@@user/report'
export const USER_REPORT_DONE = '@@user/report/done'
export const USER_GET_WITH_ALL = '@@user/get/all'
export const USER_GET_WITH_MEDIA = '@@user/get/media'
export const USER_FAIL_MULTI = '@@user/fail/multi'
export const USER_OK_MULTI = '@@user/ok/multi'
export const USER_FOLLOW_CHANGE = '@@user/follow/change'
export const USER_FEATUREDUPLOADS_GET = '@@user/featureduploads/get'
export const USER_FEATUREDUPLOADS_FAIL = '@@user/featureduploads/fail'
export const USER_FEATUREDUPLOADS_LOAD = '@@user/featureduploads/load'
export const USER_LIKES_GET = '@@user/likes/get'
export const USER_LIKES_FAIL = '@@user/likes/fail'
export const USER_LIKES_LOAD = '@@user/likes/load'
export const USER_MEDIA_GET = '@@user/media/get'
export const USER_MEDIA_FAIL = '@@user/media/fail'
export const USER_MEDIA_LOAD = '@@user/media/load'
export const USER_POPULAR_MEDIA_GET = '@@user/popularmedia/get'
export const USER_POPULAR_MEDIA_FAIL = '@@user/popularmedia/fail'
export const USER_POPULAR_MEDIA_LOAD = '@@user/popularmedia/load'
export const USER_LEASTPOPULAR_MEDIA_GET = '@@user/leastpopularmedia/get'
export const USER_LEASTPOPULAR_MEDIA_FAIL = '@@user/leastpopularmedia/fail'
export const USER_LEASTPOPULAR_MEDIA_LOAD = '@@user/leastpopularmedia/load'
export const USER_COLLECTIONS_GET = '@@user/collections/get'
export const USER_COLLECTIONS_FAIL = '@@user/collections/fail'
export const USER_COLLECTIONS_LOAD = '@@user/collections/load'
export const USER_CHALLENGES_GET = '@@user/challenges/get'
export const USER_CHALLENGES_FAIL = '@@user/challenges/fail'
export const USER_CHALLENGES_LOAD = '@@user/challenges/load'
export const USER_POSTS_GET = '@@user/posts/get'
export const USER_POSTS_FAIL = '@@user/posts/fail'
export const USER_POSTS_LOAD = '@@user/posts/load'

/** The lists are those of the user `meta.id`. */
export interface UserActions {
  [USER_GET]: RecordRequest
  /**
   * `redirect` must be given even when the screen stays, as null. `isGone` is optional, and
   * leaving it out means that the failure had another cause than a missing record.
   */
  [USER_FAIL]: RecordFailure & Redirect
  /**
   * The payload is the user itself, not wrapped in `One` or `Page`; the bulk result below is a
   * page.
   */
  [USER_LOADED]: Keyed & { payload: User }
  /**
   * The ids are the payload, and there is no `meta`: neither this request nor its result carries a
   * key that links the two.
   */
  [USER_GET_BULK]: { payload: readonly Id[] }
  [USER_LOADED_BULK]: { payload: Page<User> }
  /** Hides what a person publishes, on this device. */
  [USER_BLOCK]: Keyed
  /** No screen sends it yet. */
  [USER_UNBLOCK]: Keyed
  /**
   * The callbacks are functions inside the action, so it can't be turned into JSON and back
   * without losing them.
   */
  [USER_REPORT]: Keyed & Callbacks
  [USER_REPORT_DONE]: Keyed
  /** Everything that the page of a person shows. */
  [USER_GET_WITH_ALL]: Keyed
  /** No screen sends it yet. */
  [USER_GET_WITH_MEDIA]: Keyed
  /**
   * Carries the id and no data, so what was loaded has to reach the state through other actions.
   * `USER_FAIL_MULTI` differs only by its redirect.
   */
  [USER_OK_MULTI]: Keyed
  [USER_FAIL_MULTI]: Keyed & Redirect
  /** Toggles whether the user follows this person. */
  [USER_FOLLOW_CHANGE]: Keyed & Optimistic
  /**
   * From here on, each list has its own three types, so the pages and failures of one list can't
   * be taken for those of another, even for the same user.
   */
  [USER_FEATUREDUPLOADS_GET]: KeyedListRequest
  [USER_FEATUREDUPLOADS_FAIL]: KeyedListFailure
  [USER_FEATUREDUPLOADS_LOAD]: KeyedListResult<Medium>
  [USER_LIKES_GET]: KeyedListRequest
  [USER_LIKES_FAIL]: KeyedListFailure
  [USER_LIKES_LOAD]: KeyedListResult<Medium>
  [USER_MEDIA_GET]: KeyedListRequest
  [USER_MEDIA_FAIL]: KeyedListFailure
  [USER_MEDIA_LOAD]: KeyedListResult<Medium>
  [USER_POPULAR_MEDIA_GET]: KeyedListRequest
  [USER_POPULAR_MEDIA_FAIL]: KeyedListFailure
  [USER_POPULAR_MEDIA_LOAD]: KeyedListResult<Medium>
  [USER_LEASTPOPULAR_MEDIA_GET]: KeyedListRequest
  [USER_LEASTPOPULAR_MEDIA_FAIL]: KeyedListFailure
  [USER_LEASTPOPULAR_MEDIA_LOAD]: KeyedListResult<Medium>
  [USER_COLLECTIONS_GET]: KeyedListRequest
  [USER_COLLECTIONS_FAIL]: KeyedListFailure
  [USER_COLLECTIONS_LOAD]: KeyedListResult<Collection>
  /** What was submitted to the challenge `meta.id`. No screen sends it yet. */
  [USER_CHALLENGES_GET]: KeyedListRequest
  [USER_CHALLENGES_FAIL]: KeyedListFailure
  [USER_CHALLENGES_LOAD]: KeyedListResult<Medium>
  [USER_POSTS_GET]: KeyedListRequest
  [USER_POSTS_FAIL]: KeyedListFailure
  [USER_POSTS_LOAD]: KeyedListResult<Post>
}

/**
 * Adds `meta.retry`, so this request waits while the device is offline. `getUsers` and
 * `getUserWithAll` below don't set it.
 */
export const getUser = recordGetter(USER_GET)
export const getUsers = (ids: readonly Id[]) => ({ type: USER_GET_BULK, payload: ids }) as const
export const getUserWithAll = (id: Id) => ({ type: USER_GET_WITH_ALL, id }) as const
/**
 * Sent without `undo`. Since the action toggles, a refused change is taken back by the same type
 * with `undo: true`: not followed becomes followed, then not followed again.
 */
export const followUser = (id: Id) => ({ type: USER_FOLLOW_CHANGE, id }) as const
export const blockUser = (id: Id) => ({ type: USER_BLOCK, id }) as const
export const getUserFeaturedUploads = keyedListGetter(USER_FEATUREDUPLOADS_GET)
export const getUserLikes = keyedListGetter(USER_LIKES_GET)
export const getUserMedia = keyedListGetter(USER_MEDIA_GET)
/**
 * For id "7" without a page, the action has only its type and `meta: { id: "7", retry: true }`, so
 * a first page that is held can serve. Page 0 counts as no page.
 */
export const getUserPopularMedia = keyedListGetter(USER_POPULAR_MEDIA_GET)
/**
 * Same type as the getter above, so the same handlers receive it, but with `page: 1`, `refetch`
 * and `userRefresh` added. The held list stays visible until the answer replaces it. It takes no
 * page, as a refresh starts at the first one.
 */
export const refreshUserPopularMedia = keyedListRefresher(USER_POPULAR_MEDIA_GET)
export const getUserLeastPopularMedia = keyedListGetter(USER_LEASTPOPULAR_MEDIA_GET)
export const refreshUserLeastPopularMedia = keyedListRefresher(USER_LEASTPOPULAR_MEDIA_GET)
export const getUserCollections = keyedListGetter(USER_COLLECTIONS_GET)
/**
 * Pass the id of a challenge here; the creators around it take that of a user, and the type `Id`
 * doesn't tell them apart.
 */
export const getUserChallenges = keyedListGetter(USER_CHALLENGES_GET)
export const getUserPosts = keyedListGetter(USER_POSTS_GET)
/**
 * Use this after a pull to refresh: `getUserPosts` without a page sets neither `refetch` nor
 * `userRefresh`, so it doesn't ask to replace posts that are held.
 */
export const refreshUserPosts = keyedListRefresher(USER_POSTS_GET)
