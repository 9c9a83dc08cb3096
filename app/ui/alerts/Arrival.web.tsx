import type { ComponentProps } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type * as phone from './Arrival'
import { ABOVE, ENTRANCE, EXIT, SHOWN } from './arrivals'

/** Uses CSS: every page loads this at its start, and the phones' animation package would be too much for that. */
export const Arrival = ({
  isShown,
  isFloating,
  style,
  ...props
}: ComponentProps<typeof phone.Arrival>) => (
  <View
    {...props}
    style={[
      style,
      styles.moving,
      isFloating && (isShown ? styles.below : styles.above),
      !isShown && styles.gone,
    ]}
  />
)

type Motion = ViewStyle & Readonly<Record<`animation${string}` | `transition${string}`, unknown>>

const moving: Motion = {
  animationKeyframes: { from: { opacity: 0 } },
  animationDuration: `${ENTRANCE}ms`,
  transitionProperty: 'opacity, transform',
  transitionDuration: `${ENTRANCE}ms`,
}
const below: Motion = {
  animationKeyframes: { from: { opacity: 0, transform: `translateY(${ABOVE}px)` } },
  transform: [{ translateY: SHOWN }],
}
const gone: Motion = { opacity: 0, transitionDuration: `${EXIT}ms` }

const styles = StyleSheet.create({
  moving,
  below,
  above: { transform: [{ translateY: ABOVE }] },
  gone,
})
