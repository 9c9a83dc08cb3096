import type { FeedFilter } from '../../core/actions'
import { refocus } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { hasMouse } from '../../platform/mouse'
import {
  type CommunityFeed,
  connectCommunityFeed,
} from '../../state/community/connectCommunityFeed'
import { IconButton } from '../../ui/buttons/IconButton'
import { Turning } from '../../ui/Turning'
import { useScreenReader } from '../../ui/useScreenReader'
import { useRefresh } from './useRefresh'

type Props = CommunityFeed & { feedFilter: FeedFilter }

/** Refreshes the feed of the chosen community, for people who can't pull at it: with a mouse or a screen reader. */
export const RefreshButton = connectCommunityFeed((feed: Props) => {
  const t = useTranslation()
  const isHeard = useScreenReader()
  const { isRefreshing, refresh } = useRefresh(() => {
    // New posts appear at the top, so scroll there.
    refocus()
    refreshFeed(feed)
  })
  if (!isHeard && !hasMouse()) return null
  return (
    <Turning isTurning={isRefreshing}>
      <IconButton name="refresh" label={t('common.refresh')} onPress={refresh} />
    </Turning>
  )
})

/** Refetches the pinned posts, too. */
export function refreshFeed({ communityId, feedFilter, ...feed }: Props) {
  feed.onRefreshPostsPinned(communityId)
  const onRefresh = feedFilter === 'following' ? feed.onRefreshPostsFollowed : feed.onRefreshPosts
  onRefresh(communityId)
}
