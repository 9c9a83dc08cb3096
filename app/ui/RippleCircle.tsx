import type { ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

type Props = { style: ViewStyle }

/** Grows from its middle, from an opacity of its own to that of its style. */
export const RippleCircle = ({ style }: Props) => (
  <Animated.View pointerEvents="none" style={[style, spread]} />
)

const spread = {
  animationName: { from: { opacity: 0.3, transform: [{ scale: 0 }] } },
  animationDuration: 400,
  animationTimingFunction: 'ease-out',
} as const
