/*
 * Switches between a start button, a progress bar and a retry button, by `progress` alone. Both
 * buttons call the same `onPress`, so a retry is simply a new start by the owner.
 */
import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Progress } from '../../state/media/downloads'
import { TextButton } from '../../ui/buttons/TextButton'
import { ProgressBar } from '../../ui/ProgressBar'
import { useProgress } from '../../ui/useProgress'

type Props = { progress?: Progress; isVideo: boolean; isWorking: boolean; onPress: () => void }

/** Starts a download, shows how far it is, and offers another try if it fails. */
export function DownloadControl({ progress, isVideo, isWorking, onPress }: Props) {
  const t = useTranslation()
  const hasFailed = useProgress(progress) === Progress.FAILED
  // No progress means that nothing was started, and a failed one needs the retry button. Any other
  // progress keeps the bar.
  if (progress && !hasFailed)
    return <ProgressBar progress={progress} showSpinner={false} style={styles.bar} />

  // `as const` keeps `variant` and `icon` as literal types; otherwise they would widen to `string`
  // in this separate object.
  const retry = {
    variant: 'outline',
    icon: 'refresh',
    iconColor: colors.critical,
    label: t('download.action_progress_error'),
    labelStyle: styles.critical,
  } as const
  const start = {
    variant: 'primary',
    icon: 'download',
    label: t(isVideo ? 'download.action_video' : 'download.action_image'),
  } as const
  return (
    <TextButton
      {...(hasFailed ? retry : start)}
      fullWidth
      leftText
      loading={isWorking}
      onPress={onPress}
    />
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.neutral900 },
  critical: { color: colors.critical },
})
