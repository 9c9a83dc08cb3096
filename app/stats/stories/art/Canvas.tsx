import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svg } from '../../../ui/vector'

type Props = { viewBox?: string; children: ReactNode }

/** A picture that covers the view around it, whatever its shape. It is drawn in the size of a phone. */
export const Canvas = ({ viewBox = '0 0 390 844', children }: Props) => (
  <View aria-hidden style={styles.canvas}>
    <Svg viewBox={viewBox} width="100%" height="100%" preserveAspectRatio="xMidYMid slice">
      {children}
    </Svg>
  </View>
)

const styles = StyleSheet.create({
  canvas: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
