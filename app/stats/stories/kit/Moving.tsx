import { useEffect, useState } from 'react'
import { Animated, Easing, type ViewProps } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import type { Keyframe, Motion } from './motion'

type Props = ViewProps & {
  /** It starts when the view is first shown. Another `key` restarts it. */
  motion: Motion
}

/** Plays a keyframe animation without JavaScript for each frame. With reduced motion, the view stands still. */
export function Moving({ motion, style, ...props }: Props) {
  const [{ keyframes, duration, delay, isEndless, isProgress }] = useState(motion)
  const isStill = useReducedMotion() && !isProgress
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isStill) return
    const easing = Easing.linear
    const pass = Animated.timing(progress, {
      toValue: 1,
      duration,
      delay,
      easing,
      useNativeDriver: true,
    })
    const run = isEndless ? Animated.loop(pass) : pass
    run.start()
    return () => {
      run.stop()
      // When the page shows again, the animation starts from its beginning.
      progress.setValue(0)
    }
  }, [isStill, progress, duration, delay, isEndless])

  const along = (part: keyof Keyframe, usual: number) =>
    progress.interpolate({
      inputRange: keyframes.map((_, step) => step / (keyframes.length - 1)),
      outputRange: keyframes.map((keyframe) => keyframe[part] ?? usual),
    })
  const animated = !isStill && {
    opacity: along('opacity', 1),
    transform: [
      { translateX: along('x', 0) },
      { translateY: along('y', 0) },
      { scale: along('scale', 1) },
    ],
  }
  return <Animated.View {...props} style={[style, animated]} />
}
