import { drawCollage } from '../../collections/drawCollage'
import { connectChallenge } from '../../state/events/connectChallenge'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CompactChallengeCard, type CompactProps, getThumbnail } from './CompactChallengeCard'

/** A challenge as a square of up to four pictures. Only the gallery shows it. */
export function MediumCard(challenge: CompactProps) {
  const { mediumCardStyle: look } = useWindow(getCards)
  const pictures = challenge.featured_media?.flatMap((medium) => getThumbnail(medium) ?? [])
  return (
    <CompactChallengeCard {...challenge} look={look} pictures={drawCollage(pictures ?? [], look)} />
  )
}

export default connectChallenge(MediumCard)
