import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { Spinner } from '../../ui/Spinner'
import { units } from '../../ui/theme/units'
import { connectMediaDownload } from './connectMediaDownload'
import { type Downloadable, useDownload } from './useDownload'

type Props = Downloadable & { isDownloaded: boolean; style?: StyleProp<ViewStyle> }

/** Saves a medium with one press, in the size that suits most. */
export function DownloadButton({ isDownloaded, style, ...props }: Props) {
  const t = useTranslation()
  const { download, isWorking } = useDownload(props)
  const [isDone, setIsDone] = useState(false)
  if (!props.media) return null
  if (isWorking) return <Spinner color={colors.neutralWhite} style={style} />

  const handlePress = async () => setIsDone(await download())
  return (
    <TextButton
      variant="plain"
      icon="download"
      iconRight={false}
      iconColor={colors.neutralWhite}
      iconStyle={{ marginRight: units.spacing }}
      label={t(isDone && isDownloaded ? 'download.action_progress_complete' : 'common.download')}
      labelStyle={{ color: colors.neutralWhite }}
      wrapStyle={style}
      onPress={handlePress}
    />
  )
}

export default connectMediaDownload(DownloadButton)
