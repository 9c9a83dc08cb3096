import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { TextButton, type TextButtonProps } from '../../ui/buttons/TextButton'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'

type Props = { canReply: boolean; onReply?: () => void; onDelete?: () => void }

/** The buttons below a comment, to reply to it or to delete it. */
export function CommentActions({ canReply, onReply, onDelete }: Props) {
  const t = useTranslation()
  return (
    <View style={[commentStyles.commentContainer, styles.row]}>
      {onReply && (
        <ActionButton label={t('posts.comments.reply')} disabled={!canReply} onPress={onReply} />
      )}
      {onDelete && <ActionButton label={t('posts.comments.delete')} onPress={onDelete} />}
    </View>
  )
}

const ActionButton = (props: Pick<TextButtonProps, 'label' | 'disabled' | 'onPress'>) => (
  <TextButton
    {...props}
    size="small"
    variant="plain"
    labelStyle={commentStyles.actionLabel}
    style={commentStyles.action}
  />
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: units.spacing } })
