import type { ViewProps } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { SharedNumber } from './sharedNumber'

type Props = ViewProps & {
  translateY?: SharedNumber
  opacity?: SharedNumber
  /** For what moves and never hides: in a browser, anything else comes back while the keyboard is in it. */
  isSteady?: boolean
}

/** Moves and fades with numbers, in step with the display. Faded out, it lets touches through. */
export function MovingView({ translateY, opacity, isSteady: _, style, ...props }: Props) {
  const motion = useAnimatedStyle(() => {
    const strength = opacity?.get() ?? 1
    return {
      transform: [{ translateY: translateY?.get() ?? 0 }],
      opacity: strength,
      pointerEvents: strength === 0 ? 'none' : 'auto',
    }
  })
  return <Animated.View {...props} style={[style, motion]} />
}
