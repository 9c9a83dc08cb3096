import { clamp } from 'es-toolkit'
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { colors } from '../../core/colors'
import type { WindowSize } from '../../platform/metrics'
import { centered } from '../../ui/theme/centered'
import { rigid } from '../../ui/theme/rigid'

/** Pages are drawn for a phone, and shown smaller or larger in other windows. */
const phone: WindowSize = { width: 390, height: 844 }
const MAX_HEIGHT = 960

/** The size in which a story is laid out, and its scale and place in the window. */
export function fitFrame(window: WindowSize) {
  const isWide = window.width > window.height
  const height = isWide ? phone.height : clamp(window.height, phone.height, MAX_HEIGHT)
  const scale = window.height / height
  const width = isWide ? phone.width : window.width / scale
  return { width, height, scale, left: (window.width - scale * width) / 2 }
}

/** The pages of a story use this instead of `useWindowDimensions`. */
export const useStoryFrame = () => fitFrame(useWindowDimensions())

/** Letterboxes a story: upright, on black. */
export function StoryFrame({ children }: { children: ReactNode }) {
  const { width, height, scale, left } = useStoryFrame()
  // An edge may lie within a pixel, in which a shade doesn't fully cover its picture: that pixel is cut off.
  const marginHorizontal = left < 1 ? 0 : Math.ceil(left) + 1
  return (
    <View style={[styles.ground, { marginHorizontal }]}>
      <View style={{ ...rigid, width, height, transform: [{ scale }] }}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { ...centered, flex: 1, backgroundColor: colors.blacker, overflow: 'hidden' },
})
