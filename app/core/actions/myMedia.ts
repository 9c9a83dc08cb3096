/*
 * Defines the actions around a contributor's own content: lists of uploads, approved uploads and
 * followers, the milestone to celebrate, and figures. A list is asked for with a GET and answered
 * by a LOADED with the result or by a FAIL. The followers are keyed by a user id, while the media
 * lists name no owner. A milestone takes two steps: one action carries its value and kind, another
 * asks for what the celebration shows and ends in an OK or a FAIL.
 */
import type { Id, Medium, User } from '../api'
import { fromScratch, keyedListGetter, listGetter, listRefresher } from './requests'
import type {
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  ListFailure,
  ListRequest,
  ListResult,
  None,
  Redirect,
} from './shapes'

export const MY_FOLLOWERS_GET = '@@me/followers/get'
export const MY_FOLLOWERS_FAIL = '@@me/followers/fail'
export const MY_FOLLOWERS_LOADED = '@@me/followers/loaded'
export const MY_MEDIA_GET = '@@me/media/get'
export const MY_MEDIA_FAIL = '@@me/media/fail'
export const MY_MEDIA_LOADED = '@@me/media/loaded'
export const MY_MEDIA_DELETED = '@@me/media/deleted'
export const MY_MEDIA_SUBMITTED = '@@me/media/submitted'
export const MY_MEDIA_APPROVED_GET = '@@me/media/approved/get'
export const MY_MEDIA_APPROVED_FAIL = '@@me/media/approved/fail'
export const MY_MEDIA_APPROVED_LOADED = '@@me/media/approved/loaded'
export const MY_MILESTONE_SET = '@@me/milestone/set'
export const MY_MILESTONE_OK_MULTI = '@@me/milestone/ok/multi'
/**
 * Ends in "/multi", so `isHeldOffline` doesn't match it, unlike the list requests here, which end
 * in "/get".
 */
export const MY_MILESTONE_GET_MULTI = '@@me/milestone/get/multi'
export const MY_MILESTONE_FAIL_MULTI = '@@me/milestone/fail/multi'
export const MY_STATS_LOADED = '@@me/stats/loaded'
export const MY_MEDIA_STATS_GET = '@@me/stats/media/get'
export const MY_MEDIA_STATS_FAIL = '@@me/stats/media/fail'
export const MY_MEDIA_STATS_LOADED = '@@me/stats/media/loaded'

/** `views`: a number of views was reached. `timetovalue`: the first success, which has the value 0. */
export type MilestoneType = 'views' | 'timetovalue'

/** A contributor's own uploads, followers, milestones and figures. */
export interface MyMediaActions {
  /** `meta.id` is the signed-in user. */
  [MY_FOLLOWERS_GET]: KeyedListRequest
  [MY_FOLLOWERS_FAIL]: KeyedListFailure
  [MY_FOLLOWERS_LOADED]: KeyedListResult<User>
  [MY_MEDIA_GET]: ListRequest
  [MY_MEDIA_FAIL]: ListFailure
  [MY_MEDIA_LOADED]: ListResult<Medium>
  [MY_MEDIA_DELETED]: { ids: readonly Id[] }
  [MY_MEDIA_SUBMITTED]: { ids: readonly Id[] }
  /** Only the media that passed the review. */
  [MY_MEDIA_APPROVED_GET]: ListRequest
  [MY_MEDIA_APPROVED_FAIL]: ListFailure
  [MY_MEDIA_APPROVED_LOADED]: ListResult<Medium>
  /**
   * 0 is a real value: the first success arrives as `{ value: 0, milestoneType: 'timetovalue' }`.
   * Compare `value` with `undefined` instead of testing whether it is truthy, or that milestone is
   * lost.
   */
  [MY_MILESTONE_SET]: { meta: { value?: number; milestoneType?: MilestoneType } }
  /** What the celebration of a milestone shows. */
  [MY_MILESTONE_GET_MULTI]: None
  [MY_MILESTONE_OK_MULTI]: None
  [MY_MILESTONE_FAIL_MULTI]: Redirect
  /** No screen sends it yet. */
  [MY_STATS_LOADED]: { meta: { metric: 'downloads' | 'views' }; payload: unknown }
  /** No screen sends it yet. */
  [MY_MEDIA_STATS_GET]: ListRequest
  [MY_MEDIA_STATS_FAIL]: ListFailure
  [MY_MEDIA_STATS_LOADED]: ListResult<Medium>
}

export const myFollowers = keyedListGetter(MY_FOLLOWERS_GET)
export const myMedia = listGetter(MY_MEDIA_GET)
export const refreshMyMedia = listRefresher(MY_MEDIA_GET)
export const myMediaApproved = listGetter(MY_MEDIA_APPROVED_GET)
/**
 * The later spread wins: what `fromScratch` returns replaces fields of the same name in the plain
 * request, so the order of the two matters.
 */
export const refreshMyMediaApproved = () => ({ ...myMediaApproved(), ...fromScratch() })
/**
 * `meta` has both keys even when an argument is left out: `setMilestone()` sets them to
 * `undefined`.
 */
export const setMilestone = (value?: number, milestoneType?: MilestoneType) =>
  ({ type: MY_MILESTONE_SET, meta: { value, milestoneType } }) as const
export const getMyMilestoneStats = () => ({ type: MY_MILESTONE_GET_MULTI }) as const
