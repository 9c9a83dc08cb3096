import { View } from 'react-native'
import { connectChallenge } from '../../state/events/connectChallenge'
import { Picture } from '../../ui/Picture'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CompactChallengeCard, type CompactProps, getThumbnail } from './CompactChallengeCard'

/** A challenge as one picture, where there is little room. Only the gallery shows it. */
export function SmallCard(challenge: CompactProps) {
  const { smallCardStyle: look } = useWindow(getCards)
  const [first] = challenge.featured_media ?? []
  const uri = first && getThumbnail(first)
  const picture = uri && (
    <View key={uri} style={look.previewImage}>
      <Picture uri={uri} />
    </View>
  )
  return <CompactChallengeCard {...challenge} look={look} pictures={picture ? [picture] : []} />
}

export default connectChallenge(SmallCard)
