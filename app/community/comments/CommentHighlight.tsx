import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getPostById } from '../../state/community/postDetails'
import { Button } from '../../ui/buttons/Button'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'
import { Comment, type CommentProps } from './Comment'
import { CommentsTitle } from './CommentsTitle'

/** Leads to the comments of a post, or straight into writing one. */
export type CommentsPress = { clickType: 'comments'; commentId: Id } | { focus: true }

type Props = Pick<CommentProps, 'onReply' | 'onDelete' | 'onMediaPress'> & {
  /** The post. */
  id: Id
  onPress: (press: CommentsPress) => void
}

/** Stands under a post in a feed: its newest comment, and an invitation to write another. */
export function CommentHighlight({ id, onPress, ...handlers }: Props) {
  const t = useTranslation()
  const { attributes, meta } = useSelector((state: AppState) => getPostById(state, id)) ?? {}
  const commentId = attributes?.highlighted_comment ?? ''
  const count = attributes?.comments_count ?? 0
  const openComments = () => onPress({ clickType: 'comments', commentId })
  return (
    <View style={styles.block}>
      <CommentsTitle count={count} onPress={openComments} />
      {commentId && <Comment id={commentId} onPress={openComments} {...handlers} />}
      {meta?.policy?.can_comment && (
        <Button style={styles.invitation} onPress={() => onPress({ focus: true })}>
          <Text style={commentStyles.noComments}>
            {t(count === 0 ? 'posts.comments.no_comments' : 'posts.comments.placeholder')}
          </Text>
        </Button>
      )}
    </View>
  )
}

const { spacing, communityFeed } = units

const styles = StyleSheet.create({
  block: {
    width: '100%',
    paddingTop: 2 * spacing,
    paddingBottom: 3 * spacing,
    paddingHorizontal: communityFeed.padding.horizontal,
    borderBottomWidth: spacing,
    borderBottomColor: colors.neutral300,
  },
  invitation: {
    justifyContent: 'flex-start',
    minHeight: 48,
    paddingHorizontal: 2 * spacing,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: units.borderRadius,
  },
})
