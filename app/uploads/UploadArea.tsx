import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { navigate } from '../core/actions'
import { colors } from '../core/colors'
import { getUploadMode } from '../core/config'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { connectMe, type Me } from '../state/users/connectMe'
import { TextButton } from '../ui/buttons/TextButton'
import { Spinner } from '../ui/Spinner'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { UploadLimitPrompt } from './UploadLimitPrompt'
import { UploadModePrompt } from './UploadModePrompt'

type Own = {
  /** Shows the button and the progress, which belong only to the tab with the member's own media. */
  showAction?: boolean
  /** Opens the upload prompt. List headers remount, so the prompt must not be rendered in one. */
  onUpload: () => void
}

/** What contributors can upload, at the head of the lists of their profile. */
export function UploadArea({
  showAction = true,
  onUpload,
  attrs,
  uploadCount,
  uploadLimits,
}: Own & Me) {
  const t = useTranslation()
  const hasRoom = uploadLimits.remaining !== 0
  const isOpen = showAction && hasRoom && attrs.confirmed === true && getUploadMode() !== 'none'
  return (
    <View style={styles.area}>
      {!hasRoom && <UploadLimitPrompt hideAction uploadLimits={uploadLimits} />}
      {isOpen && uploadCount > 0 && <Progress count={uploadCount} />}
      {/* Members without any media read how to begin further down, in place of the list. */}
      {isOpen && uploadCount === 0 && Boolean(attrs.media_count) && (
        <TextButton
          fullWidth
          size="large"
          variant="primary"
          label={t('upload.action')}
          onPress={onUpload}
        />
      )}
      <UploadModePrompt />
    </View>
  )
}

function Progress({ count }: { count: number }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isUnconfirmed = useSelector((state: AppState) => state.uploads.isEditing)
  // Someone left the form by a link, or by a step back. Nothing is published until it is confirmed.
  if (isUnconfirmed) {
    return (
      <TextButton
        fullWidth
        size="large"
        variant="primary"
        label={t('upload.action_confirm')}
        onPress={() => dispatch(navigate('Upload'))}
      />
    )
  }
  return (
    <View aria-live="polite" style={styles.progress}>
      <Spinner size="small" />
      <Text style={styles.text}>
        {t(count === 1 ? 'upload.progress.one' : 'upload.progress.other', { uploadCount: count })}
      </Text>
    </View>
  )
}

export default connectMe(UploadArea)

const { spacing } = units

const styles = StyleSheet.create({
  area: { alignSelf: 'center', gap: spacing, width: '100%', maxWidth: 560, paddingTop: spacing },
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing,
    height: units.buttonHeightLarge,
  },
  text: { ...font.bodyM, color: colors.textMain },
})
