import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './Pulse'

export const Pulse: typeof phone.Pulse = ({ style, ...props }) => (
  <View {...props} style={[style, styles.pulse]} />
)

const pulse: ViewStyle & Readonly<Record<`animation${string}`, unknown>> = {
  animationKeyframes: { from: { opacity: 1 }, to: { opacity: 0.7 } },
  animationDuration: '500ms',
  animationIterationCount: 'infinite',
}
const styles = StyleSheet.create({ pulse })
