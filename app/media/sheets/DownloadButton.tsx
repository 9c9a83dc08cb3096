/*
 * Offers a download as a single button, which gives way to a spinner while `useDownload` is
 * working. Afterwards the label tells how it ended, taken from the `progress` and `isDownloaded`
 * props, and another press starts again.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Progress } from '../../state/media/downloads'
import { TextButton } from '../../ui/buttons/TextButton'
import { Spinner } from '../../ui/Spinner'
import { units } from '../../ui/theme/units'
import { useProgress } from '../../ui/useProgress'
import { connectMediaDownload } from './connectMediaDownload'
import { type Downloadable, useDownload } from './useDownload'

type Props = Downloadable & {
  progress?: Progress
  isDownloaded: boolean
  style?: StyleProp<ViewStyle>
}

/** Saves a medium with one press, in the size that suits most. */
export function DownloadButton({ progress, isDownloaded, style, ...props }: Props) {
  const t = useTranslation()
  const { download, isWorking } = useDownload(props)
  const hasFailed = useProgress(progress) === Progress.FAILED
  // Remembers that a download started here has ended. Without it, a medium that was downloaded
  // earlier would show the finished label before any press.
  const [hasEnded, setHasEnded] = useState(false)
  if (!props.media) return null
  if (isWorking) return <Spinner color={colors.neutralWhite} style={style} />

  const handlePress = async () => {
    await download()
    setHasEnded(true)
  }
  // Failure is checked first, so a failed new attempt isn't hidden by `isDownloaded`. If neither
  // holds, `outcome` is false and the label falls back to the ordinary one.
  const outcome =
    (hasFailed && 'download.action_progress_error') ||
    (isDownloaded && 'download.action_progress_complete')
  return (
    <TextButton
      variant="plain"
      icon="download"
      iconRight={false}
      iconColor={colors.neutralWhite}
      iconStyle={{ marginRight: units.spacing }}
      label={t((hasEnded && outcome) || 'common.download')}
      labelStyle={{ color: colors.neutralWhite }}
      wrapStyle={style}
      onPress={handlePress}
    />
  )
}

export default connectMediaDownload(DownloadButton)
