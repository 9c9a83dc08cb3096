import { CardList, type CardListProps } from './CardList'
import { PlainCard } from './PlainCard'

const cards = { large: PlainCard, medium: PlainCard, small: PlainCard }

/** Meetups as cards. */
export const MeetupEventList = (props: CardListProps) => <CardList {...props} cards={cards} />
