/*
 * Draws a medium as a small tile, with optional marks and statistics on top. What a press does
 * depends on whether the upload is still being processed and on whose it is. The tile passes its
 * own `media` on to the picture and the status mark, while the statistics are looked up by `id`.
 */
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Ripple } from '../../ui/Ripple'
import { getMediaLabel } from '../getMediaLabel'
import { useDelete } from '../grid/GridSheets'
import { openWithCode } from '../page/mediaCode'
import { MediumPicture } from './MediumPicture'
import { getGround, smallMediaStyles } from './mediaStyles'
import StatsOverview from './StatsOverview'
import { StatusIcon } from './StatusIcon'

type Props = {
  id: Id
  width?: number
  height?: number
  /** An upload that the service works on. Its author may delete it. */
  processing?: boolean
  /**
   * Also governs the processing label: without it, `StatusIcon` shows no status, even while
   * `processing` is set.
   */
  displayStatus?: boolean
  displayStats?: boolean
  showVideoIcon?: boolean
  onPress?: () => void
  media?: MediaRecord
  isOwnMedia: boolean
  isCellularConnection: boolean
  onNavigate: () => void
  style?: StyleProp<ViewStyle>
  statusStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The compact picture of a medium. */
export function SmallMedia({
  id,
  width = 0,
  height = 0,
  processing = false,
  displayStatus = false,
  displayStats = false,
  showVideoIcon = true,
  onPress,
  media,
  isOwnMedia,
  isCellularConnection,
  onNavigate,
  style,
  statusStyle,
  children,
}: Props) {
  const t = useTranslation()
  const askToDelete = useDelete()
  // Stays below the hooks, which must run in the same order on every render, with or without a
  // medium.
  if (!media) return null

  const handlePress = () => {
    // A finished medium runs the caller's `onPress` or else opens its page.
    if (!processing) return onPress ? onPress() : openWithCode(onNavigate)
    // While processing, a press offers the author deletion and does nothing for others.
    if (isOwnMedia) askToDelete(id)
  }
  // `children` come after the picture and before the status and statistics, so they are painted
  // over the one and under the others where they overlap. The overlay on the picture appears for
  // processing uploads too, though the numbers need `displayStats`.
  return (
    <View style={style}>
      <Ripple
        rippleColor={media.color}
        accessibilityLabel={getMediaLabel(media, t)}
        style={[smallMediaStyles.imgWrap, { width, height, backgroundColor: getGround(media) }]}
        onPress={handlePress}
      >
        <MediumPicture {...{ id, media, width, height, isCellularConnection }} />
        {(displayStats || processing) && <View style={smallMediaStyles.imgStatsOverlay} />}
      </Ripple>
      {children}
      <StatusIcon
        id={id}
        media={media}
        isMe={isOwnMedia}
        processing={processing}
        showLabel
        showStatus={displayStatus}
        showVideoIcon={showVideoIcon}
        style={[smallMediaStyles.statusWrapper, statusStyle]}
      />
      {displayStats && <StatsOverview id={id} />}
    </View>
  )
}

export default connectMedia(SmallMedia)
