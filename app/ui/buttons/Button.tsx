import type { Ref } from 'react'
import { Platform, TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native'
import { buttonStyles } from '../theme/buttons'
import { pressKeys } from './pressKeys'

export type ButtonProps = TouchableOpacityProps & { ref?: Ref<View>; 'aria-pressed'?: boolean }

/** The base of every button. It fades while it is pressed. */
export const Button = ({ style, ...props }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.5}
    // By default, React Native for browsers delays the feedback, in case the finger begins to scroll.
    delayPressIn={0}
    // Phones don't know `aria-pressed`, so they announce a pressed toggle as selected.
    aria-selected={Platform.OS === 'web' ? undefined : props['aria-pressed']}
    {...pressKeys}
    {...props}
    style={[buttonStyles.base, style]}
  />
)
