import { useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { useStore } from 'react-redux'
import { type Action, type FeedFilter, navigate } from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  getSourceScreen,
  trackCommunityClick,
  trackCommunityImpression,
} from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { useIsFocused } from '../../core/navigation/focus'
import { whenIdle } from '../../platform/idle'
import type { AppState } from '../../state'
import { getPostById } from '../../state/community/postDetails'
import type { FollowChange } from '../../users/FollowToggler'
import type { PostClick } from './MediaCarousel'

type List = {
  id: Id
  ids: readonly Id[]
  pinnedPosts: readonly Id[]
  feedFilter?: FeedFilter
}

const { FEED } = CommunityEventLocation

/** Opens the posts of a list, and reports their impressions and presses. */
export function usePostReports(list: List) {
  const { dispatch, getState } = useStore<AppState, Action>()
  const isFocused = useIsFocused()
  const latest = useRef({ ...list, isFocused })
  useLayoutEffect(() => {
    latest.current = { ...list, isFocused }
  })
  const hasMoved = useRef(false)
  /** Posts that came into view while another screen covered the list. They are reported once it has gone. */
  const covered = useRef<readonly Id[]>([])

  const reports = useMemo(() => {
    const describe = (post_id: Id) => {
      const { id, feedFilter } = latest.current
      return { community_id: id, feed_filter: feedFilter, post_id }
    }
    /** Both the pinned posts and those after them are counted from 0. */
    const getPosition = (index: number, isPinned: boolean) =>
      isPinned ? index : index - latest.current.pinnedPosts.length

    function reportView(postId: Id) {
      const { id, ids, pinnedPosts } = latest.current
      const label = {
        ...describe(postId),
        post_position: getPosition(ids.indexOf(postId), pinnedPosts.includes(postId)),
        type: hasMoved.current ? 'scroll' : 'landing',
      }
      const place = { location: FEED, community_id: id }
      trackCommunityImpression(CommunityEventCategory.POST_IMPRESSION, label, place)
    }

    function reportClick(postId: Id, index: number, click: PostClick) {
      if (!('clickType' in click)) return
      const post = getPostById(getState(), postId)?.attributes
      const label = {
        ...describe(postId),
        post_position: getPosition(index, post?.pinned ?? false),
        type: click.clickType,
        ...(click.clickType === 'medium' && {
          medium_id: Number(click.mediumId),
          medium_position: post?.media.indexOf(click.mediumId),
        }),
        ...(click.clickType === 'comments' && { comment_id: click.commentId || undefined }),
      }
      trackCommunityClick(CommunityEventCategory.POST_CLICK, label, getSourceScreen(getState()))
    }

    const goTo = (id: Id, eventPosition: number, params: object) =>
      dispatch(navigate('PostDetail', { id, eventSource: 'media', eventPosition, ...params }))

    return {
      onMove() {
        hasMoved.current = true
      },
      onView(posts: readonly Id[]) {
        covered.current = latest.current.isFocused ? [] : posts
        if (latest.current.isFocused) whenIdle(() => posts.forEach(reportView))
      },
      open(id: Id, index: number, click: PostClick) {
        reportClick(id, index, click)
        goTo(id, index, click)
      },
      reply(id: Id, index: number, comment_id: Id, has_media: boolean) {
        const label = { ...describe(id), post_position: index, comment_id, has_media }
        trackCommunityClick(CommunityEventCategory.COMMENT_REPLY, label, FEED)
        goTo(id, index, { replyId: comment_id })
      },
      onFollowChange(id: Id, change: FollowChange) {
        const { FOLLOW, UNFOLLOW } = CommunityEventCategory
        trackCommunityClick(change === 'follow' ? FOLLOW : UNFOLLOW, describe(id), FEED)
      },
    }
  }, [dispatch, getState])

  const { onView } = reports
  useEffect(() => {
    if (isFocused) onView(covered.current)
  }, [isFocused, onView])
  return reports
}
