/*
 * Defines the actions for two lists of notifications, a plain one and one for the community, and
 * for loading both at once. Each list has its own request, failure and result, so the outcome of
 * one says nothing about the other. The group actions carry no notifications themselves: the
 * contents travel in the LOAD actions of the two lists.
 */
import type { Notification, Time } from '../api'
import { listGetter } from './requests'
import type { ListFailure, ListRequest, ListResult, None, Redirect, Retry } from './shapes'

export const ME_NOTIFICATIONS_GET = '@@me/notifications/get'
export const ME_NOTIFICATIONS_FAIL = '@@me/notifications/fail'
export const ME_NOTIFICATIONS_LOAD = '@@me/notifications/load'
/**
 * Doesn't end in "/get", "/get/data" or "/run", so `isHeldOffline` doesn't match it. The same goes
 * for the group request below, whereas the requests for the two lists do match.
 */
export const ME_NOTIFICATIONS_SEEN = '@@me/notifications/seen'
export const ME_NOTIFICATIONS_COMMUNITY_GET = '@@me/notifications/community/get'
export const ME_NOTIFICATIONS_COMMUNITY_FAIL = '@@me/notifications/community/fail'
export const ME_NOTIFICATIONS_COMMUNITY_LOAD = '@@me/notifications/community/load'
export const ME_NOTIFICATIONS_COMMUNITY_SEEN = '@@me/notifications/community/seen'
export const ME_NOTIFICATIONS_OK_MULTI = '@@me/notifications/ok/multi'
export const ME_NOTIFICATIONS_GET_MULTI = '@@me/notifications/get/multi'
export const ME_NOTIFICATIONS_FAIL_MULTI = '@@me/notifications/fail/multi'

/** Marks notifications up to the time `payload` as seen; without it, all up to now. */
type Seen = { payload?: Time; meta?: Retry }

export interface NotificationActions {
  [ME_NOTIFICATIONS_GET]: ListRequest
  [ME_NOTIFICATIONS_FAIL]: ListFailure
  [ME_NOTIFICATIONS_LOAD]: ListResult<Notification>
  [ME_NOTIFICATIONS_SEEN]: Seen
  [ME_NOTIFICATIONS_COMMUNITY_GET]: ListRequest
  [ME_NOTIFICATIONS_COMMUNITY_FAIL]: ListFailure
  [ME_NOTIFICATIONS_COMMUNITY_LOAD]: ListResult<Notification>
  /** No screen sends it yet. */
  [ME_NOTIFICATIONS_COMMUNITY_SEEN]: Seen
  /** Both lists. */
  [ME_NOTIFICATIONS_GET_MULTI]: None
  [ME_NOTIFICATIONS_OK_MULTI]: None
  [ME_NOTIFICATIONS_FAIL_MULTI]: Redirect
}

export const getNotifications = listGetter(ME_NOTIFICATIONS_GET)
export const getNotificationsCommunity = listGetter(ME_NOTIFICATIONS_COMMUNITY_GET)
export const getNotificationsMulti = () => ({ type: ME_NOTIFICATIONS_GET_MULTI }) as const
