import { measurePan, type Point, toPoint } from '../sliding/pan.web'
import type { Slide } from '../sliding/slide.web'
import type { SheetMotion } from './Sheet.types'
import { claimFinger, followFinger, release, type Stop, type Stops } from './stops'

type Owner = {
  slide: Slide
  findStops: () => Stops
  getOptions: () => SheetMotion
  onRelease: (stop: Stop, velocity: number) => void
  /** Removes all listeners when it is aborted. */
  signal: AbortSignal
}

type Drag = {
  /** The finger or mouse that began the drag. Others are ignored. */
  pointerId: number
  begin: Point
  trail: Point[]
  /** The distance from the finger to the offset of the sheet, once the sheet follows the finger. */
  grip?: number
}

/** Lets a finger or a mouse move a sheet in a browser. */
export function dragSheet(sheet: HTMLElement, owner: Owner) {
  const { slide, findStops, getOptions, onRelease, signal } = owner
  let drag: Drag | undefined
  /** Whether the last touch has moved the sheet. */
  let wasDragged = false

  function handleDown(event: PointerEvent) {
    if (!event.isPrimary || event.button !== 0) return
    wasDragged = false
    // Another sheet may lie within this one.
    const dialog = event.target instanceof Element ? event.target.closest('[role=dialog]') : null
    if (!dialog?.contains(sheet)) return
    drag = { pointerId: event.pointerId, begin: toPoint(event), trail: [] }
  }

  function handleMove(event: PointerEvent) {
    const { isOpen, scroll } = getOptions()
    if (!isOpen) drag = undefined
    if (drag?.pointerId !== event.pointerId) return
    const point = toPoint(event)
    const scrolled = scroll?.offset.get()
    if (drag.grip === undefined) {
      const move = { x: point.x - drag.begin.x, y: point.y - drag.begin.y }
      const offset = slide.getPosition()
      const claim = claimFinger(move, { offset, scrolled }, findStops())
      if (claim === 'content') drag = undefined
      if (!drag || claim === 'undecided') return
      drag.grip = offset - point.y
      wasDragged = true
    }
    drag.trail.push(point)
    const place = drag.grip + point.y
    if (place < 0 || scrolled) scroll?.scrollTo({ y: Math.max(0, -place), animated: false })
    slide.show(followFinger(place, findStops()))
  }

  function handleEnd(event: PointerEvent) {
    if (drag?.pointerId !== event.pointerId) return
    const { begin, trail, grip } = drag
    drag = undefined
    const { isOpen, scroll } = getOptions()
    const last = trail.at(-1)
    if (!isOpen || grip === undefined || !last) return

    // When the browser takes over a touch, the last event has no valid position.
    const isLost = event.type === 'pointercancel'
    const velocity = isLost ? 0 : measurePan(begin, trail, toPoint(event)).velocityY
    const { stop, beyond } = release(grip + last.y, velocity, findStops())
    if (beyond && scroll?.offset.get()) scroll.scrollTo({ y: beyond, animated: true })
    onRelease(stop, velocity)
  }

  /** Otherwise the browser scrolls what is under the finger, and takes the touch from the sheet. */
  function holdContent(event: TouchEvent) {
    if (wasDragged && event.cancelable) event.preventDefault()
  }

  /** A drag that ends on a button must not press it. Clicks by the keyboard have a `detail` of 0. */
  function holdClick(event: MouseEvent) {
    if (wasDragged && event.detail) event.stopPropagation()
  }

  // A mouse leaves the sheet sooner than the sheet follows, so the whole window listens.
  const first = { signal, capture: true }
  sheet.addEventListener('pointerdown', handleDown, first)
  window.addEventListener('pointermove', handleMove, first)
  window.addEventListener('pointerup', handleEnd, first)
  window.addEventListener('pointercancel', handleEnd, first)
  sheet.addEventListener('touchmove', holdContent, { ...first, passive: false })
  sheet.addEventListener('click', holdClick, first)
}
