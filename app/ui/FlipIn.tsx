import type { ViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

/** Enters by turning over towards the viewer, with a little swing. */
export const FlipIn = ({ style, ...props }: ViewProps) => (
  <Animated.View {...props} style={[style, flip]} />
)

const turnedBy = (angle: number) => [{ perspective: 400 }, { rotateX: `${angle}deg` }]

const flip = {
  animationName: {
    from: { opacity: 0, transform: turnedBy(90) },
    '40%': { transform: turnedBy(-20) },
    '60%': { opacity: 1, transform: turnedBy(10) },
    '80%': { transform: turnedBy(-5) },
    to: { opacity: 1, transform: turnedBy(0) },
  },
  animationDuration: 500,
  animationTimingFunction: 'ease-in',
} as const
