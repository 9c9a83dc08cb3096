import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import {
  getReactionsEmotional,
  getReactionsStylistic,
  getReactionsTechnical,
  openToggle,
} from '../../core/actions'
import { colors } from '../../core/colors'
import { TextExpander } from '../../ui/TextExpander'
import { commentStyles } from '../../ui/theme/comments'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import User from '../../users/UserBadge'
import { CommentHighlightMinimal } from '../comments/CommentHighlightMinimal'
import { CommentsTitle } from '../comments/CommentsTitle'
import type { PostProps } from '../connectPostProps'
import { columnStyles } from '../feed/column'
import { MediaCarousel, type PostClick } from '../feed/MediaCarousel'
import { useAge } from '../useAge'
import type { Visit } from './visit'

type Props = { post: PostProps; visit: Visit }

/** The post itself, above its comments. */
export function PostHeader({ post, visit: { mediumId, eventPosition } }: Props) {
  const dispatch = useDispatch()
  const { id, media, mediaIds, userId, createdAt, editedAt, isMe } = post
  const age = useAge('common.date_distance_now_strict', createdAt)

  // A link can name a medium that the post doesn't have.
  const firstShown = mediaIds.find((held) => held === mediumId) ?? mediaIds[0]
  useEffect(() => {
    if (!firstShown) return
    dispatch(getReactionsEmotional(firstShown))
    dispatch(getReactionsTechnical(firstShown))
    dispatch(getReactionsStylistic(firstShown))
  }, [dispatch, firstShown])

  const handlePress = (click: PostClick) => {
    if ('mediumId' in click) dispatch(openToggle('media_modal', { mediaId: click.mediumId }))
  }
  return (
    <View style={columnStyles.column}>
      <MediaCarousel
        fullSize
        id={id}
        media={media}
        mediaId={mediumId}
        communityId={post.communityId}
        eventPosition={eventPosition}
        onPress={handlePress}
      />
      <View style={styles.words}>
        <User
          id={userId}
          viewMode="feed"
          subtitle={age}
          showEdited={editedAt !== null}
          isMe={isMe}
        />
        <TextExpander description={post.description} style={styles.description} />
        {post.pinned ? (
          <>
            <CommentHighlightMinimal id={id} style={styles.summary} />
            <View style={commentStyles.pinnedPostCommentsDivider} />
          </>
        ) : (
          <CommentsTitle count={post.commentsCount} />
        )}
      </View>
    </View>
  )
}

const { spacing, communityFeed } = units

const styles = StyleSheet.create({
  words: { paddingTop: 2 * spacing, paddingHorizontal: communityFeed.padding.horizontal },
  description: { ...font.bodyM, color: colors.textMain, marginVertical: 2 * spacing },
  summary: { marginBottom: 2 * spacing },
})
