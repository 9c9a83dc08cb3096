import type { Pan } from './pan.types'

export type Point = { x: number; y: number; time: number }

type Pointer = Pick<PointerEvent, 'clientX' | 'clientY' | 'timeStamp'>

export const toPoint = ({ clientX, clientY, timeStamp }: Pointer): Point => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
})

/**
 * The velocity is that of the last tenth of a second: a finger that rests before it is lifted has none. The last event
 * repeats the position of the last move, so a slow device, which gets one move in that time, needs the one before, too.
 */
export function measurePan(begin: Point, trail: readonly Point[], end: Point): Pan {
  const points = [begin, ...trail]
  const first = points.findIndex(({ time }) => end.time - time < 100)
  const recent = first < 0 ? end : (points[first - 1] ?? begin)
  const seconds = Math.max(end.time - recent.time, 1) / 1000
  return {
    translationX: end.x - begin.x,
    translationY: end.y - begin.y,
    velocityX: (end.x - recent.x) / seconds,
    velocityY: (end.y - recent.y) / seconds,
  }
}

/** Whether something between `target` and `end` scrolls sideways by itself. */
export function scrollsSideways(target: EventTarget, end: Element) {
  let element = target instanceof Element ? target : null
  while (element && element !== end) {
    const isWider = element.scrollWidth > element.clientWidth
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return true
    element = element.parentElement
  }
  return false
}
