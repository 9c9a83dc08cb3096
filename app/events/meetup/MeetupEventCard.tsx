import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { connectMeetupEvent } from '../../state/events/connectMeetupEvent'
import type { MeetupEventRecord } from '../../state/events/meetupEventDetails'
import { Icon } from '../../ui/Icon'
import { getCards } from '../../ui/layouts/cards'
import { Ripple } from '../../ui/Ripple'
import { useWindow } from '../../ui/theme/useWindow'
import { MeetupPicture } from './MeetupPicture'
import { getCardDate } from './times'

export type CardProps = Partial<MeetupEventRecord> & {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

type Props = CardProps & {
  /** The look in a row of cards, where they are narrower. */
  styles?: ReturnType<typeof getCards>['cardStyle']
  /** What else there is to do with the meetup. */
  children?: ReactNode
}

/** A meetup with a wide picture, and when it begins. */
export function Card({ title, subtitle, onPress, style, styles, children, ...meetup }: Props) {
  const t = useTranslation()
  const { cardStyle } = useWindow(getCards)
  const look = styles ?? cardStyle
  const hasPicture = meetup.image || meetup.medium_id
  return (
    <View style={[look.base, style]}>
      <Ripple style={look.inner} onPress={onPress}>
        <View style={[cardStyle.preview, !hasPicture && look.previewEmpty]}>
          {hasPicture ? (
            <MeetupPicture {...meetup} />
          ) : (
            <Icon name="ios-camera-outline" size={86} color={colors.darkerGrey} />
          )}
        </View>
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

export default connectMeetupEvent(Card)
