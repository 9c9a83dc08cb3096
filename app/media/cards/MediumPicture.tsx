import type { Id } from '../../core/api'
import { getFeatureVideoPlayback } from '../../core/config'
import { useIsFocused } from '../../core/navigation/focus'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Picture } from '../../ui/Picture'
import { Clip } from '../Clip'
import { useIsInView } from '../grid/inView'
import { fitPicture } from './fitPicture'
import { useAsPreview } from './shownPictures'

type StillProps = {
  media: MediaRecord
  /** Points. */
  width: number
  height: number
}

type Props = StillProps & {
  id: Id
  /** Clips are not played for people who pay for each megabyte. */
  isCellularConnection: boolean
}

/** The picture of a medium in a grid. A clip that comes into view begins to play. */
export function MediumPicture({ id, isCellularConnection, ...still }: Props) {
  const uri = useUri(still)
  const { title, video } = still.media
  return (
    <>
      {uri && <Picture uri={uri} label={title} />}
      {video && !isCellularConnection && <Preview id={id} video={video} poster={uri} />}
    </>
  )
}

/** The same, but clips stay pictures. */
export function StillPicture(still: StillProps) {
  const uri = useUri(still)
  return uri && <Picture uri={uri} label={still.media.title} />
}

function useUri({ media: { image, video }, width, height }: StillProps) {
  const address = video ? video.thumbnail?.medium : image?.fixed_width_medium || image?.medium
  const uri = address && fitPicture(address, width, height)
  useAsPreview(address, uri)
  return uri
}

type PreviewProps = { id: Id; video: NonNullable<MediaRecord['video']>; poster?: string }

/** A paused clip is a picture alone: a player would cost too much. */
function Preview({ id, video, poster }: PreviewProps) {
  const isInView = useIsInView(id)
  const isFocused = useIsFocused()
  const uri = video.preview_src || video.src
  if (!uri || !isInView || !isFocused || !getFeatureVideoPlayback()) return null
  return <Clip uri={uri} poster={poster} />
}
