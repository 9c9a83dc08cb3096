/*
 * Hands the three sizes of meetup card to `CardList`, which picks one by `size` and lays the given
 * ids out in a row or grid.
 */
import MeetupEventCard from '../meetup/MeetupEventCard'
import MeetupEventCardMedium from '../meetup/MeetupEventCardMedium'
import MeetupEventCardSmall from '../meetup/MeetupEventCardSmall'
import { CardList, type CardListProps } from './CardList'

const cards = {
  large: MeetupEventCard,
  medium: MeetupEventCardMedium,
  small: MeetupEventCardSmall,
}

/** Meetups as cards. */
export const MeetupEventList = (props: CardListProps) => <CardList {...props} cards={cards} />
