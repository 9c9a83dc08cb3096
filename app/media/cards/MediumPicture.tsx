import { useState } from 'react'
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
  const size = useShownSize(width, height)
  const address = video ? video.thumbnail?.medium : image?.fixed_width_medium || image?.medium
  const uri = address && fitPicture(address, size.width, size.height)
  useAsPreview(address, uri)
  return uri
}

/**
 * The size that a picture had when its screen last showed. Otherwise all covered screens would fetch their pictures anew,
 * in each size that they pass through while the window is resized.
 */
function useShownSize(width: number, height: number) {
  const isFocused = useIsFocused()
  const [size, setSize] = useState({ width, height })
  if (isFocused && (size.width !== width || size.height !== height)) setSize({ width, height })
  return size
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
