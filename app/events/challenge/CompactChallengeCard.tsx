import type { ReactNode } from 'react'
import type { FlatMedium } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { getCards } from '../../ui/theme/cards'
import { CompactEventCard, type CompactProps as EventProps } from '../CompactEventCard'
import type { CardProps } from './ChallengeCard'

export type CompactProps = CardProps & EventProps

type Props = CompactProps & {
  look: ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']
  pictures: readonly ReactNode[]
}

/** What the medium and the small card of a challenge have in common. */
export function CompactChallengeCard({ media_count: count = 0, ...props }: Props) {
  const t = useTranslation()
  const { look, pictures, title, fixedWidth, onPress, style } = props
  const key = `discovery.challenges.submission_${count === 1 ? 'one' : 'other'}` as const
  return (
    <CompactEventCard {...{ look, pictures, title, fixedWidth, onPress, style }}>
      {t(key, { count })}
    </CompactEventCard>
  )
}

export const getThumbnail = ({ image, video }: FlatMedium) =>
  image ? image.small : video?.thumbnail?.small
