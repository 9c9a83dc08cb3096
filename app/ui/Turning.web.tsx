import type { ComponentProps } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './Turning'

export const Turning = ({ isTurning, style, ...props }: ComponentProps<typeof phone.Turning>) => (
  <View style={isTurning && styles.start}>
    <View {...props} style={[style, isTurning && styles.turn]} />
  </View>
)

type Motion = ViewStyle & Readonly<Record<`animation${string}`, unknown>>

const start: Motion = {
  animationKeyframes: {
    '20%': { transform: 'translateY(5px)' },
    '40%': { transform: 'translateY(-5px)' },
    '60%': { transform: 'translateY(5px)' },
    '80%': { transform: 'translateY(-5px)' },
  },
  animationDuration: '250ms',
}
const turn: Motion = {
  animationKeyframes: { to: { transform: 'rotate(360deg)' } },
  animationDuration: '800ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
}

const styles = StyleSheet.create({ start, turn })
