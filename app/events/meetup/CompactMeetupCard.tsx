/*
 * Fits a meetup into `CompactEventCard`: the picture and the date are made here, while the look,
 * title and press handler pass straight through.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import type { getCards } from '../../ui/theme/cards'
import { CompactEventCard, type CompactProps as EventProps } from '../CompactEventCard'
import type { CardProps } from './MeetupEventCard'
import { MeetupPicture, useHasPicture } from './MeetupPicture'
import { getCardDate } from './times'

export type CompactProps = CardProps & EventProps

type Props = CompactProps & {
  look: ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']
}

/** What the medium and the small card of a meetup have in common. */
export function CompactMeetupCard({ look, title, fixedWidth, onPress, style, ...meetup }: Props) {
  const t = useTranslation()
  // Decided before rendering, so that a meetup without a picture gives the card an empty list
  // instead of an empty frame. The element needs its `key` because it goes into an array.
  const hasPicture = useHasPicture(meetup)
  const picture = hasPicture && (
    <View key="picture" style={styles.picture}>
      <MeetupPicture {...meetup} />
    </View>
  )
  return (
    <CompactEventCard
      {...{ look, title, fixedWidth, onPress, style }}
      pictures={picture ? [picture] : []}
    >
      {getCardDate(t, meetup)}
    </CompactEventCard>
  )
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
