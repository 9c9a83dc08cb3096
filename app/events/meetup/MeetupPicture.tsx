import { useSelector } from 'react-redux'
import type { AppState } from '../../state'
import type { MeetupEventRecord } from '../../state/events/meetupEventDetails'
import { getMediaById } from '../../state/media/media'
import { Picture } from '../../ui/Picture'
import { getCoverUri } from '../getCoverUri'

type Props = Partial<Pick<MeetupEventRecord, 'image' | 'medium_id'>> & {
  /** Of its own picture, which may have words on it. */
  fit?: 'cover' | 'contain'
}

/** The picture of a meetup: its own, or else that of the medium it names. */
export function MeetupPicture({ image, medium_id, fit }: Props) {
  const medium = useSelector((state: AppState) => getMediaById(state, medium_id))
  if (image?.url) return <Picture uri={image.url} fit={fit} />
  const uri = getCoverUri(medium)
  return uri ? <Picture uri={uri} label={medium?.title} /> : null
}
