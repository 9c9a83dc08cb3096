import { Text, View } from 'react-native'
import { CompactCard } from '../../collections/CompactCard'
import { useTranslation } from '../../core/texts/translation'
import type { getCards } from '../../ui/layouts/cards'
import type { CardProps } from './MeetupEventCard'
import { MeetupPicture } from './MeetupPicture'
import { getCardDate } from './times'

export type CompactProps = CardProps & {
  /** Keeps its width, whatever there is room for. */
  fixedWidth?: boolean
}

type Props = CompactProps & {
  look: ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']
}

/** What the medium and the small card of a meetup have in common. */
export function CompactMeetupCard({ look, title, fixedWidth, onPress, style, ...meetup }: Props) {
  const t = useTranslation()
  const { image, medium_id } = meetup
  return (
    <CompactCard
      look={look}
      cameraSize={86}
      pictures={
        image || medium_id
          ? [
              <View key="picture" style={{ width: '100%', height: '100%' }}>
                <MeetupPicture {...meetup} />
              </View>,
            ]
          : []
      }
      onPress={onPress}
      style={[fixedWidth && look.baseFixed, style]}
    >
      <Text numberOfLines={2} style={look.title}>
        {title}
      </Text>
      <Text style={look.mediaCount}>{getCardDate(t, meetup)}</Text>
    </CompactCard>
  )
}
