import { useEffect, useEffectEvent, useRef } from 'react'
import { View, type ViewStyle } from 'react-native'
import type * as phone from './DragHandle'
import { measurePan, type Point, toPoint } from './pan.web'

type Drag = {
  /** The finger that began it. Others don't count. */
  pointerId: number
  begin: Point
  trail: Point[]
  hasBegun: boolean
}

/** How far a finger moves before its touch counts as a drag, and no longer as a press. */
const SLOP = 10

export const DragHandle: typeof phone.DragHandle = ({
  onBegin,
  onMove,
  onEnd,
  onWheel,
  style,
  ...props
}) => {
  const view = useRef<View>(null)
  const handlers = { onBegin, onMove, onEnd, onWheel }
  const tell = useEffectEvent((event: keyof typeof handlers, value = 0) => handlers[event]?.(value))

  useEffect(() => {
    const element: unknown = view.current
    if (!(element instanceof HTMLElement)) return
    let drag: Drag | undefined
    let wasDragged = false

    const handleDown = (event: PointerEvent) => {
      if (!event.isPrimary) return
      wasDragged = false
      // A mouse selects text when it is dragged, and has a wheel for scrolling.
      if (event.pointerType === 'mouse') return
      drag = { pointerId: event.pointerId, begin: toPoint(event), trail: [], hasBegun: false }
    }
    const handleMove = (event: PointerEvent) => {
      if (drag?.pointerId !== event.pointerId) return
      const point = toPoint(event)
      const distance = point.y - drag.begin.y
      if (!drag.hasBegun) {
        if (Math.abs(distance) < SLOP) return
        drag = { ...drag, begin: point, hasBegun: true }
        wasDragged = true
        return tell('onBegin')
      }
      drag.trail.push(point)
      tell('onMove', distance)
    }
    const handleEnd = (event: PointerEvent) => {
      if (drag?.pointerId !== event.pointerId) return
      const { begin, trail, hasBegun } = drag
      drag = undefined
      if (!hasBegun) return
      // When the browser takes over a touch, its velocity doesn't count.
      const isLost = event.type === 'pointercancel'
      tell('onEnd', isLost ? 0 : measurePan(begin, trail, toPoint(event)).velocityY)
    }
    /** A drag that ends on a button must not press it. Clicks by the keyboard have a `detail` of 0. */
    const holdClick = (event: MouseEvent) => {
      if (wasDragged && event.detail) event.stopPropagation()
    }
    const handleWheel = ({ target, deltaY, deltaMode, ctrlKey }: WheelEvent) => {
      if (!(target instanceof Node && element.contains(target)) || ctrlKey) return
      tell('onWheel', deltaMode === WheelEvent.DOM_DELTA_LINE ? 16 * deltaY : deltaY)
    }

    const listening = new AbortController()
    const first = { signal: listening.signal, capture: true }
    element.addEventListener('pointerdown', handleDown, first)
    window.addEventListener('pointermove', handleMove, first)
    window.addEventListener('pointerup', handleEnd, first)
    window.addEventListener('pointercancel', handleEnd, first)
    element.addEventListener('click', holdClick, first)
    // While a list scrolls, `watchScroll` stops wheel events at the window, so only listeners there get them.
    window.addEventListener('wheel', handleWheel, { ...first, passive: true })
    return () => listening.abort()
  }, [])

  return <View {...props} ref={view} style={[style, upright]} />
}

/** The browser handles only horizontal drags here: it neither scrolls vertically nor pulls to reload the page. */
const upright: ViewStyle & { touchAction: string } = { touchAction: 'pan-x' }
