import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './FlipIn'

export const FlipIn: typeof phone.FlipIn = ({ style, ...props }) => (
  <View {...props} style={[style, styles.flip]} />
)

const turnedBy = (angle: number) => `perspective(400px) rotateX(${angle}deg)`

const flip: ViewStyle & Readonly<Record<`animation${string}`, unknown>> = {
  animationKeyframes: {
    '0%': { opacity: 0, transform: turnedBy(90) },
    '40%': { transform: turnedBy(-20) },
    '60%': { opacity: 1, transform: turnedBy(10) },
    '80%': { transform: turnedBy(-5) },
    '100%': { opacity: 1, transform: turnedBy(0) },
  },
  animationDuration: '500ms',
  animationTimingFunction: 'ease-in',
}
const styles = StyleSheet.create({ flip })
