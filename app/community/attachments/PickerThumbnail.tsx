import { StyleSheet, View } from 'react-native'
import type { Id } from '../../core/api'
import { StillPicture } from '../../media/cards/MediumPicture'
import { calculateMediaSize } from '../../media/cards/mediaSize'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'

type Props = {
  id: Id
  media?: MediaRecord
  thumbnailSize: number
  /** Keeps the aspect ratio of the medium, which otherwise fills a square. */
  maintainAspectRatio?: boolean
}

/** A small still of a medium. */
export function PickerThumbnail({ media, thumbnailSize, maintainAspectRatio = false }: Props) {
  if (!media) return null
  const width = maintainAspectRatio
    ? calculateMediaSize({ media, maxHeight: thumbnailSize }).mediaWidth
    : thumbnailSize
  return (
    <View style={maintainAspectRatio ? { width, height: thumbnailSize } : StyleSheet.absoluteFill}>
      <StillPicture media={media} width={width} height={thumbnailSize} />
    </View>
  )
}

export default connectMedia(PickerThumbnail)
