import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { connectUser } from '../state/users/connectUser'
import { Button } from '../ui/buttons/Button'
import { TextButton } from '../ui/buttons/TextButton'
import type { ButtonSize, ButtonVariant } from '../ui/theme/buttons'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

export type FollowChange = 'follow' | 'unfollow'

type Props = {
  id: Id
  user?: { readonly following?: boolean }
  currentUserId?: Id | null
  follow?: (id: Id) => void
  /** Called before the state changes. */
  onFollowChange?: (change: FollowChange) => void
  /** For the analytics: the medium that the button stands beside, and its kind. */
  mediaId?: Id
  referral?: 'user' | 'photo' | 'video'
  variant?: ButtonVariant | 'inline-text'
  variantActive?: ButtonVariant
  size?: ButtonSize
  /** Draws an icon instead of the word, or beside it. */
  iconOnly?: boolean
  condensed?: boolean
  iconColor?: string
  iconColorActive?: string
  style?: StyleProp<ViewStyle>
  wrapStyle?: StyleProp<ViewStyle>
}

/** Follows a person, or stops it. */
export function FollowToggler({
  id,
  user,
  currentUserId,
  follow,
  onFollowChange,
  mediaId,
  referral = 'user',
  variant = 'outline',
  variantActive = 'default',
  size = 'small',
  iconOnly = false,
  condensed = false,
  iconColor,
  iconColorActive,
  style,
  wrapStyle,
}: Props) {
  const t = useTranslation()
  // Nobody follows themselves.
  if (!user || !follow || id === currentUserId) return null

  const isFollowing = user.following ?? false
  const name = t(isFollowing ? 'common.followed' : 'common.follow')
  const handlePress = () => {
    trackEvent({
      category: 'follow',
      action: mediaId ?? id,
      label: currentUserId ? 'signedIn' : 'signedOut',
      property: referral,
    })
    onFollowChange?.(isFollowing ? 'unfollow' : 'follow')
    follow(id)
  }

  if (variant === 'inline-text') {
    return (
      <Button aria-pressed={isFollowing} style={style} onPress={handlePress}>
        <Text style={styles.inline}>{name}</Text>
      </Button>
    )
  }
  const sign = iconOnly ? 'plus' : condensed ? 'tick' : undefined
  return (
    <TextButton
      accessibilityLabel={name}
      aria-pressed={isFollowing}
      allowFontScaling={false}
      label={iconOnly || (condensed && isFollowing) ? '' : name}
      icon={sign && isFollowing ? 'minus' : sign}
      iconSize={condensed ? 'small' : 'default'}
      iconColor={isFollowing ? iconColorActive : iconColor}
      variant={isFollowing ? variantActive : variant}
      size={size}
      style={[name.length > 10 && styles.long, iconOnly && styles.sign, style]}
      wrapStyle={wrapStyle}
      onPress={handlePress}
    />
  )
}

export default connectUser(FollowToggler)

const styles = StyleSheet.create({
  inline: { ...font.bodyS, color: colors.neutral800 },
  /** Where the word is long, such as in Russian, it would leave no room for the name beside it. */
  long: { paddingHorizontal: 2 * units.spacing },
  sign: { paddingHorizontal: 0, width: 40 },
})
