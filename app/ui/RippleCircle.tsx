import type { ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

type Props = { style: ViewStyle }

/** A circle that grows from its centre while it fades to the opacity of its style. */
export const RippleCircle = ({ style }: Props) => (
  <Animated.View pointerEvents="none" style={[style, spread]} />
)

const spread = {
  animationName: { from: { opacity: 0.3, transform: [{ scale: 0 }] } },
  animationDuration: 400,
  animationTimingFunction: 'ease-out',
} as const
