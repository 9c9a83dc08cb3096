import type { ViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

/** Fades a little again and again, as a sign of something that happens right now. */
export const Pulse = ({ style, ...props }: ViewProps) => (
  <Animated.View {...props} style={[style, pulse]} />
)

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.7 } },
  animationDuration: 500,
  animationIterationCount: 'infinite',
} as const
