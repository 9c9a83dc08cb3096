import { useDispatch, useSelector } from 'react-redux'
import { navigate, openToggle } from '../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  trackCommunityClick,
} from '../core/analytics/community'
import type { AppState } from '../state'
import { getFeaturedCommunities } from '../state/community/connectCommunityFeed'
import { getSetting } from '../state/settings'

/** Leads to the composer for the chosen community, or tells those who may not post there why. */
export function useCreatePost(location: string = CommunityEventLocation.FEED) {
  const dispatch = useDispatch()
  const id = useSelector((state: AppState) => getSetting(state, 'myCommunityId')) ?? ''
  const canPost = useSelector((state: AppState) => {
    const community = getFeaturedCommunities(state).find((community) => community.id === id)
    return community?.meta?.policy?.can_create_post === true
  })
  const createPost = () => {
    const label = { can_create_post: canPost, ...(id && { community_id: id }) }
    trackCommunityClick(CommunityEventCategory.POST_CREATE, label, location)
    dispatch(canPost ? navigate('PostEdit', { id }) : openToggle('noPostCTA'))
  }
  return { canPost, createPost }
}
