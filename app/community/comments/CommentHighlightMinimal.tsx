import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getPostById } from '../../state/community/postDetails'
import { getUserById } from '../../state/users/users'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'
import { UserAvatar } from '../../users/UserAvatar'
import type { CommentsPress } from './CommentHighlight'

type Props = {
  /** The post. */
  id: Id
  showAvatarStack?: boolean
  onPress?: (press: CommentsPress) => void
  style?: StyleProp<ViewStyle>
}

/** How many have commented on a post, and who they are, in one line. */
export function CommentHighlightMinimal({ id, showAvatarStack = false, onPress, style }: Props) {
  const t = useTranslation()
  const post = useSelector((state: AppState) => getPostById(state, id))?.attributes
  const count = post?.comments_count ?? 0
  const key = count === 1 ? 'one' : 'other'
  const Row = onPress ? Button : View
  return (
    <Row
      {...(onPress && {
        onPress: () =>
          onPress({ clickType: 'comments', commentId: post?.highlighted_comment ?? '' }),
      })}
      style={[styles.row, style]}
    >
      <Icon name="comments" color={colors.neutralShadow} />
      <Text style={commentStyles.pinnedPostCommentsText}>
        {t(`posts.comments.comments_count.${key}`, {
          count,
          readableCount: shortenLargeNumber(count),
        })}
      </Text>
      {showAvatarStack && post && <AvatarStack users={post.highlighted_commenters} limit={3} />}
    </Row>
  )
}

/** Some overlapping avatars. */
function AvatarStack({ users, limit }: { users: readonly Id[]; limit?: number }) {
  return (
    <View style={styles.stack}>
      {users.slice(0, limit).map((id) => (
        <Face key={id} id={id} />
      ))}
    </View>
  )
}

const Face = ({ id }: { id: Id }) => (
  <UserAvatar
    viewMode="comment"
    avatar={useSelector((state: AppState) => getUserById(state, id))?.avatar}
    style={styles.face}
  />
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    width: '100%',
    overflow: 'visible',
  },
  stack: { flexDirection: 'row', marginLeft: 'auto', paddingLeft: 1.5 * units.spacing },
  face: { marginLeft: -1.5 * units.spacing, borderWidth: 2, borderColor: colors.white },
})
