import { type ComponentProps, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './Succession'

export function Succession({ name, children }: ComponentProps<typeof phone.Succession>) {
  // The first panel comes in together with the sheet, without an animation of its own.
  const [first] = useState(name)
  return (
    <View aria-live="polite" style={styles.fitting}>
      <View key={name} style={[styles.fitting, name !== first && styles.rising]}>
        {children}
      </View>
    </View>
  )
}

const rising: ViewStyle & Readonly<Record<`animation${string}`, unknown>> = {
  animationKeyframes: { from: { transform: 'translateY(100%)' } },
  animationDuration: '300ms',
  animationTimingFunction: 'ease-out',
}
const styles = StyleSheet.create({ rising, fitting: { flexShrink: 1 } })
