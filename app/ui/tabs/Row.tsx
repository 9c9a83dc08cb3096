import { useEffect, useEffectEvent } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { choosePage } from './choosePage'
import type { RowProps } from './Row.types'
import { tabLayout } from './tabLayout'

const spring = {
  stiffness: 330,
  damping: 37,
  mass: 1,
  overshootClamping: true,
  energyThreshold: 1e-6,
}

/** A row of pages that follows the finger, and moves to `index` when that changes. */
export function Row({ count, index, onChange, onReveal, swipeEnabled, children }: RowProps) {
  const width = useSharedValue(0)
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => width.set(nativeEvent.layout.width)

  /** What shows, counted in pages: 1.5 is the right half of page 1 and the left half of page 2. */
  const position = useSharedValue(index)
  /** The page that the row rests on or moves to. */
  const target = useSharedValue(index)
  /** Where `position` would be without the pan under way. */
  const origin = useSharedValue(index)

  const moveTo = (page: number, velocity = 0) => {
    'worklet'
    const handleEnd = (hasArrived?: boolean) => {
      'worklet'
      if (hasArrived) scheduleOnRN(onChange, page)
    }
    target.set(page)
    position.set(withSpring(page, { ...spring, velocity }, handleEnd))
  }

  const follow = useEffectEvent((page: number) => {
    if (target.get() !== page) moveTo(page)
  })
  useEffect(() => follow(index), [index])

  const pan = Gesture.Pan()
    .withTestId('pager')
    .enabled(swipeEnabled)
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(({ translationX }) => {
      origin.set(position.get() + translationX / width.get())
      if (onReveal) scheduleOnRN(onReveal, target.get() - Math.sign(translationX))
    })
    .onUpdate(({ translationX }) => {
      const next = origin.get() - translationX / width.get()
      position.set(Math.min(Math.max(next, 0), count - 1))
    })
    .onEnd((event, isComplete) => {
      const start = target.get()
      if (!isComplete) return moveTo(start)
      const size = { width: width.get(), last: count - 1 }
      moveTo(choosePage(event, start, size), -event.velocityX / size.width)
    })

  const motion = useAnimatedStyle(() => ({
    transform: [{ translateX: `${(-100 * position.get()) / count}%` }],
  }))

  return (
    <GestureDetector gesture={pan}>
      <View style={styles.window} onLayout={handleLayout}>
        <Animated.View style={[tabLayout.sheet, { width: `${100 * count}%` }, motion]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } })
