/*
 * Copies the web link of a medium and shows the outcome in the button's own icon and label. The
 * press waits for the clipboard before anything else happens, because all feedback depends on
 * whether the copy worked.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useDispatch } from 'react-redux'
import { alertError } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { getMediaLink } from '../../core/webLinks'
import { copyText } from '../../platform/clipboard'
import { playHaptic } from '../../platform/haptics'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { TextButton } from '../../ui/buttons/TextButton'
import { reportShare } from './shareReports'

type Props = { id: Id; media: MediaRecord; style?: StyleProp<ViewStyle> }

/** A second press copies the link again, and returns to the first label. */
export function CopyLink({ id, media, style }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const [isCopied, setIsCopied] = useState(false)
  const handlePress = async () => {
    // On failure the early return keeps the icon and label as they were. The alert goes to the
    // `media` group, which `MediaAlerts` displays.
    if (!(await copyText(getMediaLink(id, media)))) {
      dispatch(alertError('media', t('download.action_copylink_failed')))
      return
    }
    // Reached only after a successful copy, so the tick, the haptic and the reported share never
    // stand for a link that wasn't copied.
    setIsCopied(!isCopied)
    playHaptic('notificationSuccess')
    reportShare('link', id, media)
  }
  return (
    <TextButton
      fullWidth
      leftText
      variant="outline"
      wrapStyle={style}
      iconColor={colors.black}
      icon={isCopied ? 'tick' : 'link'}
      label={t(isCopied ? 'download.action_copylink_done' : 'download.action_copylink')}
      onPress={handlePress}
    />
  )
}
