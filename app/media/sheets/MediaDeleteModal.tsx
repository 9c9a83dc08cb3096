/*
 * Draws the box that asks before an upload is deleted, with a button to dismiss it and one to go
 * ahead. It holds no open state: both buttons end in `onClose`, and the owner does the closing.
 * Whether the medium is one's own is read from the state by its id, and deleting is a dispatched
 * action.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { MEDIA_DELETE } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getMediaById } from '../../state/media/media'
import { isMe } from '../../state/users/me'
import { isLandscape } from '../../state/window'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { getModals } from '../../ui/theme/modals'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = {
  id: Id
  isOwn: boolean
  onDelete: (id: Id) => void
  onClose: () => void
}

/** Asks whether to delete one's own upload that is still processed. The owner draws it in a sheet, and closes that. */
export function MediaDeleteModal({ id, isOwn, onDelete, onClose }: Props) {
  const t = useTranslation()
  const isOnItsSide = useSelector(isLandscape)
  // For a medium of somebody else the box stays empty, so the question can't be answered at all.
  if (!isOwn) return null

  // The deletion is sent first and the box closes without waiting for its result, so a failure has
  // to be shown elsewhere.
  const handleDelete = () => {
    onDelete(id)
    onClose()
  }
  // The large icon is dropped when the device is on its side, where height is scarce. `styles.box`
  // comes last, so it wins over the shared modal box.
  return (
    <View style={[getModals().modalStyles.box, styles.box]}>
      {!isOnItsSide && <Icon name="ios-timer-outline" size={80} color={colors.midGrey} />}
      <Text accessibilityRole="header" style={styles.title}>
        {t('media.actions.delete_prompt_title')}
      </Text>
      <Text style={styles.text}>{t('media.actions.delete_prompt_info')}</Text>
      <View style={styles.buttons}>
        <TextButton
          variant="outline"
          label={t('media.actions.delete_prompt_dismiss')}
          onPress={onClose}
        />
        <TextButton
          variant="primary"
          label={t('media.actions.delete_prompt_action')}
          onPress={handleDelete}
        />
      </View>
    </View>
  )
}

const mapState = (state: AppState, { id }: { id: Id }) => ({
  isOwn: isMe(state, getMediaById(state, id)?.user),
})

/**
 * The action takes a list of ids, so the single one is wrapped. `as const` keeps the literal
 * action type.
 */
export default connect(mapState, {
  onDelete: (id: Id) => ({ type: MEDIA_DELETE, ids: [id] }) as const,
})(MediaDeleteModal)

const { spacing } = units

/**
 * The box takes 91% of the width up to 375 points: of 400 it gets 364, while of 800 it would get
 * 728 and is held at 375. `paddingBottom` is given beside `padding` because a `paddingBottom` in
 * the shared box would otherwise take precedence over the general value.
 */
const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 2 * spacing,
    width: '91%',
    maxWidth: 375,
    marginVertical: 'auto',
    padding: 3 * spacing,
    paddingBottom: 3 * spacing,
  },
  title: { ...font.headlineH3, color: colors.black, textAlign: 'center' },
  text: { ...font.bodyS, color: colors.textMain, textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 2 * spacing },
})
