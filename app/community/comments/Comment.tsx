import { useEffect, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getCommentReplies, openToggle } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { type CommentRecord, getCommentById } from '../../state/community/commentDetails'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { TextButton, type TextButtonProps } from '../../ui/buttons/TextButton'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { TextExpander } from '../../ui/TextExpander'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'
import User from '../../users/UserBadge'
import { PickerChosenMedia } from '../attachments/PickerChosenMedia'
import { useAge } from '../useAge'
import { CommentActions } from './CommentActions'

/** A press on a medium of a comment, with the positions of both in their lists. */
export type AttachmentPress = {
  commentId: Id
  commentIndex?: number
  parentCommentId?: Id
  mediumId: Id
  mediumIndex: number
}

type Handlers = {
  onDelete?: (id: Id) => void
  onMediaPress?: (press: AttachmentPress) => void
}

export type CommentProps = Handlers & {
  id: Id
  /** Its place in the list of a post's comments. */
  index?: number
  /** Shows the replies to the comment, too. */
  includeReplies?: boolean
  onReply?: (id: Id, hasMedia: boolean) => void
  /** A press on the text. */
  onPress?: (id: Id) => void
  style?: StyleProp<ViewStyle>
}

/** A comment on a post, or a reply to another comment. */
export function Comment({
  id,
  index,
  includeReplies = false,
  onReply,
  onPress,
  style,
  ...handlers
}: CommentProps) {
  const { onDelete } = handlers
  const dispatch = useDispatch()
  const comment = useSelector((state: AppState) => getCommentById(state, id))
  const age = useAge('common.date_distance_now_strict', comment?.attributes.created_at)
  if (!comment) return null

  const { author, text, parent_comment_id, mediaAttachments } = comment.attributes
  const { can_reply = false, can_delete = false } = comment.meta?.policy ?? {}
  const hasActions = (onReply && can_reply) || (onDelete && can_delete)

  const handleMediaPress = (mediumId: Id) => {
    dispatch(openToggle('media_modal', { mediaId: mediumId }))
    handlers.onMediaPress?.({
      commentId: id,
      commentIndex: index,
      parentCommentId: parent_comment_id,
      mediumId,
      mediumIndex: mediaAttachments.indexOf(mediumId),
    })
  }
  const Words = onPress ? Pressable : View
  return (
    <View
      style={[commentStyles.container, parent_comment_id && commentStyles.containerReply, style]}
    >
      <User id={author ?? ''} viewMode="comment" subtitle={age} style={commentStyles.user} />
      <Words
        // Screen readers and keyboards skip this press, since the title of the comments leads to the same place.
        {...(onPress && { accessible: false, tabIndex: -1, onPress: () => onPress(id) })}
        style={[commentStyles.commentContainer, !hasActions && styles.last]}
      >
        <TextExpander description={text} style={commentStyles.comment} />
      </Words>
      <PickerChosenMedia
        maintainAspectRatio
        items={mediaAttachments}
        thumbnailSize={200}
        onPress={handleMediaPress}
        containerStyle={styles.media}
        contentContainerStyle={commentStyles.mediaContainer}
      />
      {hasActions && (
        <CommentActions
          canReply={can_reply}
          onReply={onReply && (() => onReply(id, mediaAttachments.length > 0))}
          onDelete={onDelete && can_delete ? () => onDelete(id) : undefined}
        />
      )}
      {includeReplies && <Answers comment={comment} {...handlers} />}
    </View>
  )
}

/** The replies to a comment: only the newest one, until someone wants to see all. */
function Answers({ comment, ...handlers }: Handlers & { comment: CommentRecord }) {
  const t = useTranslation()
  const [isExpanded, setIsExpanded] = useState(false)
  const { highlighted_reply, replies_count: count } = comment.attributes
  if (!highlighted_reply) return null
  if (isExpanded) return <Replies id={comment.id} {...handlers} />
  return (
    <>
      {count > 1 && (
        <MoreButton
          label={t('posts.comments.reply_view_all', { count })}
          onPress={() => setIsExpanded(true)}
        />
      )}
      <Comment id={highlighted_reply} {...handlers} />
    </>
  )
}

type RepliesProps = Paging & Handlers & { id: Id; items: readonly Id[] }

function ReplyList({ id, items, status, onRetry, onDelete, onMediaPress }: RepliesProps) {
  const t = useTranslation()
  const dispatch = useDispatch()
  // A held list may lack the newest reply, which has just shown in its place.
  useEffect(() => void dispatch({ ...getCommentReplies(id), refetch: true }), [id, dispatch])
  const isCutOff = status === 'failed' || status === 'offline'
  return (
    <>
      {items.map((reply) => (
        <Comment key={reply} id={reply} onDelete={onDelete} onMediaPress={onMediaPress} />
      ))}
      {isCutOff && <LoadFoot status={status} onRetry={onRetry} />}
      {!isCutOff && status !== 'complete' && (
        <MoreButton
          label={t('posts.comments.reply_load_more')}
          loading={status === 'loading'}
          onPress={onRetry}
        />
      )}
    </>
  )
}

const Replies = mapForScrollLoad('communityReplies', getCommentReplies)(ReplyList)

const MoreButton = (props: Pick<TextButtonProps, 'label' | 'loading' | 'onPress'>) => (
  <TextButton
    {...props}
    fullWidth
    size="small"
    variant="outline"
    labelStyle={commentStyles.replyCTALabel}
    wrapStyle={commentStyles.replyCTA}
  />
)

const styles = StyleSheet.create({
  media: { marginTop: units.spacing },
  last: { marginBottom: 2 * units.spacing },
})
