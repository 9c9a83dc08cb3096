import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { type Haptic, playHaptic } from '../../platform/haptics'
import { Icon, type IconName } from '../Icon'
import { buttonStyles } from '../theme/buttons'
import { units } from '../theme/units'
import { Button, type ButtonProps } from './Button'

const sizes = units.size.icon
export type IconSize = keyof typeof sizes

/** Fingers miss smaller targets. In browsers the page's style sheet provides this size. */
const TOUCH_SIZE = 44

export type IconButtonProps = ButtonProps & {
  name: IconName
  /** What the button does, for those who don't see the icon. */
  label: string
  /** Points, or a size of the theme. */
  size?: number | IconSize
  color?: string
  iconStyle?: StyleProp<ViewStyle>
  haptic?: Haptic
}

export function IconButton({
  name,
  label,
  size = 'default',
  color,
  style,
  iconStyle,
  haptic,
  onPress,
  ...props
}: IconButtonProps) {
  const points = typeof size === 'number' ? size : sizes[size]
  const handlePress = (event: GestureResponderEvent) => {
    if (haptic) playHaptic(haptic)
    onPress?.(event)
  }
  return (
    <Button
      accessibilityLabel={label}
      hitSlop={Math.max(0, (TOUCH_SIZE - points) / 2)}
      {...props}
      onPress={handlePress}
      style={[styles.button, style, props.disabled && buttonStyles.disabled]}
    >
      <Icon name={name} size={points} color={color} style={iconStyle} />
    </Button>
  )
}

/** In browsers, clipping would also cut off the touch area around the icon. */
const styles = StyleSheet.create({ button: { overflow: 'visible' } })
