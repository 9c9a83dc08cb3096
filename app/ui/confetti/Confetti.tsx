import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, Dimensions, Easing, View } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { type ConfettiProps, FALL, makePieces, styles } from './pieces'

/** Confetti that falls over its parent once, on the native driver. With reduced motion, nothing falls. */
export function Confetti({ onEnd, style }: ConfettiProps) {
  const isStill = useReducedMotion()
  const [progress] = useState(() => new Animated.Value(0))
  const [pieces] = useState(() => makePieces({ ...Dimensions.get('window'), ...style }))
  const handleEnd = useEffectEvent(() => onEnd?.())
  useEffect(() => {
    if (isStill) return handleEnd()
    const easing = Easing.out(Easing.quad)
    const fall = Animated.timing(progress, {
      toValue: 1,
      duration: FALL,
      easing,
      useNativeDriver: true,
    })
    fall.start(() => handleEnd())
    return () => fall.stop()
  }, [progress, isStill])

  const along = (outputRange: readonly [number, number]) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [...outputRange] })
  const turning = ([from, to]: readonly [number, number]) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [`${from}deg`, `${to}deg`] })

  if (isStill) return null
  return (
    <View
      accessibilityElementsHidden
      importantForAccessibility="no"
      style={[styles.overlay, style]}
    >
      {pieces.map(({ index, look, x, y, turn, tilt }) => {
        const transform = [
          { translateX: along(x) },
          { translateY: along(y) },
          { rotate: turning(turn) },
          { rotateX: turning(tilt) },
        ]
        return <Animated.View key={index} style={[styles.piece, look, { transform }]} />
      })}
    </View>
  )
}
