import { clamp } from 'es-toolkit'
import {
  type CSSProperties,
  type PointerEvent,
  type UIEvent,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react'
import { colors } from '../../core/colors'
import { measurePan, type Point, scrollsSideways, toPoint } from '../sliding/pan.web'
import { createSlide, type Slide } from '../sliding/slide.web'
import { choosePage } from './choosePage'
import type { RowProps } from './Row.types'

type Pan = {
  /** The finger that began it. Others don't count. */
  pointerId: number
  begin: Point
  trail: Point[]
  /** Where the row would be without the pan, once that has shown its direction. */
  origin?: number
}

const DURATION = 350

/** Doesn't use the phones' packages for gestures and animations: many screens would load them only for this. */
export function Row({ count, index, onChange, swipeEnabled, children }: RowProps) {
  const row = useRef<HTMLDivElement>(null)
  const slide = useRef<Slide>(undefined)
  const pan = useRef<Pan>(undefined)
  /** The page that the row rests on or moves to. */
  const target = useRef(index)

  useLayoutEffect(() => {
    if (row.current) slide.current = createPageSlide(row.current, count, target.current)
  }, [count])

  useEffect(() => {
    if (target.current !== index) slide.current?.moveTo(index, { duration: DURATION })
    target.current = index
  }, [index])

  const handleDown = (event: PointerEvent<HTMLElement>) => {
    // A mouse selects text when it is dragged. Content that scrolls sideways by itself comes before the row.
    const isOurs = swipeEnabled && event.isPrimary && event.pointerType !== 'mouse'
    if (!isOurs || scrollsSideways(event.target, event.currentTarget)) return
    pan.current = { pointerId: event.pointerId, begin: toPoint(event), trail: [] }
  }

  const handleMove = (event: PointerEvent<HTMLElement>) => {
    if (pan.current?.pointerId !== event.pointerId || !slide.current) return
    const { begin, trail } = pan.current
    const point = toPoint(event)
    const distance = point.x - begin.x
    const pages = distance / event.currentTarget.offsetWidth
    if (pan.current.origin === undefined) {
      if (Math.abs(point.y - begin.y) > 15) pan.current = undefined
      if (!pan.current || Math.abs(distance) <= 10) return
      pan.current.origin = slide.current.getPosition() + pages
    }
    trail.push(point)
    slide.current.show(clamp(pan.current.origin - pages, 0, count - 1))
  }

  const handleEnd = (event: PointerEvent<HTMLElement>) => {
    const ended = pan.current
    if (ended?.pointerId !== event.pointerId) return
    pan.current = undefined
    if (ended.origin === undefined || !slide.current) return

    // When the browser takes over a touch, no page is chosen, but an earlier swipe may still have to be reported.
    const measured = measurePan(ended.begin, ended.trail, toPoint(event))
    const isLost = event.type === 'pointercancel'
    const width = event.currentTarget.offsetWidth
    if (!isLost) target.current = choosePage(measured, target.current, { width, last: count - 1 })
    slide.current.moveTo(target.current, {
      duration: DURATION,
      velocity: isLost ? 0 : -measured.velocityX / width,
      onArrival: () => onChange(target.current),
    })
  }

  return (
    <div
      onPointerDown={handleDown}
      onPointerMove={handleMove}
      onPointerUp={handleEnd}
      onPointerCancel={handleEnd}
      onScroll={stay}
      style={windowStyle}
    >
      <div ref={row} style={{ ...rowStyle, width: `${100 * count}%` }}>
        {children}
      </div>
    </div>
  )
}

/** Draws only the visible pages. Otherwise the browser would also work on the hidden ones whenever a page changes. */
function createPageSlide(row: HTMLElement, count: number, first: number): Slide {
  // Counted in pages: 1.5 is the right half of page 1 and the left half of page 2.
  const draw = (position: number) => ({ transform: `translateX(${(-100 * position) / count}%)` })
  const slide = createSlide([{ element: row, draw }], first)

  /** Draws the pages that are visible while the row moves from `start` to `end`. */
  const drawPages = (start: number, end = start) => {
    Array.from(row.children).forEach((page, place) => {
      const isDrawn = place > Math.min(start, end) - 1 && place < Math.max(start, end) + 1
      if (page instanceof HTMLElement) page.style.contentVisibility = isDrawn ? '' : 'hidden'
    })
  }

  drawPages(first)
  return {
    ...slide,
    show(position) {
      drawPages(position)
      slide.show(position)
    },
    moveTo(position, { onArrival, ...move }) {
      drawPages(slide.getPosition(), position)
      const handleArrival = () => {
        drawPages(position)
        onArrival?.()
      }
      slide.moveTo(position, { ...move, onArrival: handleArrival })
    },
  }
}

/** Browsers scroll a focused element into view. Here that would shift the pages, and nobody could scroll back. */
const stay = ({ currentTarget }: UIEvent) => {
  currentTarget.scrollLeft = 0
}

const windowStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
  touchAction: 'pan-y',
}
const rowStyle: CSSProperties = {
  display: 'flex',
  flex: 1,
  minHeight: 0,
  backgroundColor: colors.white,
  willChange: 'transform',
}
