import { useSelector } from 'react-redux'
import { fitPicture } from '../../media/cards/fitPicture'
import type { AppState } from '../../state'
import type { MeetupEventRecord } from '../../state/events/meetupEventDetails'
import { isFailed } from '../../state/failed'
import { getMediaById } from '../../state/media/media'
import { Picture } from '../../ui/Picture'
import { getCoverUri } from '../getCoverUri'

type Cover = Partial<Pick<MeetupEventRecord, 'image' | 'medium_id'>>

type Props = Cover & {
  /** How the meetup's own picture fits into the box. It may have text on it. */
  fit?: 'cover' | 'contain'
  /** The size of the box, if it is larger than the usual picture of a medium. */
  size?: { width: number; height: number }
}

/** The picture of a meetup: its own, or else that of the medium it names. */
export function MeetupPicture({ image, medium_id, fit, size }: Props) {
  const medium = useSelector((state: AppState) => getMediaById(state, medium_id))
  if (image?.url) return <Picture uri={image.url} fit={fit} />
  const uri = getCoverUri(medium)
  if (!uri) return null
  const fitting = size ? fitPicture(uri, size.width, size.height) : uri
  return <Picture uri={fitting} label={medium?.title} />
}

/** Whether there is a picture, or one may still load. If the medium is gone, there is none. */
export const useHasPicture = ({ image, medium_id }: Cover) =>
  useSelector((state: AppState) => {
    if (image?.url || !medium_id) return Boolean(image?.url)
    return getMediaById(state, medium_id) !== undefined || !isFailed(state, 'media', medium_id)
  })
