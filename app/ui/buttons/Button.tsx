import type { Ref } from 'react'
import { Platform, TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native'
import { buttonStyles } from '../theme/buttons'
import { pressKeys } from './pressKeys'

export type ButtonProps = TouchableOpacityProps & { ref?: Ref<View>; 'aria-pressed'?: boolean }

/** What every button stands on. It answers a touch by fading. */
export const Button = ({ style, ...props }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.5}
    // Browsers would wait a moment, in case the finger begins to scroll.
    delayPressIn={0}
    // Phones have no word for what stays pressed.
    aria-selected={Platform.OS === 'web' ? undefined : props['aria-pressed']}
    {...pressKeys}
    {...props}
    style={[buttonStyles.base, style]}
  />
)
