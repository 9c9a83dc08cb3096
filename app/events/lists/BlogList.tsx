import BlogCard from '../blog/BlogCard'
import BlogCardMedium from '../blog/BlogCardMedium'
import BlogCardSmall from '../blog/BlogCardSmall'
import { CardList, type CardListProps } from './CardList'

const cards = { large: BlogCard, medium: BlogCardMedium, small: BlogCardSmall }

/** Articles of the blog as cards. Only the gallery shows it. */
export const BlogList = (props: CardListProps) => <CardList {...props} cards={cards} />
