import { useEffect } from 'react'
import { ScrollView, Text, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { getMediaLabel } from '../../media/getMediaLabel'
import { openWithCode } from '../../media/page/mediaCode'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Icon } from '../../ui/Icon'
import { Ripple } from '../../ui/Ripple'
import { Strip } from '../../ui/scrolling/Strip'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import User from '../../users/UserBadge'
import { getChallengeLayout } from '../challengeLayout'
import { ChallengePreview } from './ChallengePreview'

/** The media that have won, in the order of their prizes. */
export function ChallengeWinners({ ids }: { ids: readonly Id[] }) {
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  if (ids.length === 0) return null
  return (
    <View style={look.winnerListWrap}>
      <Strip>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={look.stories}
        >
          {ids.map((id) => (
            <ChallengeWinnerItem key={id} id={id} />
          ))}
        </ScrollView>
      </Strip>
    </View>
  )
}

type Props = { media?: MediaRecord; onLoad: () => void; onNavigate: () => void }

const ChallengeWinnerItem = connectMedia(({ media, onLoad, onNavigate }: Props) => {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const isMissing = !media?.image && !media?.video
  useEffect(() => {
    if (isMissing) onLoad()
  }, [isMissing, onLoad])

  if (!media) return null
  const { user, prize_category } = media
  return (
    <View style={look.winnerWrap}>
      <Ripple
        accessibilityLabel={getMediaLabel(media, t)}
        style={look.winnerMediaWrap}
        onPress={() => openWithCode(onNavigate)}
      >
        <ChallengePreview media={[media]} styles={look} />
        {media.video && (
          <View style={look.winnerVideoIcon}>
            <Icon name="video" size={units.size.icon.small} color={colors.lightGrey} />
          </View>
        )}
      </Ripple>
      <View style={look.winnerInfo}>
        {user && (
          <User id={user} viewMode="card" showFollowButton={false} style={look.winnerUser} />
        )}
        <Text numberOfLines={1} style={look.winnerPrizeText}>
          {prize_category}
        </Text>
      </View>
    </View>
  )
})
