import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { LayoutAnimationConfig, SlideInDown, SlideOutDown } from 'react-native-reanimated'

type Props = { name: string; children: ReactNode }

/** Shows one panel after the other: the last one slides down, and the next one slides up. */
export const Succession = ({ name, children }: Props) => (
  <LayoutAnimationConfig skipEntering>
    <Animated.View
      key={name}
      aria-live="polite"
      entering={SlideInDown.delay(100)}
      exiting={SlideOutDown}
      style={styles.fitting}
    >
      {children}
    </Animated.View>
  </LayoutAnimationConfig>
)

const styles = StyleSheet.create({ fitting: { flexShrink: 1 } })
