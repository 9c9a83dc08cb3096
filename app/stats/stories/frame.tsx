import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { colors } from '../../core/colors'
import type { WindowSize } from '../../platform/metrics'
import { centered } from '../../ui/theme/centered'
import { rigid } from '../../ui/theme/rigid'

const phone: WindowSize = { width: 390, height: 844 }

/** How a story stands in a window: it fills an upright one, and stands as a phone in the middle of a wider one. */
export function fitFrame(window: WindowSize) {
  const isFramed = window.width > window.height
  const { width, height } = isFramed ? phone : window
  const scale = isFramed ? window.height / height : 1
  return { width, height, scale, isFramed, left: (window.width - scale * width) / 2 }
}

/** What a story has to draw in. Its pages take this for the window. */
export const useStoryFrame = () => fitFrame(useWindowDimensions())

/** Holds a story upright, on black. */
export function StoryFrame({ children }: { children: ReactNode }) {
  const { width, height, scale, isFramed } = useStoryFrame()
  const framed = { ...rigid, width, height, transform: [{ scale }] }
  return (
    <View style={styles.ground}>
      <View style={isFramed ? framed : styles.whole}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { ...centered, flex: 1, backgroundColor: colors.blacker, overflow: 'hidden' },
  whole: { flex: 1, width: '100%' },
})
