import { isNotNil, sortBy } from 'es-toolkit'
import { createSelector } from 'reselect'
import {
  getCommunityPosts,
  getCommunityPostsFollowed,
  getCommunityPostsPinned,
  refreshCommunityPosts,
  refreshCommunityPostsFollowed,
  refreshCommunityPostsPinned,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { connect } from '../connect'
import { find } from '../entities'
import { getItems } from '../lists/listView'
import { getSetting } from '../settings'
import { isSignedIn } from '../users/auth'
import { getCommunityById, hasFeed } from './communityDetails'

const nowhere: readonly Id[] = []

/** Those communities of the signed-in user that have a feed. */
export const getFeaturedCommunities = createSelector(
  (state: AppState) => (isSignedIn(state) ? getItems(state, 'myCommunities') : nowhere),
  (state: AppState) => state.communityDetails,
  (ids, communities) => {
    const joined = ids.map((id) => find(communities, id)).filter(isNotNil)
    return sortBy(joined.filter(hasFeed), [({ id }) => Number(id)])
  },
)

function fromState(state: AppState) {
  const communityId = (isSignedIn(state) && getSetting(state, 'myCommunityId')) || ''
  return {
    isSignedIn: isSignedIn(state),
    featuredCommunities: getFeaturedCommunities(state),
    /** The chosen one. */
    communityId,
    communityAttrs: getCommunityById(state, communityId)?.attributes,
  }
}

/** Requests a list although it is held: whoever comes back wants to see what is new. */
const refetched =
  <Get extends object>(get: (id: Id) => Get) =>
  (id: Id) =>
    ({ ...get(id), refetch: true }) as const

const actions = {
  onGetPosts: refetched(getCommunityPosts),
  onGetPostsPinned: refetched(getCommunityPostsPinned),
  onGetPostsFollowed: refetched(getCommunityPostsFollowed),
  onRefreshPosts: refreshCommunityPosts,
  onRefreshPostsPinned: refreshCommunityPostsPinned,
  onRefreshPostsFollowed: refreshCommunityPostsFollowed,
}

/** Which community feeds there are for the signed-in user, which one was chosen, and how its posts are asked for. */
export const connectCommunityFeed = connect(fromState, actions)
export type CommunityFeed = ReturnType<typeof fromState> & typeof actions
