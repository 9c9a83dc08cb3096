/*
 * Turns what happens in the community into structured events and hands them to `trackEvent`. A
 * click and an impression differ in their action and in `property`: a click wraps its location
 * text in an object, an impression passes its place object as it is. Label and property travel as
 * JSON text. Neither function sets a `name`, so these events reach the tracker but not the event
 * analytics.
 */
import type { AppState } from '../../state'
import type { ReactionType } from '../api'
import type { ScreenName } from '../navigation/routes'
import { getActiveRouteName } from '../navigation/state'
import { trackEvent } from './track'

/** The fixed words of the community's structured events. */

export const CommunityEventCategory = {
  POST_CREATE: 'post_create',
  POST_CREATE_COMPLETED: 'post_create_completed',
  POST_CREATE_INSPIRE_ME: 'create_post_inspire_me',
  POST_EDIT: 'post_edit',
  POST_EDIT_COMPLETED: 'post_edit_completed',
  POST_DELETE: 'post_delete',
  POST_DELETE_COMPLETED: 'post_delete_completed',
  COMMENT_CREATE: 'comment_add',
  COMMENT_REPLY: 'comment_reply',
  COMMENT_EDIT: 'comment_edit',
  COMMENT_DELETE: 'comment_delete',
  COMMENT_DELETE_COMPLETED: 'comment_delete_completed',
  COMMENT_SELECT: 'comment_select',
  COMMENT_EXPAND: 'comment_expand',
  REACTION_ADD: 'reaction_add',
  REACTION_REMOVE: 'reaction_remove',
  REACTION_VIEW_ALL: 'reaction_view_all',
  POST_CLICK: 'post_click',
  POST_MEDIA_NAVIGATE: 'post_media_navigate',
  POST_IMPRESSION: 'post_impression',
  NOTIFICATION_CTA: 'notification_cta',
  FOLLOW: 'follow',
  UNFOLLOW: 'unfollow',
  FEED_FILTER_CLICK: 'feed_filter_click',
  FEED_FILTER_EMPTY: 'feed_filter_empty',
  FEED_INTRO_IMPRESSION: 'feed_intro_impression',
  FEED_INTRO_CLICK: 'feed_intro_click',
  FEED_ONBOARDING_IMPRESSION: 'feed_onboarding_impression',
  FEED_ONBOARDING_CLICK: 'feed_onboarding_click',
} as const

export const CommunityEventActionType = { CLICK: 'click', IMPRESSION: 'impression' } as const

/**
 * `REACTION_VIEW_ALL` is 'post_detail_reactor' here but 'reaction_view_all' as a category, so the
 * two objects can't stand in for each other.
 */
export const CommunityEventLocation = {
  FEED: 'feed',
  PROFILE: 'profile',
  POST_DETAILS: 'post_details',
  REACTION_VIEW_ALL: 'post_detail_reactor',
  NOTIFICATION: 'bell_notification',
} as const

/**
 * `satisfies` rejects a value outside `ReactionType` yet keeps the literal types; it doesn't
 * require that all reactions are listed.
 */
export const CommunityReactionType = {
  TECHNICAL: 'technical',
  STYLISTIC: 'stylistic',
  EMOTIONAL: 'emotional',
} as const satisfies Record<string, ReactionType>

const locations: { readonly [screen in ScreenName]?: string } = {
  Home: CommunityEventLocation.FEED,
  PostDetail: CommunityEventLocation.POST_DETAILS,
  Me: CommunityEventLocation.PROFILE,
}

/** Where in the app the user is. */
export function getSourceScreen(state: AppState): string {
  const screen = getActiveRouteName(state.nav)
  // `Me` becomes 'profile', while a screen without an entry in `locations` is reported under its
  // route name.
  return locations[screen] ?? screen
}

/** Reports what the user did in the community, and where. */
export const trackCommunityClick = (category: string, label: object, location: string) =>
  trackEvent({
    category,
    action: CommunityEventActionType.CLICK,
    label: JSON.stringify(label),
    property: JSON.stringify({ location }),
  })

/** Reports what the user saw, and where. */
export const trackCommunityImpression = (category: string, label: object, place: object) =>
  trackEvent({
    category,
    action: CommunityEventActionType.IMPRESSION,
    label: JSON.stringify(label),
    property: JSON.stringify(place),
  })
