import { useEffect, useState } from 'react'
import { follow, SETTLE_DELAY, SETTLE_DURATION, settle } from './collapse'
import { makeSharedNumber } from './sharedNumber.web'
import type * as phone from './useCollapser'
import { watchRest } from './watchRest'

export const useCollapser: typeof phone.useCollapser = (height) => {
  const [collapser] = useState(() => createCollapser(height))
  useEffect(() => collapser.stop, [collapser])
  return collapser
}

function createCollapser(height: number) {
  const clampedScroll = makeSharedNumber(0)
  /** Several lists may share the bar: the offset at which each of them came to rest. */
  const offsets = new WeakMap<EventTarget, number>()
  let list: EventTarget | null | undefined
  let offset = 0
  let isResting = true
  const rest = watchRest(() => {
    hold()
    glide(settle(clampedScroll.get(), offset, height))
  }, SETTLE_DELAY)
  let frame = 0

  function stop() {
    rest.stop()
    cancelAnimationFrame(frame)
  }

  function wake() {
    isResting = false
    cancelAnimationFrame(frame)
    // A report doesn't name its list, but the browser's current event does. A late report has no such event.
    list = window.event?.target ?? list
    if (list) offset = offsets.get(list) ?? 0
  }

  function hold() {
    isResting = true
    if (list) offsets.set(list, offset)
  }

  function glide(end: number) {
    const start = clampedScroll.get()
    const begin = performance.now()
    const step = (now: number) => {
      const share = Math.min(Math.max((now - begin) / SETTLE_DURATION, 0), 1)
      clampedScroll.set(start + (end - start) * (1 - (1 - share) ** 3))
      if (share < 1) frame = requestAnimationFrame(step)
    }
    frame = requestAnimationFrame(step)
  }

  return {
    clampedScroll,
    stop,
    show() {
      stop()
      hold()
      glide(0)
    },
    /** A browser doesn't report the end of a drag, so scrolling ends when no more events come. */
    onScroll({ nativeEvent }: Parameters<phone.Collapser['onScroll']>[0]) {
      const next = Math.max(nativeEvent.contentOffset.y, 0)
      if (isResting) wake()
      clampedScroll.set(follow(clampedScroll.get(), next - offset, height))
      offset = next
      rest.stir()
    },
  }
}
