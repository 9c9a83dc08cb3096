/*
 * Draws one medium of a masonry. The connected component takes an id, and the record found for it
 * gives the tile its proportions, ground and label. The status icon is a sibling of the pressable
 * tile, not a child.
 */
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { StillPicture } from '../cards/MediumPicture'
import { getGround, smallMediaStyles } from '../cards/mediaStyles'
import { StatusIcon } from '../cards/StatusIcon'
import { getMediaLabel } from '../getMediaLabel'
import { openWithCode } from '../page/mediaCode'
import { getMasonryHeight, MasonryItem } from './MasonryItem'

export type MasonryMediaProps = { id: Id; tileWidth: number; onPress?: () => void }

type Props = MasonryMediaProps & {
  media?: MediaRecord
  onNavigate: () => void
}

/** A medium in a column of media. */
function MasonryMedia({ id, tileWidth, media, onPress, onNavigate }: Props) {
  const t = useTranslation()
  // Stands after the hook because React needs the same hooks on every render. An id without a
  // record draws nothing.
  if (!media) return null
  const { width, height } = media
  // MasonryItem computes its height with the same function, so picture and tile agree: 400 x 300
  // at 200 wide makes both 200 x 150.
  const tile = { width: tileWidth, height: getMasonryHeight(media, tileWidth) }
  return (
    <>
      <MasonryItem
        {...{ width, height, tileWidth }}
        color={getGround(media)}
        label={getMediaLabel(media, t)}
        onPress={onPress ?? (() => openWithCode(onNavigate))}
      >
        <StillPicture media={media} {...tile} />
      </MasonryItem>
      <StatusIcon
        id={id}
        media={media}
        showLabel
        showVideoIcon
        style={smallMediaStyles.statusWrapper}
      />
    </>
  )
}

export default connectMedia(MasonryMedia)
