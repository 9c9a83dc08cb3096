import { uniq } from 'es-toolkit'
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { FeedFilter } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { InViewContext, useInView } from '../../media/grid/inView'
import { hasMouse } from '../../platform/mouse'
import type { Paging } from '../../state/loadStatus'
import { IconButton } from '../../ui/buttons/IconButton'
import { units } from '../../ui/theme/units'
import { useScreenReader } from '../../ui/useScreenReader'
import { columnStyles } from './column'
import PostCard from './PostCard'
import { PostRows } from './PostRows'
import type { PostRowsProps } from './PostRows.types'
import { usePostReports } from './usePostReports'
import type { OpenSheet } from './usePostSheet'

type Props = Paging &
  Pick<PostRowsProps, 'onScroll' | 'onScrollBeginDrag' | 'setScrollRef'> & {
    /** Whose posts these are: a community or a person. */
    id: Id
    items: readonly Id[]
    /** Stand before the others. */
    pinnedPosts?: readonly Id[]
    onRefresh?: (id: Id) => void
    createOpen?: OpenSheet
    /** Shown when all has come, and there is nothing. */
    empty?: ReactNode
    header?: ReactNode
    feedFilter?: FeedFilter
    /** Each card tells only how many comments there are. */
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
  header,
  style,
  onScrollBeginDrag,
  ...list
}: Props) {
  const t = useTranslation()
  const isHeard = useScreenReader()
  const inView = useInView()
  const hasAll = list.status === 'complete' && !list.empty
  // People who are followed may have written a pinned one.
  const ids = items.length > 0 || hasAll ? uniq([...pinnedPosts, ...items]) : none
  const reports = usePostReports({ id, ids, pinnedPosts, feedFilter })
  const { isRefreshing, refresh } = useRefresh(() => onRefresh?.(id))

  const handleBegin = () => {
    reports.onTouch()
    onScrollBeginDrag?.()
  }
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
        // What failed with the first page, like the pinned posts, comes with it.
        onRetry={onRefresh && items.length === 0 ? () => onRefresh(id) : list.onRetry}
        ids={ids}
        drawPost={drawPost}
        header={
          <>
            {header}
            {/* For whoever can't pull. */}
            {onRefresh && (isHeard || hasMouse()) && (
              <View style={[columnStyles.column, styles.refresh]}>
                <IconButton
                  name="refresh"
                  label={t('common.refresh')}
                  color={colors.neutral800}
                  disabled={isRefreshing}
                  onPress={refresh}
                />
              </View>
            )}
          </>
        }
        style={[styles.content, style]}
        isRefreshing={isRefreshing}
        onRefresh={refresh}
        onScrollBeginDrag={handleBegin}
        onView={reports.onView}
        onFocus={inView.set}
      />
    </InViewContext>
  )
}

/** How long a refresh shows, whatever becomes of it, in milliseconds. */
const REFRESH = 2000

function useRefresh(onRefresh: () => void) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const refresh = () => {
    if (isRefreshing) return
    setIsRefreshing(true)
    onRefresh()
    timer.current = setTimeout(() => setIsRefreshing(false), REFRESH)
  }
  return { isRefreshing, refresh }
}

const styles = StyleSheet.create({
  refresh: { alignItems: 'flex-end', paddingHorizontal: units.communityFeed.padding.horizontal },
  content: { paddingBottom: units.size.navClearanceBottom },
})
