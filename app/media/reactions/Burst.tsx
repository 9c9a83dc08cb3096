import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'

const DURATION = 800

/** Lets a sign fly towards who pressed it, once. */
export function Burst({ onEnd, children }: { onEnd: () => void; children: ReactNode }) {
  const [progress] = useState(() => new Animated.Value(0))
  const handleEnd = useEffectEvent(({ finished }: { finished: boolean }) => {
    if (finished) onEnd()
  })
  useEffect(() => {
    const flight = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.elastic(0.75),
      useNativeDriver: true,
    })
    flight.start((result) => handleEnd(result))
    return () => flight.stop()
  }, [progress])

  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 5] })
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
