import type { ComponentProps } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './RippleCircle'

/** Uses CSS, so that the first screen doesn't load the phones' animation package. */
export const RippleCircle = ({ style }: ComponentProps<typeof phone.RippleCircle>) => (
  <View pointerEvents="none" style={[style, styles.spread]} />
)

const spread: ViewStyle & Readonly<Record<`animation${string}`, unknown>> = {
  animationKeyframes: { from: { opacity: 0.3, transform: 'scale(0)' } },
  animationDuration: '400ms',
  animationTimingFunction: 'ease-out',
}
const styles = StyleSheet.create({ spread })
