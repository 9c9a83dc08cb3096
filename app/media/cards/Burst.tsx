import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'

type Props = {
  /** How large it gets. */
  scale: number
  /** Milliseconds. */
  duration: number
  /** Called when the animation has ended, or when it was unmounted before that. */
  onEnd: () => void
  children: ReactNode
}

/** An icon that grows towards the viewer and fades out, once. */
export function Burst({ scale: end, duration, onEnd, children }: Props) {
  const [progress] = useState(() => new Animated.Value(0))
  const handleEnd = useEffectEvent(onEnd)
  useEffect(() => {
    const easing = Easing.elastic(0.75)
    const flight = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing,
      useNativeDriver: true,
    })
    flight.start(() => handleEnd())
    return () => flight.stop()
  }, [progress, duration])

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [1, end] })
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] })
  return (
    <Animated.View pointerEvents="none" style={[styles.sign, { opacity, transform: [{ scale }] }]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  sign: { position: 'absolute', left: '25%', top: '25%', zIndex: 1 },
})
