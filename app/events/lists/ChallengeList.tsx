/*
 * Hands the three sizes of challenge card to `CardList`, which picks one by `size` and lays the
 * ids out in a row or grid.
 */
import ChallengeCard from '../challenge/ChallengeCard'
import ChallengeCardMedium from '../challenge/ChallengeCardMedium'
import ChallengeCardSmall from '../challenge/ChallengeCardSmall'
import { CardList, type CardListProps } from './CardList'

const cards = { large: ChallengeCard, medium: ChallengeCardMedium, small: ChallengeCardSmall }

/** Challenges as cards. */
export const ChallengeList = (props: CardListProps) => <CardList {...props} cards={cards} />
