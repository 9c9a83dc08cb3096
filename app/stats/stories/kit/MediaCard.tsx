import { PixelRatio, StyleSheet } from 'react-native'
import { fitPicture } from '../../../media/cards/fitPicture'
import { StatusIcon } from '../../../media/cards/StatusIcon'
import { connectMedia } from '../../../state/media/connectMedia'
import type { MediaRecord } from '../../../state/media/mediaRecord'
import { Picture } from '../../../ui/Picture'
import { units } from '../../../ui/theme/units'

type Props = { media?: MediaRecord; width: number; height: number }

/** Pages are shared as pictures with at least two pixels for each point, more than many desktops show. */
const enlargement = Math.max(1, 2 / PixelRatio.get())

/** The picture of a medium that fills the card around it. Without a medium the card stays empty. */
function MediaCard({ media, width, height }: Props) {
  const picture = media?.image?.medium ?? media?.video?.thumbnail?.medium
  if (!media || !picture) return null
  return (
    <>
      <Picture uri={fitPicture(picture, enlargement * width, enlargement * height)} />
      <StatusIcon id="" media={media} showStatus={false} showVideoIcon style={styles.mark} />
    </>
  )
}

export default connectMedia(MediaCard)

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: units.spacing, right: units.spacing },
})
