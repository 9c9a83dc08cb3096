import type { ViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

type Props = ViewProps & { isTurning: boolean }

/** Shakes briefly and then spins, as long as `isTurning` is true. */
export const Turning = ({ isTurning, style, ...props }: Props) => (
  <Animated.View style={isTurning && start}>
    <Animated.View {...props} style={[style, isTurning && turn]} />
  </Animated.View>
)

const start = {
  animationName: {
    '20%': { transform: [{ translateY: 5 }] },
    '40%': { transform: [{ translateY: -5 }] },
    '60%': { transform: [{ translateY: 5 }] },
    '80%': { transform: [{ translateY: -5 }] },
  },
  animationDuration: 250,
} as const
const turn = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 800,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const
