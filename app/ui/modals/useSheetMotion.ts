import { useCallback, useEffect, useMemo, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useWindow } from '../theme/useWindow'

/** The content of a sheet that scrolls: the same finger first moves the sheet up, then the content. */
export type SheetScroll = {
  offset: SharedValue<number>
  scrollTo: (place: { y?: number; animated?: boolean }) => void
}

export type SheetMotion = {
  /** Where the top of an expandable sheet rests first, in points from the top. */
  initialPosition?: number
  /** Whether the sheet can be drawn up to full height. */
  isExpandable?: boolean
  swipeToClose?: boolean
  scroll?: SheetScroll
}

type Options = SheetMotion & { isOpen: boolean; onClosed: () => void }

/** What of an expandable sheet shows first, unless its owner says so. */
const SHARE_SHOWN = 0.6
/** An open sheet never stands lower, however small the window has become. */
const LEAST_SHOWN = 160
/** How long a released sheet would glide on, in seconds: where to decides the stop that it goes to. */
const GLIDE = 0.25
/** How far a finger moves until the sheet takes it: sooner than a list would, or later. */
const BEFORE_LISTS = 5
const AFTER_LISTS = 16

/** In milliseconds. */
const LEAVING = 250

const spring = { duration: 300, dampingRatio: 1, overshootClamping: true }

/**
 * Moves a sheet between its stops: all the way up, where it rests first, and out of sight. `offset` is how far it
 * stands below the first of them.
 */
export function useSheetMotion({
  isOpen,
  initialPosition,
  isExpandable = false,
  swipeToClose = true,
  scroll,
  onClosed,
}: Options) {
  const offset = useSharedValue(useWindow().height)
  const isExpanded = useSharedValue(false)
  const isLeaving = useSharedValue(false)
  const wasDragged = useSharedValue(false)
  const touch = useSharedValue({ x: 0, y: 0 })
  const grip = useSharedValue(0)

  const [layer, setLayer] = useState(0)
  const [top, setTop] = useState<number>()
  const isPlaced = layer > 0 && top !== undefined
  const hidden = isPlaced ? layer - top : 0
  const wanted = (initialPosition ?? layer * (1 - SHARE_SHOWN)) - (top ?? 0)
  const rest = isExpandable ? Math.max(0, Math.min(wanted, hidden - LEAST_SHOWN)) : 0

  const close = useCallback(
    (velocity = 0) => {
      'worklet'
      isLeaving.value = true
      // A flick takes it along.
      const duration = Math.min(LEAVING, (1000 * (hidden - offset.value)) / Math.max(1, velocity))
      offset.value = withTiming(hidden, { duration, easing: Easing.out(Easing.quad) }, (isGone) => {
        if (isGone) scheduleOnRN(onClosed)
      })
    },
    [offset, isLeaving, hidden, onClosed],
  )

  useEffect(() => {
    isLeaving.value = !isOpen
  }, [isOpen, isLeaving])

  // Also when the room changes: a keyboard that goes must not bring back the sheet that goes with it.
  useEffect(() => {
    if (!isPlaced) return isOpen ? undefined : onClosed()
    // It comes from just below the edge.
    offset.value = Math.min(offset.value, hidden)
    if (isLeaving.value) close()
    else offset.value = withSpring(isExpanded.value ? 0 : rest, spring)
  }, [isOpen, isPlaced, hidden, rest, close, onClosed, offset, isExpanded, isLeaving])

  const pan = useMemo(() => {
    const takes = (x: number, y: number) => {
      'worklet'
      if (Math.abs(x) > Math.abs(y)) return false
      if (y < 0) return isExpandable && offset.value > 1
      return (swipeToClose || isExpandable) && (scroll?.offset.value ?? 0) <= 0
    }
    return Gesture.Pan()
      .enabled(isOpen)
      .manualActivation(true)
      .onTouchesDown(({ allTouches: [finger] }) => {
        wasDragged.value = false
        if (finger) touch.value = { x: finger.absoluteX, y: finger.absoluteY }
      })
      .onTouchesMove(({ allTouches: [finger] }, gesture) => {
        if (!finger || wasDragged.value) return
        const x = finger.absoluteX - touch.value.x
        const y = finger.absoluteY - touch.value.y
        if (Math.max(Math.abs(x), Math.abs(y)) < (scroll ? BEFORE_LISTS : AFTER_LISTS)) return
        if (takes(x, y)) gesture.activate()
        else gesture.fail()
      })
      .onStart(({ translationY }) => {
        wasDragged.value = true
        grip.value = offset.value - translationY
      })
      .onUpdate(({ translationY }) => {
        const place = grip.value + translationY
        if (scroll && (place < 0 || scroll.offset.value > 0))
          scheduleOnRN(scroll.scrollTo, { y: Math.max(0, -place), animated: false })
        offset.value = Math.max(0, Math.min(place, swipeToClose ? hidden : rest))
      })
      .onEnd(({ translationY, velocityY }) => {
        const goal = grip.value + translationY + velocityY * GLIDE
        if (scroll && scroll.offset.value > 0 && goal < 0)
          scheduleOnRN(scroll.scrollTo, { y: -goal, animated: true })

        isExpanded.value = isExpandable && goal < rest / 2
        const stop = isExpanded.value ? 0 : rest
        isLeaving.value = swipeToClose && goal > rest + (hidden - rest) / 3
        if (isLeaving.value) close(velocityY)
        else offset.value = withSpring(stop, { ...spring, velocity: velocityY })
      })
  }, [
    isOpen,
    isExpandable,
    swipeToClose,
    scroll,
    hidden,
    rest,
    close,
    offset,
    isExpanded,
    isLeaving,
    wasDragged,
    touch,
    grip,
  ])

  const expand = useCallback(() => {
    if (!isExpandable || isExpanded.value || isLeaving.value) return
    isExpanded.value = true
    offset.value = withSpring(0, spring)
  }, [isExpandable, isExpanded, isLeaving, offset])

  return {
    pan,
    wasDragged,
    close,
    expand,
    measureLayer: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setLayer(layout.height),
    measureSheet: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setTop(layout.y),
    sheetStyle: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })),
    backdropStyle: useAnimatedStyle(() => ({
      opacity: interpolate(offset.value, [rest, Math.max(hidden, rest + 1)], [1, 0], 'clamp'),
    })),
  }
}
