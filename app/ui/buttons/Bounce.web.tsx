import type { ComponentProps } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './Bounce'

export const Bounce = ({ style, ...props }: ComponentProps<typeof phone.Bounce>) => (
  <View {...props} style={[style, styles.bounce]} />
)

const bounce: ViewStyle & { animationKeyframes: object; animationDuration: string } = {
  animationDuration: '400ms',
  animationKeyframes: {
    '0%': { transform: 'scale(0)' },
    '55%': { transform: 'scale(1.2)' },
    '75%': { transform: 'scale(0.9)' },
    '90%': { transform: 'scale(1.05)' },
    '100%': { transform: 'scale(1)' },
  },
}
// React Native for browsers supports keyframes only in a `StyleSheet`, not in inline styles.
const styles = StyleSheet.create({ bounce })
