import { useEffect, useEffectEvent } from 'react'
import { useStore } from 'react-redux'
import type { FeedFilter } from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  getSourceScreen,
  trackCommunityClick,
  trackCommunityImpression,
} from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { useIsFocused } from '../../core/navigation/focus'
import { afterIdle } from '../../platform/idle'
import type { AppState } from '../../state'

export type CarouselPlace = {
  /** The post. */
  id: Id
  communityId: Id
  /** The place of the post in its list. */
  eventPosition?: number
  feedFilter?: FeedFilter
  /** The medium to open at. */
  mediaId?: Id
}

/** How long a medium that a post was opened at must show before it counts, in milliseconds. */
const IMPRESSION_TIME = 200

/** Reports the impressions of a post's media. */
export function useCarouselReports(ids: readonly Id[], place: CarouselPlace) {
  const { id, communityId, eventPosition, feedFilter, mediaId } = place
  const { getState } = useStore<AppState>()
  const post = {
    community_id: communityId,
    feed_filter: feedFilter,
    post_id: id,
    post_position: eventPosition,
  }
  const describe = (position: number) => ({
    medium_id: Number(ids[position]),
    medium_position: position,
  })

  function reportView(position?: number, isDefault = false) {
    const location = getSourceScreen(getState())
    const label = {
      ...post,
      ...(position !== undefined && describe(position)),
      ...(location === CommunityEventLocation.POST_DETAILS && { is_default_medium: isDefault }),
    }
    const where = { location, community_id: communityId }
    trackCommunityImpression(CommunityEventCategory.POST_IMPRESSION, label, where)
  }

  const isFocused = useIsFocused()
  const handleOpening = useEffectEvent(() => {
    // In a list, impressions are counted for the post as a whole. One that an open post covers goes on drawing.
    if (!isFocused || getSourceScreen(getState()) !== CommunityEventLocation.POST_DETAILS) return
    if (mediaId === undefined) return reportView()
    const position = ids.indexOf(mediaId)
    if (position >= 0) return afterIdle(IMPRESSION_TIME, () => reportView(position, true))
  })
  useEffect(() => handleOpening(), [])

  return {
    onTurn(from: number, to: number) {
      const label = { ...post, ...describe(from) }
      const location = getSourceScreen(getState())
      trackCommunityClick(CommunityEventCategory.POST_MEDIA_NAVIGATE, label, location)
      reportView(to)
    },
  }
}
