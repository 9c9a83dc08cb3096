import { CardList, type CardListProps } from './CardList'
import { PlainCard } from './PlainCard'

const cards = { large: PlainCard, medium: PlainCard, small: PlainCard }

/** Challenges as cards. */
export const ChallengeList = (props: CardListProps) => <CardList {...props} cards={cards} />
