import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import type { Params, RouteName } from '../../core/navigation/routes'
import { useTranslation } from '../../core/texts/translation'
import type { ChallengeRecord } from '../../state/events/challengeDetails'
import { connectChallenge } from '../../state/events/connectChallenge'
import { Icon } from '../../ui/Icon'
import { Ripple } from '../../ui/Ripple'
import { getCards } from '../../ui/theme/cards'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import UploadButton from '../../uploads/UploadButton'
import { CardCover } from '../CardCover'
import { ChallengePreview } from './ChallengePreview'
import { getCountdown } from './deadline'
import { useDeadline } from './useDeadline'

export type CardProps = ChallengeRecord & {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

type Look = ReturnType<typeof getCards>['cardStyle']

type Props = CardProps & {
  id?: Id
  /** The look in a row of cards, where they are narrower. */
  styles?: Look
  navigate: (routeName: RouteName, params?: Params) => void
  /** Further actions for the challenge. */
  children?: ReactNode
}

/** A challenge with a wide picture, its state and prize, and the way to join while it is open. */
export function Card({ id, title, featured_media: media, styles, ...props }: Props) {
  const t = useTranslation()
  const { cardStyle } = useWindow(getCards)
  const look = styles ?? cardStyle
  const { end_date, prize_title, navigate, children } = props
  const deadline = useDeadline(end_date)
  const { active, date, daysLeft } = deadline
  const countdown =
    date && active && daysLeft === 0
      ? t('discovery.challenges.days_left', { date })
      : getCountdown(t, deadline)
  return (
    <View style={[look.base, props.style]}>
      <Ripple style={look.inner} onPress={props.onPress}>
        <CardCover>
          {media?.length ? <ChallengePreview media={media} styles={look} /> : null}
        </CardCover>
        <View style={look.content}>
          <View style={look.titleWrapper}>
            {props.heroes_only && (
              <View
                accessibilityRole="image"
                accessibilityLabel={t('challenge.heroes_only')}
                style={look.heroesIcon}
              >
                <Icon name="star" size={units.size.icon.small} />
              </View>
            )}
            <Text style={look.titleLarge}>{title}</Text>
          </View>
          <View style={look.info}>
            <Info
              look={look}
              dot={active ? colors.brightRed : colors.borderGrey}
              text={countdown}
            />
            {prize_title && <Info look={look} text={prize_title} />}
          </View>
          {children && (
            <View style={look.details}>
              <View style={look.action}>{children}</View>
            </View>
          )}
        </View>
      </Ripple>
      {active && props.submissions_opened_to_user && (
        <UploadButton
          fullWidth
          size="default"
          variant="black"
          title={t('challenge.join_challenge.compact')}
          meta={{ challenge_id: id }}
          onAccept={(accepted) => navigate('Upload', accepted)}
          onReject={() => navigate('Me')}
          wrapStyle={look.button}
        />
      )}
    </View>
  )
}

type InfoProps = {
  look: Look
  /** The colour of a dot before the text. */
  dot?: string
  text: string
}

const Info = ({ look, dot, text }: InfoProps) => (
  <View style={[look.infoTag, dot ? look.infoTagFirst : look.infoTagSecond]}>
    {dot && <View style={[look.infoDot, { backgroundColor: dot }]} />}
    <Text numberOfLines={1} style={look.infoText}>
      {text}
    </Text>
  </View>
)

export default connectChallenge(Card)
