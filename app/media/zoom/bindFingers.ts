import type { ZoomView } from './ZoomView'
import { atRest, type Point, scaleAt } from './zoom'

/** Two taps within this time and distance are one double tap. */
const DOUBLE_TAP = { time: 300, distance: 30 }
/** A finger that moves less only taps. */
const TAP_SIZE = 5
/** For how long a photo would glide on when it is let go. */
const GLIDE = 120
/** How small a pinched photo can get before it is let go. */
const MIN_SCALE = 0.8

/** Two fingers zoom a photo, one moves it, and two taps, or one click, zoom in and out. */
export function bindFingers(frame: HTMLElement, view: ZoomView, signal: AbortSignal) {
  const fingers = new Map<number, Point>()
  /** The zoom and the fingers when the number of fingers changed last. */
  let start = { zoom: view.zoom, ...measure() }
  /** Where the photo was going when the first finger came. */
  let goal = view.zoom
  /** The zoom a moment ago, which tells how fast the photo moves. */
  let before = { time: 0, zoom: view.zoom }
  let lastTap = { time: 0, x: 0, y: 0 }
  let hasMoved = false

  function measure() {
    const [a = atRest, b = a] = fingers.values()
    return {
      middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 },
      spread: Math.hypot(a.x - b.x, a.y - b.y),
    }
  }

  function handleDown(event: PointerEvent) {
    if (event.button !== 0) return
    if (fingers.size === 0) {
      hasMoved = false
      goal = view.zoom
    }
    fingers.set(event.pointerId, view.toPoint(event))
    view.stop()
    start = { zoom: view.zoom, ...measure() }
  }

  function handleMove(event: PointerEvent) {
    if (!fingers.has(event.pointerId)) return
    fingers.set(event.pointerId, view.toPoint(event))
    const { middle, spread } = measure()
    const x = middle.x - start.middle.x
    const y = middle.y - start.middle.y
    if (Math.hypot(x, y) > TAP_SIZE || fingers.size > 1) hasMoved = true
    // While the photo isn't zoomed, one finger scrolls the page.
    if (!hasMoved || (fingers.size === 1 && !view.isZoomed)) return

    frame.setPointerCapture(event.pointerId)
    if (event.timeStamp - before.time > 50) before = { time: event.timeStamp, zoom: view.zoom }
    const growth = start.spread ? spread / start.spread : 1
    const scale = Math.max(MIN_SCALE, start.zoom.scale * growth)
    const scaled = scaleAt(start.zoom, scale, start.middle)
    view.show({ scale, x: scaled.x + x, y: scaled.y + y })
  }

  function handleUp(event: PointerEvent) {
    if (!fingers.delete(event.pointerId)) return
    start = { zoom: view.zoom, ...measure() }
    if (fingers.size > 0) return
    if (hasMoved) release(event.timeStamp)
    else if (event.type === 'pointerup') tap(event)
  }

  function release(now: number) {
    const { zoom } = view
    if (zoom === atRest) return
    const time = now - before.time
    const isThrown = time < 100 && before.zoom.scale === zoom.scale
    const glide = isThrown ? GLIDE / Math.max(time, 16) : 0
    view.settle({
      scale: zoom.scale,
      x: zoom.x + (zoom.x - before.zoom.x) * glide,
      y: zoom.y + (zoom.y - before.zoom.y) * glide,
    })
  }

  /** A single tap of a finger may be meant for the page, so only a double tap zooms. One click of a mouse is enough. */
  function tap(event: PointerEvent) {
    const { clientX: x, clientY: y, timeStamp: time } = event
    const isSecond =
      time - lastTap.time < DOUBLE_TAP.time &&
      Math.hypot(x - lastTap.x, y - lastTap.y) < DOUBLE_TAP.distance
    lastTap = { time: isSecond ? 0 : time, x, y }
    if (isSecond !== (event.pointerType === 'mouse')) view.toggle(view.toPoint(event))
    else if (view.isZoomed) view.settle(goal)
  }

  frame.addEventListener('pointerdown', handleDown, { signal })
  frame.addEventListener('pointermove', handleMove, { signal })
  frame.addEventListener('pointerup', handleUp, { signal })
  frame.addEventListener('pointercancel', handleUp, { signal })
}
