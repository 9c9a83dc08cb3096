import { connectMeetupEvent } from '../../state/events/connectMeetupEvent'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CompactMeetupCard, type CompactProps } from './CompactMeetupCard'

/** A meetup where there is little room. Only the gallery shows it. */
export const SmallCard = (props: CompactProps) => (
  <CompactMeetupCard {...props} look={useWindow(getCards).smallCardStyle} />
)

export default connectMeetupEvent(SmallCard)
