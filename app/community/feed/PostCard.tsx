/*
 * Draws one post from props that are handed down whole to the author, the text and the comments.
 * Author and text render directly, while media and comments each sit in their own `Deferred`, so
 * they can come later. Text, media and comments share one `onPress`. Being pinned changes several
 * parts at once: the frame and label, the following status and the form of the comments.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { FeedFilter } from '../../core/actions'
import { CommunityEventLocation } from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Deferred } from '../../media/grid/Deferred'
import { useIsInView } from '../../media/grid/inView'
import { Icon } from '../../ui/Icon'
import { TextExpander } from '../../ui/TextExpander'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import type { FollowChange } from '../../users/FollowToggler'
import User from '../../users/UserBadge'
import type { AttachmentPress } from '../comments/Comment'
import { CommentHighlight } from '../comments/CommentHighlight'
import { CommentHighlightMinimal } from '../comments/CommentHighlightMinimal'
import { connectPostProps, type PostProps } from '../connectPostProps'
import { reportMediaPress } from '../post/commentReports'
import { useAge } from '../useAge'
import { columnStyles } from './column'
import { MediaCarousel, type PostClick } from './MediaCarousel'

type Props = PostProps & {
  /** The place in the list, for the statistics. */
  eventPosition?: number
  /**
   * Changes nothing in how the card looks: it is passed to the carousel and goes into the report
   * of a media press.
   */
  feedFilter?: FeedFilter
  /** Tells only how many comments there are. */
  showCommentSummary?: boolean
  /** Opens the sheet with the actions for the post. */
  onAction?: () => void
  /** Asks whether to delete a comment. */
  onActionComment?: (commentId: Id) => void
  onFollowChange?: (change: FollowChange) => void
  /**
   * The text sends `clickType: 'description'`. The carousel and the comments get the function
   * itself and fill in the click on their own.
   */
  onPress: (click: PostClick) => void
  /**
   * Like `onActionComment`, this reaches only the full form of the comments, so it has no effect
   * on a pinned post or with `showCommentSummary`.
   */
  onReply?: (commentId: Id, hasMedia: boolean) => void
}

/** A post in a list: who wrote it, what, and what others say to it. */
export function PostCard(props: Props) {
  const { id, pinned, media, communityId, eventPosition, feedFilter, onPress } = props
  const t = useTranslation()
  // Looked up by post id. The carousel is paused whenever this is false, so media doesn't play on
  // in a post that has left the view.
  const isInView = useIsInView(id)
  return (
    <View style={[columnStyles.column, pinned && styles.margins]}>
      <View style={pinned ? styles.frame : styles.card}>
        {pinned && (
          <View style={styles.label}>
            <Icon name="pin" size={units.size.icon.tiny} color={colors.papaya} />
            <Text style={styles.labelText}>{t('posts.pinned')}</Text>
          </View>
        )}
        <Author {...props} />
        <Description {...props} />
        <Deferred>
          <MediaCarousel
            id={id}
            media={media}
            communityId={communityId}
            eventPosition={eventPosition}
            feedFilter={feedFilter}
            paused={!isInView}
            onPress={onPress}
          />
        </Deferred>
        <Deferred>
          <Comments {...props} />
        </Deferred>
      </View>
    </View>
  )
}

export default connectPostProps(PostCard)

/**
 * The edit mark depends on `null` alone, so a post that was never edited must have exactly that in
 * `editedAt`; `undefined` would count as edited. The following status is left out for pinned
 * posts.
 */
function Author({ userId, createdAt, editedAt, pinned, isMe, onAction, onFollowChange }: Props) {
  const age = useAge('common.date_distance_now_strict', createdAt)
  return (
    <User
      id={userId}
      viewMode="feed"
      subtitle={age}
      showEdited={editedAt !== null}
      showFollowingStatus={!pinned}
      isMe={isMe}
      onAction={onAction}
      onFollowChange={onFollowChange}
      style={styles.words}
    />
  )
}

/** Screen readers read the text as such: there, the media and the comments open the post. */
const Description = ({ description, media, onPress }: Props) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    style={styles.words}
    onPress={() => onPress({ clickType: 'description' })}
  >
    {media.length > 0 ? (
      <TextExpander description={description} style={styles.description} />
    ) : (
      <Text style={styles.description}>{description}</Text>
    )}
  </Pressable>
)

/**
 * Picks between two forms of the comments. The names taken out here are used directly, and `props`
 * keeps the rest for deleting and for the media report.
 */
function Comments({ id, pinned, showCommentSummary, onPress, onReply, ...props }: Props) {
  // Either flag is enough: a pinned post gets the short form even in a list that didn't ask for
  // it.
  if (pinned || showCommentSummary)
    return (
      <CommentHighlightMinimal id={id} showAvatarStack onPress={onPress} style={styles.summary} />
    )

  // Joins two halves of a report: the comment knows what was pressed, and only the card knows in
  // which community, filter and place of the list the post stands.
  const handleMediaPress = (press: AttachmentPress) => {
    // The filter and the position are optional props. Without them their keys are still there,
    // with `undefined` as the value.
    const place = {
      community_id: props.communityId,
      feed_filter: props.feedFilter,
      post_id: id,
      post_position: props.eventPosition,
    }
    // The location is fixed rather than taken from the props, so a press counts towards the feed
    // whichever list holds the card.
    reportMediaPress(place, press, CommunityEventLocation.FEED)
  }
  return (
    <CommentHighlight
      id={id}
      onPress={onPress}
      onReply={onReply}
      onDelete={props.onActionComment}
      onMediaPress={handleMediaPress}
    />
  )
}

/**
 * Read once when the module loads, like the styles below that depend on them.
 */
const { padding, borderRadius, pinnedPost } = units.communityFeed

/**
 * `margins` holds only the difference between the pinned and the usual padding, because `words`
 * and `label` add the usual one again inside the frame. If these were 20 and 12, then 8 outside
 * and 12 inside would make 20, plus the border of 1. `overflow` clips the media to the rounded
 * corners of the frame. In `summary`, `paddingBottom` wins over the general `padding`.
 */
const styles = StyleSheet.create({
  card: { paddingTop: padding.top, backgroundColor: colors.white },
  margins: { paddingHorizontal: pinnedPost.padding.horizontal - padding.horizontal },
  frame: {
    marginBottom: 2 * units.spacing,
    paddingTop: padding.top,
    borderWidth: 1,
    borderRadius,
    borderColor: colors.neutral400,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: units.spacing / 2,
    paddingHorizontal: padding.horizontal,
    paddingBottom: units.spacing,
  },
  labelText: { ...font.bodySBold, color: colors.textMain },
  words: { paddingHorizontal: padding.horizontal, paddingBottom: 1.5 * units.spacing },
  description: { ...font.bodyM, color: colors.textMain },
  summary: { padding: padding.horizontal, paddingBottom: 3 * units.spacing },
})
