import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { CompactCard } from '../../collections/CompactCard'
import type { FlatMedium } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { getCards } from '../../ui/layouts/cards'
import type { CardProps } from './ChallengeCard'

export type CompactProps = CardProps & {
  /** Keeps its width, whatever there is room for. */
  fixedWidth?: boolean
}

type Props = CompactProps & {
  look: ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']
  pictures: readonly ReactNode[]
}

/** What the medium and the small card of a challenge have in common. */
export function CompactChallengeCard({ look, pictures, ...challenge }: Props) {
  const t = useTranslation()
  const { title, media_count: count = 0, fixedWidth, onPress, style } = challenge
  const key = `discovery.challenges.submission_${count === 1 ? 'one' : 'other'}` as const
  return (
    <CompactCard
      look={look}
      cameraSize={86}
      pictures={pictures}
      onPress={onPress}
      style={[fixedWidth && look.baseFixed, style]}
    >
      <Text numberOfLines={2} style={look.title}>
        {title}
      </Text>
      <Text style={look.mediaCount}>{t(key, { count })}</Text>
    </CompactCard>
  )
}

export const getThumbnail = ({ image, video }: FlatMedium) =>
  image ? image.small : video?.thumbnail.small
