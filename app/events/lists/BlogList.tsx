import { CardList, type CardListProps } from './CardList'
import { PlainCard } from './PlainCard'

const cards = { large: PlainCard, medium: PlainCard, small: PlainCard }

/** Articles of the blog as cards. */
export const BlogList = (props: CardListProps) => <CardList {...props} cards={cards} />
