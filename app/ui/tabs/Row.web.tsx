import {
  type CSSProperties,
  type PointerEvent,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { colors } from '../theme/colors'
import { choosePage } from './choosePage'
import { measurePan, type Point, scrollsSideways, toPoint } from './pan.web'
import type { RowProps } from './Row.types'
import { createSlide, type Slide } from './slide.web'

type Pan = {
  /** The finger that began it. Others don't count. */
  pointerId: number
  begin: Point
  trail: Point[]
  /** Where the row would be without the pan, once that has shown its direction. */
  origin?: number
}

/** Without the phones' packages for gestures and motion: many pages would load them for this alone. */
export function Row({ count, index, onChange, swipeEnabled, children }: RowProps) {
  const row = useRef<HTMLDivElement>(null)
  const slide = useRef<Slide>(undefined)
  const pan = useRef<Pan>(undefined)
  const [first] = useState(index)

  useLayoutEffect(() => {
    if (row.current) slide.current = createSlide(row.current, count, first)
  }, [count, first])

  useEffect(() => {
    if (slide.current?.getTarget() !== index) slide.current?.moveTo(index)
  }, [index])

  const handleDown = (event: PointerEvent<HTMLElement>) => {
    // A mouse marks text instead, and what scrolls sideways by itself goes first.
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
    slide.current.show(pan.current.origin - pages)
  }

  const handleEnd = (event: PointerEvent<HTMLElement>) => {
    const ended = pan.current
    if (ended?.pointerId !== event.pointerId) return
    pan.current = undefined
    if (ended.origin === undefined || !slide.current) return

    const start = slide.current.getTarget()
    if (event.type === 'pointercancel') return slide.current.moveTo(start)
    const measured = measurePan(ended.begin, ended.trail, toPoint(event))
    const width = event.currentTarget.offsetWidth
    const page = choosePage(measured, start, { width, last: count - 1 })
    slide.current.moveTo(page, -measured.velocityX / width, () => onChange(page))
  }

  return (
    <div
      onPointerDown={handleDown}
      onPointerMove={handleMove}
      onPointerUp={handleEnd}
      onPointerCancel={handleEnd}
      style={windowStyle}
    >
      <div
        ref={row}
        style={{
          ...rowStyle,
          width: `${100 * count}%`,
          transform: `translateX(${(-100 * first) / count}%)`,
        }}
      >
        {children}
      </div>
    </div>
  )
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
