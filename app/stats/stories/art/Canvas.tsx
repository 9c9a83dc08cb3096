import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svg } from '../../../ui/vector'
import { useStoryFrame } from '../frame'

/** Pictures are drawn in the size of a phone, around this point. */
export const middle = { x: 195, y: 422 }

type Props = { viewBox?: string; children: ReactNode }

/** A picture that covers the view around it, whatever its shape. */
export const Canvas = ({ viewBox = '0 0 390 844', children }: Props) => (
  <View aria-hidden style={styles.canvas}>
    <Svg viewBox={viewBox} width="100%" height="100%" preserveAspectRatio="xMidYMid slice">
      {children}
    </Svg>
  </View>
)

/** A canvas whose content isn't scaled to cover the page, and so keeps its size like the texts in front of it. */
export function FixedCanvas({ children }: { children: ReactNode }) {
  const { width, height } = useStoryFrame()
  const viewBox = `${middle.x - width / 2} ${middle.y - height / 2} ${width} ${height}`
  return <Canvas viewBox={viewBox}>{children}</Canvas>
}

const styles = StyleSheet.create({
  canvas: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
