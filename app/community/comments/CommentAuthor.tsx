import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { getUserById } from '../../state/users/users'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { commentStyles } from '../../ui/theme/comments'
import { RadiusValues, units } from '../../ui/theme/units'
import { getFullName } from '../../users/getFullName'

type Props = { id: Id; onCancel: () => void }

/** Names the author of the comment that is answered, with a button to cancel the reply. */
export function CommentAuthor({ id, onCancel }: Props) {
  const t = useTranslation()
  const author = useSelector((state: AppState) =>
    getUserById(state, getCommentById(state, id)?.attributes.author),
  )
  return (
    <View style={[commentStyles.commentAuthorContainer, styles.place]}>
      <View style={styles.chip}>
        <CloseButton
          size="tiny"
          color={colors.neutral900}
          label={t('common.cancel')}
          onClose={onCancel}
        />
        <Text numberOfLines={1} style={[commentStyles.actionLabel, styles.name]}>
          {getFullName(author) || t('common.user_name_default')}
        </Text>
      </View>
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  place: { flexShrink: 1, alignItems: 'flex-start' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing,
    height: 35,
    maxWidth: '100%',
    paddingHorizontal: 1.5 * spacing,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: RadiusValues.CIRCLE,
  },
  name: { flexShrink: 1 },
})
