import { uniq } from 'es-toolkit'
import { type ReactNode, useCallback } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { FeedFilter } from '../../core/actions'
import type { Id } from '../../core/api'
import { InViewContext, useInView } from '../../media/grid/inView'
import type { Paging } from '../../state/loadStatus'
import { units } from '../../ui/theme/units'
import PostCard from './PostCard'
import { PostRows } from './PostRows'
import type { PostRowsProps } from './PostRows.types'
import { usePostReports } from './usePostReports'
import type { SheetOpener } from './usePostSheet'
import { useRefresh } from './useRefresh'

type Props = Paging &
  Pick<PostRowsProps, 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'> & {
    /** Whose posts these are: a community or a person. */
    id: Id
    items: readonly Id[]
    /** They stand before the other posts. */
    pinnedPosts?: readonly Id[]
    onRefresh?: (id: Id) => void
    createOpen?: SheetOpener
    /** Shown when the list has loaded and is empty. */
    empty?: ReactNode
    header?: ReactNode
    feedFilter?: FeedFilter
    /** Cards only show the number of comments, instead of the newest one. */
    showCommentSummary?: boolean
    style?: StyleProp<ViewStyle>
  }

const none: readonly Id[] = []

/** The posts of a community or a person. */
export function CommunityPostsList({
  id,
  items,
  pinnedPosts = none,
  onRefresh,
  createOpen,
  feedFilter,
  showCommentSummary,
  style,
  ...list
}: Props) {
  const inView = useInView()
  const hasAll = list.status === 'complete' && !list.empty
  // A pinned post can also be in `items`, for example as one by somebody whom the user follows.
  const ids = items.length > 0 || hasAll ? uniq([...pinnedPosts, ...items]) : none
  const reports = usePostReports({ id, ids, pinnedPosts, feedFilter })
  const { isRefreshing, refresh } = useRefresh(() => onRefresh?.(id))

  const { open, reply, onFollowChange } = reports
  const drawPost = useCallback(
    (postId: Id, index: number) => (
      <PostCard
        id={postId}
        eventPosition={index}
        feedFilter={feedFilter}
        showCommentSummary={showCommentSummary}
        onAction={createOpen?.({ val: 'isActing', actingId: postId, eventPosition: index })}
        onActionComment={(actingId) => createOpen?.({ val: 'isActingComment', actingId })()}
        onFollowChange={(change) => onFollowChange(postId, change)}
        onPress={(click) => open(postId, index, click)}
        onReply={(commentId, hasMedia) => reply(postId, index, commentId, hasMedia)}
      />
    ),
    [feedFilter, showCommentSummary, createOpen, onFollowChange, open, reply],
  )
  return (
    <InViewContext value={inView}>
      <PostRows
        {...list}
        // If the first page has failed, the pinned posts may have failed, too: the retry requests both.
        onRetry={onRefresh && items.length === 0 ? () => onRefresh(id) : list.onRetry}
        ids={ids}
        drawPost={drawPost}
        style={[styles.content, style]}
        isRefreshing={isRefreshing}
        onRefresh={refresh}
        onMove={reports.onMove}
        onView={reports.onView}
        onFocus={inView.set}
      />
    </InViewContext>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: units.size.navClearanceBottom },
})
