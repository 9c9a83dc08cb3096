import { useEffect, useState } from 'react'
import { follow, SETTLE_DELAY, SETTLE_DURATION, settle } from './collapse'
import { makeMoving } from './moving.web'
import type * as phone from './useCollapser'
import { watchRest } from './watchRest'

export const useCollapser: typeof phone.useCollapser = (height) => {
  const [collapser] = useState(() => createCollapser(height))
  useEffect(() => collapser.stop, [collapser])
  return collapser
}

function createCollapser(height: number) {
  const clampedScroll = makeMoving(0)
  /** Unknown while nothing scrolls: several lists may take turns. */
  let offset: number | undefined
  const rest = watchRest(glide, SETTLE_DELAY)
  let frame = 0

  function stop() {
    rest.stop()
    cancelAnimationFrame(frame)
  }

  function glide() {
    const start = clampedScroll.get()
    const end = settle(start, offset ?? 0, height)
    offset = undefined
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
    /** A browser doesn't tell when a finger leaves: the end of scrolling is when no more events come. */
    onScroll({ nativeEvent }: Parameters<phone.Collapser['onScroll']>[0]) {
      const next = Math.max(nativeEvent.contentOffset.y, 0)
      if (offset === undefined) cancelAnimationFrame(frame)
      clampedScroll.set(follow(clampedScroll.get(), next - (offset ?? next), height))
      offset = next
      rest.stir()
    },
  }
}
