import type { ViewProps } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import type { SharedNumber } from './sharedNumber'

type Props = ViewProps & {
  translateY?: SharedNumber
  opacity?: SharedNumber
  /** For a view that moves but never hides. In a browser, others return while the keyboard focus is in them. */
  isSteady?: boolean
}

/** Moves and fades with shared numbers, without a render. A fully transparent view lets touches through. */
export function MovingView({ translateY, opacity, isSteady: _, style, ...props }: Props) {
  const { pointerEvents = 'auto' } = props
  const motion = useAnimatedStyle(() => {
    const strength = opacity?.get() ?? 1
    return {
      transform: [{ translateY: translateY?.get() ?? 0 }],
      opacity: strength,
      pointerEvents: strength === 0 ? 'none' : pointerEvents,
    }
  })
  return <Animated.View {...props} style={[style, motion]} />
}
