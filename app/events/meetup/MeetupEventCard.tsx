/*
 * Draws a meetup as a pressable card with cover, title, date and subtitle. The props that belong
 * to the card are split off, and the rest travels on as one meetup to the picture, the check for a
 * picture and the date.
 */
import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { connectMeetupEvent } from '../../state/events/connectMeetupEvent'
import type { MeetupEventRecord } from '../../state/events/meetupEventDetails'
import { Ripple } from '../../ui/Ripple'
import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CardCover } from '../CardCover'
import { MeetupPicture, useHasPicture } from './MeetupPicture'
import { getCardDate } from './times'

/**
 * Each field of the record is optional, so the card has to cope without a title, picture or date.
 */
export type CardProps = Partial<MeetupEventRecord> & {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

type Props = CardProps & {
  /** The look in a row of cards, where they are narrower. */
  styles?: ReturnType<typeof getCards>['cardStyle']
  /** Further actions for the meetup. */
  children?: ReactNode
}

/** A meetup with a wide picture, and when it begins. */
export function Card({ title, subtitle, onPress, style, styles, children, ...meetup }: Props) {
  const t = useTranslation()
  // Called even when `styles` is given, because a hook can't be conditional.
  const { cardStyle } = useWindow(getCards)
  // A given look replaces the default one entirely; the two aren't merged.
  const look = styles ?? cardStyle
  const hasPicture = useHasPicture(meetup)
  return (
    <View style={[look.base, style]}>
      <Ripple style={look.inner} onPress={onPress}>
        <CardCover>{hasPicture && <MeetupPicture {...meetup} />}</CardCover>
        <View style={look.content}>
          <View style={look.titleWrapper}>
            <Text style={look.title}>{title}</Text>
          </View>
          <Text style={look.challengeInfo}>
            {[getCardDate(t, meetup), subtitle].filter(Boolean).join('\n')}
          </Text>
          {children && (
            <View style={look.details}>
              <View style={look.action}>{children}</View>
            </View>
          )}
        </View>
      </Ripple>
    </View>
  )
}

/**
 * The connected card; the named export takes the meetup's fields directly.
 */
export default connectMeetupEvent(Card)
