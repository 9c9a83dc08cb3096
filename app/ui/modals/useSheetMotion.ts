import { useCallback, useEffect, useMemo, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets'
import { useWindow } from '../theme/useWindow'
import type { SheetMotion } from './Sheet.types'
import { claimFinger, followFinger, getLeavingTime, getShade, getStops, release } from './stops'

const spring = { duration: 300, dampingRatio: 1, overshootClamping: true }

/** Moves a sheet between its stops on a phone. */
export function useSheetMotion({
  isOpen,
  initialPosition,
  isExpandable,
  swipeToClose,
  scroll,
  onClosed,
}: SheetMotion) {
  const offset = useSharedValue(useWindow().height)
  const isExpanded = useSharedValue(false)
  const isLeaving = useSharedValue(false)
  const wasDragged = useSharedValue(false)
  const touch = useSharedValue({ x: 0, y: 0 })
  const grip = useSharedValue(0)

  const [layer, setLayer] = useState(0)
  const [top, setTop] = useState<number>()
  const isPlaced = layer > 0 && top !== undefined
  const stops = useMemo(
    () =>
      getStops({ y: top ?? layer, height: layer }, { initialPosition, isExpandable, swipeToClose }),
    [top, layer, initialPosition, isExpandable, swipeToClose],
  )
  const { rest, hidden } = stops

  const close = useCallback(
    (velocity = 0) => {
      'worklet'
      isLeaving.value = true
      const duration = getLeavingTime(offset.value, velocity, stops)
      offset.value = withTiming(
        stops.hidden,
        { duration, easing: Easing.out(Easing.quad) },
        (isGone) => {
          if (isGone) scheduleOnRN(onClosed)
        },
      )
    },
    [offset, isLeaving, stops, onClosed],
  )

  useEffect(() => {
    isLeaving.value = !isOpen
  }, [isOpen, isLeaving])

  // Also when the layer is resized: a sheet that closes must not come back when the keyboard closes with it.
  useEffect(() => {
    if (!isPlaced) return isOpen ? undefined : onClosed()
    // Values that are set here change later, on the other thread. Only there does `isLeaving` tell what holds now.
    scheduleOnUI(() => {
      // The sheet starts just below the edge of the window.
      offset.value = Math.min(offset.value, hidden)
      if (isLeaving.value) close()
      else offset.value = withSpring(isExpanded.value ? 0 : rest, spring)
    })
  }, [isOpen, isPlaced, hidden, rest, close, onClosed, offset, isExpanded, isLeaving])

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .enabled(isOpen)
        .manualActivation(true)
        .onTouchesDown(({ allTouches: [finger] }) => {
          wasDragged.value = false
          if (finger) touch.value = { x: finger.absoluteX, y: finger.absoluteY }
        })
        .onTouchesMove(({ allTouches: [finger] }, gesture) => {
          if (!finger || wasDragged.value) return
          const move = { x: finger.absoluteX - touch.value.x, y: finger.absoluteY - touch.value.y }
          const claim = claimFinger(
            move,
            { offset: offset.value, scrolled: scroll?.offset.get() },
            stops,
          )
          if (claim === 'sheet') gesture.activate()
          if (claim === 'content') gesture.fail()
        })
        .onStart(({ translationY }) => {
          wasDragged.value = true
          grip.value = offset.value - translationY
        })
        .onUpdate(({ translationY }) => {
          const place = grip.value + translationY
          if (scroll && (place < 0 || scroll.offset.get() > 0))
            scheduleOnRN(scroll.scrollTo, { y: Math.max(0, -place), animated: false })
          offset.value = followFinger(place, stops)
        })
        .onEnd(({ translationY, velocityY }) => {
          const { stop, beyond } = release(grip.value + translationY, velocityY, stops)
          if (scroll && scroll.offset.get() > 0 && beyond > 0)
            scheduleOnRN(scroll.scrollTo, { y: beyond, animated: true })

          isExpanded.value = stop === 'top'
          isLeaving.value = stop === 'hidden'
          if (isLeaving.value) close(velocityY)
          else offset.value = withSpring(stops[stop], { ...spring, velocity: velocityY })
        }),
    [isOpen, scroll, stops, close, offset, isExpanded, isLeaving, wasDragged, touch, grip],
  )

  return {
    pan,
    close,
    measureLayer: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setLayer(layout.height),
    measureSheet: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setTop(layout.y),
    sheetStyle: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })),
    backdropStyle: useAnimatedStyle(() => ({ opacity: getShade(offset.value, stops) })),
  }
}
