import { connectMeetupEvent } from '../../state/events/connectMeetupEvent'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CompactMeetupCard, type CompactProps } from './CompactMeetupCard'

/** A meetup with a square picture. Only the gallery shows it. */
export const MediumCard = (props: CompactProps) => (
  <CompactMeetupCard {...props} look={useWindow(getCards).mediumCardStyle} />
)

export default connectMeetupEvent(MediumCard)
