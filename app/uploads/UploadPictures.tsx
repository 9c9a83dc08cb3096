import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { Spinner } from '../ui/Spinner'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { PendingUploadPreview } from './PendingUploadPreview'
import UploadItem from './UploadItem'
import { UploadModePrompt } from './UploadModePrompt'

type Props = {
  uploads: readonly Id[]
  /** The upload that the form describes. There is none until the service has sent the upload targets. */
  current?: Id
  /** How many files wait for that. */
  expected: number
  onSelect: (id: Id) => void
  onDelete: (id: Id) => void
}

/** The upload that is described, large, and all of them to choose from. */
export function UploadPictures({ uploads, current, expected, onSelect, onDelete }: Props) {
  const t = useTranslation()
  const isWaiting = current === undefined
  return (
    <View style={styles.pictures}>
      <Text accessibilityRole="header" style={styles.count}>
        {t('upload.count_info', {
          index: (isWaiting ? uploads.length : uploads.indexOf(current)) + 1,
          total: uploads.length + (isWaiting ? expected : 0),
        })}
      </Text>
      <UploadModePrompt style={styles.preview} />
      {isWaiting ? (
        <View style={[styles.preview, styles.waiting]}>
          <Spinner />
        </View>
      ) : (
        <UploadItem id={current} showProgress={false} showAudioRemoved style={styles.preview} />
      )}
      <TextButton
        variant="outline"
        label={t('upload.action_delete')}
        labelStyle={styles.critical}
        disabled={isWaiting}
        onPress={isWaiting ? undefined : () => onDelete(current)}
      />
      {uploads.length > (isWaiting ? 0 : 1) && (
        <PendingUploadPreview
          data={uploads}
          selectedItem={current}
          setSelectedItem={onSelect}
          previewLimit={-1}
          previewStyle={styles.tile}
          showError
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  pictures: { alignItems: 'center', gap: 2 * units.spacing },
  count: { ...font.bodyMBold, color: colors.titleBlack2, textAlign: 'center' },
  preview: { width: 300, maxWidth: '100%' },
  waiting: {
    ...centered,
    aspectRatio: 1,
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral400,
  },
  critical: { ...font.bodyMBold, color: colors.critical },
  tile: { width: 85, height: 85 },
})
