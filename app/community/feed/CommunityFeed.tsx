import { type ComponentProps, useCallback, useEffect, useRef } from 'react'
import { type FeedFilter, getCommunityPosts, getCommunityPostsFollowed } from '../../core/actions'
import { CommunityEventLocation } from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { useRefocus } from '../../core/navigation/focus'
import {
  connectCommunityFeed,
  type CommunityFeed as Feed,
} from '../../state/community/connectCommunityFeed'
import { connect } from '../../state/connect'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { getItems } from '../../state/lists/listView'
import type { Scroller } from '../../ui/scrolling/scroller'
import { CommunityPostsList } from './CommunityPostsList'
import { FollowingNoResults } from './FollowingNoResults'
import { refreshFeed } from './RefreshButton'
import { usePostSheet } from './usePostSheet'

const connectPinnedPosts = connect((state, { id }: { id: Id }) => ({
  pinnedPosts: getItems(state, 'communityPostsPinned', id),
}))

const lists = {
  all: connectPinnedPosts(
    mapForScrollLoad('communityPosts', getCommunityPosts)(CommunityPostsList),
  ),
  following: connectPinnedPosts(
    mapForScrollLoad('communityPostsFollowed', getCommunityPostsFollowed)(CommunityPostsList),
  ),
}

type Props = Feed & { feedFilter: FeedFilter } & Pick<
    ComponentProps<typeof CommunityPostsList>,
    'style' | 'onScroll' | 'setScrollRef'
  >

/** The feed of the chosen community: its pinned posts, and then all others or those of people whom the user follows. */
export function CommunityFeed({ style, onScroll, setScrollRef, ...feed }: Props) {
  const { feedFilter, communityId, onGetPosts, onGetPostsFollowed, onGetPostsPinned } = feed
  const { createOpen, sheet } = usePostSheet({
    eventLocation: CommunityEventLocation.FEED,
    feedFilter,
  })

  const isFollowing = feedFilter === 'following'
  const onGet = isFollowing ? onGetPostsFollowed : onGetPosts
  useEffect(() => {
    if (communityId) onGetPostsPinned(communityId)
  }, [communityId, onGetPostsPinned])
  useEffect(() => {
    if (communityId) onGet(communityId)
  }, [communityId, onGet])

  const list = useRef<Scroller>(null)
  const handleList = useCallback(
    (shown: Scroller | null) => {
      list.current = shown
      setScrollRef?.(shown)
    },
    [setScrollRef],
  )
  useRefocus(useCallback(() => list.current?.scrollTo({ y: 0, animated: false }), []))

  const List = lists[feedFilter]
  return (
    <>
      <List
        // For another community, the list remounts at its top.
        key={communityId}
        id={communityId}
        feedFilter={feedFilter}
        onRefresh={() => refreshFeed(feed)}
        createOpen={createOpen}
        empty={isFollowing && <FollowingNoResults communityId={communityId} />}
        style={style}
        setScrollRef={handleList}
        onScroll={onScroll}
      />
      {sheet}
    </>
  )
}

export default connectCommunityFeed(CommunityFeed)
