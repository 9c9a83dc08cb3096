/*
 * Shows a heart whose state belongs to the parent: a press reports through `onPress`, and the
 * heart fills once `liked` comes back true. Only the burst is local state.
 */
import { useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { playHaptic } from '../../platform/haptics'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { Burst } from './Burst'
import { iconColor, iconSize, likedColor } from './mediaStyles'

type Props = {
  liked: boolean
  /** Doesn't mark a medium that is liked, because the place around the heart shows that. */
  isPlain?: boolean
  onPress: () => void
  color?: string
  size?: number
  style?: StyleProp<ViewStyle>
}

export function LikeButton({
  liked,
  isPlain = false,
  onPress,
  color = iconColor,
  size = iconSize,
  style,
}: Props) {
  const t = useTranslation()
  // Set by a press alone, so a medium that is already liked when it mounts doesn't burst.
  const [bursts, setBursts] = useState(false)
  const isFilled = liked && !isPlain
  const handlePress = () => {
    playHaptic(isFilled ? 'selection' : 'impactHeavy')
    // `liked` is still the value from before the press here. Liking arms the burst, which waits
    // for `isFilled`; unliking disarms it.
    setBursts(!liked)
    onPress()
  }
  // When the burst ends, `onEnd` resets the flag and so unmounts it.
  return (
    <Button
      accessibilityLabel={t('media.like')}
      aria-pressed={liked}
      hitSlop={8}
      onPress={handlePress}
      style={[styles.button, style]}
    >
      {bursts && isFilled && (
        <Burst scale={3} duration={500} onEnd={() => setBursts(false)}>
          <Icon name="heartFilled" color={likedColor} />
        </Burst>
      )}
      <Icon
        name={isFilled ? 'heartFilled' : 'heart'}
        size={size}
        color={isFilled ? likedColor : color}
      />
    </Button>
  )
}

/** The animation of a new like extends beyond the button. */
const styles = StyleSheet.create({ button: { overflow: 'visible' } })
