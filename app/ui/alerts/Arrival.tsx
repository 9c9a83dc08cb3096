import { useEffect } from 'react'
import type { ViewProps } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { ABOVE, ENTRANCE, EXIT, SHOWN } from './arrivals'

type Props = ViewProps & {
  isShown: boolean
  /** Slides in from above. Otherwise the banner only fades in. */
  isFloating: boolean
}

/** The entrance and the exit of banners. */
export function Arrival({ isShown, isFloating, style, ...props }: Props) {
  const opacity = useSharedValue(0)
  const offset = useSharedValue(ABOVE)
  useEffect(() => {
    opacity.value = withTiming(isShown ? 1 : 0, { duration: isShown ? ENTRANCE : EXIT })
    offset.value = withSpring(isShown ? SHOWN : ABOVE)
  }, [isShown, opacity, offset])

  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }))
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }))
  return <Animated.View {...props} style={[style, isFloating && slide, fade]} />
}
