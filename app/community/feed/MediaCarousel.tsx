import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { hexToAlpha } from '../../core/hex'
import { useIsFocused } from '../../core/navigation/focus'
import { Clip } from '../../media/Clip'
import { fitPicture } from '../../media/cards/fitPicture'
import StatusIcon from '../../media/cards/StatusIcon'
import { useAsPreview } from '../../media/cards/shownPictures'
import Reactions from '../../media/reactions/Reactions'
import { Picture } from '../../ui/Picture'
import { PageDots } from '../../ui/tabs/PageDots'
import { Pager } from '../../ui/tabs/Pager'
import { TurnButtons } from '../../ui/tabs/TurnButtons'
import { RadiusValues, units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import type { PostMedium } from '../connectPostProps'
import { getCarouselHeight } from './carouselHeight'
import { COLUMN_WIDTH } from './column'
import { type CarouselPlace, useCarouselReports } from './useCarouselReports'

/** Which part of a post was pressed. */
export type PostClick =
  | { clickType: 'description' }
  | { clickType: 'medium'; mediumId: Id }
  | { clickType: 'comments'; commentId: Id }
  | { focus: true }

type Props = CarouselPlace & {
  media: readonly PostMedium[]
  /** Each medium over the whole width. */
  fullSize?: boolean
  /** The post is out of view. */
  paused?: boolean
  onPress?: (click: PostClick) => void
}

/** The photos and clips of a post, one at a time, and the reactions to the one that shows. */
export const MediaCarousel = (props: Props) => props.media.length > 0 && <Carousel {...props} />

/** The number of pages to either side whose pictures are prefetched. */
const PREFETCHED = 2

function Carousel({ media, fullSize = false, paused = false, onPress, ...place }: Props) {
  const ids = media.map(({ id }) => id)
  const { onTurn } = useCarouselReports(ids, place)
  const [turnedTo, setTurnedTo] = useState(() => Math.max(0, ids.indexOf(place.mediaId ?? '')))
  // A medium may be deleted while it shows.
  const index = Math.min(turnedTo, ids.length - 1)
  const isPlayed = useIsFocused() && !paused
  const height = getCarouselHeight(media, fullSize)

  const turn = (next: number) => {
    if (next === index) return
    setTurnedTo(next)
    onTurn(index, next)
  }
  const drawPage = (mediumId: Id) => {
    const position = ids.indexOf(mediumId)
    const medium = media[position]
    if (!medium || Math.abs(position - index) > PREFETCHED) return null
    return (
      <Medium
        medium={medium}
        label={medium.title || `${position + 1} / ${ids.length}`}
        height={height}
        isPlayed={isPlayed && position === index}
        onPress={onPress && (() => onPress({ clickType: 'medium', mediumId }))}
      />
    )
  }
  return (
    <View>
      <View style={{ aspectRatio: 1 / height }}>
        {ids.length === 1 ? (
          // Most posts have a single medium. A pager in each of them would make the feed scroll less smoothly.
          drawPage(ids[0] ?? '')
        ) : (
          <>
            <Pager keys={ids} index={index} onChange={turn} renderPage={drawPage} />
            <PageDots index={index} count={ids.length} style={styles.dots} />
            <TurnButtons index={index} count={ids.length} onTurn={turn} />
          </>
        )}
      </View>
      <Reactions
        id={ids[index] ?? ''}
        feedFilter={place.feedFilter}
        postId={place.id}
        postIndex={place.eventPosition}
      />
    </View>
  )
}

type MediumProps = {
  medium: PostMedium
  label: string
  /** The height of the page, for a width of 1. */
  height: number
  isPlayed: boolean
  onPress?: () => void
}

function Medium({ medium, label, height, isPlayed, onPress }: MediumProps) {
  const { id, image, video } = medium
  const width = Math.min(useWindow().width, COLUMN_WIDTH)
  const address = image?.medium ?? video?.thumbnail?.medium
  const uri = address && fitPicture(address, ...fitWithin(medium, width, width * height))
  useAsPreview(address, uri)
  const clip = video?.preview_src || video?.src
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : 'image'}
      accessibilityLabel={label}
      style={styles.medium}
      onPress={onPress}
    >
      {uri && <Picture uri={uri} fit="contain" />}
      {clip && isPlayed && <Clip uri={clip} poster={uri} fit="contain" />}
      <StatusIcon id={id} showStatus={false} showVideoIcon style={styles.status} />
    </Pressable>
  )
}

/** The size in which a box shows all of a medium. */
function fitWithin({ width, height }: PostMedium, boxWidth: number, boxHeight: number) {
  const scale = Math.min(boxWidth / width, boxHeight / height)
  return width > 0 && height > 0
    ? ([width * scale, height * scale] as const)
    : ([boxWidth, boxHeight] as const)
}

const styles = StyleSheet.create({
  medium: { flex: 1, overflow: 'hidden', backgroundColor: colors.neutral300 },
  status: { position: 'absolute', top: 1.5 * units.spacing, right: 1.5 * units.spacing },
  dots: {
    position: 'absolute',
    bottom: 2 * units.spacing,
    alignSelf: 'center',
    padding: units.spacing,
    borderRadius: RadiusValues.PILL,
    backgroundColor: hexToAlpha(colors.neutralBlack, 0.4),
  },
})
