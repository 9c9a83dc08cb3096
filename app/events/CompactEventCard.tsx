import type { ReactNode } from 'react'
import { type StyleProp, Text, type ViewStyle } from 'react-native'
import { CompactCard } from '../collections/CompactCard'
import type { getCards } from '../ui/theme/cards'

export type CompactProps = {
  title?: string
  onPress?: () => void
  /** Keeps its width, whatever there is room for. */
  fixedWidth?: boolean
  style?: StyleProp<ViewStyle>
}

type Props = CompactProps & {
  look: ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']
  /** The pictures of the cover. Without any, it shows a camera icon. */
  pictures?: readonly ReactNode[]
  /** Stands below the title. */
  children: ReactNode
}

/** The medium and the small card of a challenge, a meetup or an article. */
export const CompactEventCard = ({ title, fixedWidth, children, ...card }: Props) => (
  <CompactCard
    {...card}
    cameraSize={86}
    pictures={card.pictures ?? []}
    style={[fixedWidth && card.look.baseFixed, card.style]}
  >
    <Text numberOfLines={2} style={card.look.title}>
      {title}
    </Text>
    <Text style={card.look.mediaCount}>{children}</Text>
  </CompactCard>
)
