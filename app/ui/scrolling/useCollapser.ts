import { useCallback } from 'react'
import type { NativeScrollEvent } from 'react-native'
import {
  cancelAnimation,
  useAnimatedScrollHandler,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { follow, SETTLE_DELAY, SETTLE_DURATION, settle } from './collapse'
import type { SharedNumber } from './sharedNumber'

export type Collapser = {
  clampedScroll: SharedNumber
  /** Goes to the list. On phones it also handles the end of a drag and of its momentum. */
  onScroll(event: { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }): void
  /** Brings the bar back, as for another list that begins at its top. */
  show(): void
}

/** A list that is pulled beyond its ends bounces back, which must not count as scrolling. */
function getOffset({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  'worklet'
  const end = Math.max(contentSize.height - layoutMeasurement.height, 0)
  return Math.min(Math.max(contentOffset.y, 0), end)
}

export function useCollapser(height: number): Collapser {
  const clampedScroll = useSharedValue(0)
  /** Where the list was last; `null` from `show` until the next drag, since the list before may still glide. */
  const offset = useSharedValue<number | null>(0)

  const onScroll = useAnimatedScrollHandler({
    // Several lists may share the bar, each with an offset of its own.
    onBeginDrag: (event) => offset.set(getOffset(event)),
    onScroll: (event) => {
      const last = offset.get()
      if (last === null) return
      const next = getOffset(event)
      clampedScroll.set(follow(clampedScroll.get(), next - last, height))
      offset.set(next)
    },
    onEndDrag: () => {
      const end = settle(clampedScroll.get(), offset.get() ?? 0, height)
      clampedScroll.set(withDelay(SETTLE_DELAY, withTiming(end, { duration: SETTLE_DURATION })))
    },
    onMomentumBegin: () => cancelAnimation(clampedScroll),
    onMomentumEnd: () => {
      const end = settle(clampedScroll.get(), offset.get() ?? 0, height)
      clampedScroll.set(withTiming(end, { duration: SETTLE_DURATION }))
    },
  })
  const show = useCallback(() => {
    offset.set(null)
    clampedScroll.set(withTiming(0, { duration: SETTLE_DURATION }))
  }, [clampedScroll, offset])
  return { clampedScroll, onScroll, show }
}
