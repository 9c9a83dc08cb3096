import { atRest, type Box, fit, type Point, scaleAt, settle, TAPPED_SCALE, type Zoom } from './zoom'

export type Zoomer = {
  /** Lets the photo go back to its place. */
  reset: () => void
  end: () => void
}

type Options = {
  size: Box
  maximum: number
  onZoomSet: () => void
  onZoomReset: () => void
}

const DURATION = 250
/** Two taps within this time and distance are one double tap. */
const DOUBLE_TAP = { time: 300, distance: 30 }
/** For how long a photo would glide on when it is let go. */
const GLIDE = 120
const KEY_STEP = 1.5

const moves: ReadonlyMap<string, Point> = new Map([
  ['ArrowLeft', { x: 100, y: 0 }],
  ['ArrowRight', { x: -100, y: 0 }],
  ['ArrowUp', { x: 0, y: 100 }],
  ['ArrowDown', { x: 0, y: -100 }],
])

/** Lets fingers, mouse, wheel and keys zoom a photo within its frame. For browsers. */
export function bindZoom(frame: HTMLElement, photo: HTMLElement, options: Options): Zoomer {
  const listening = new AbortController()
  const fingers = new Map<number, Point>()
  let zoom = atRest
  let isZoomed = false
  /** Where zoom and fingers were when the number of fingers changed last. */
  let start = { zoom, ...grip() }
  let last = { time: 0, zoom }
  let lastTap = { time: 0, x: 0, y: 0 }
  let hasMoved = false
  let wheelEnd: ReturnType<typeof setTimeout>

  /** Measured from the middle of the frame. */
  function toPoint({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width, height } = frame.getBoundingClientRect()
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 }
  }

  function grip() {
    const [a = atRest, b = a] = fingers.values()
    return {
      middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 },
      spread: Math.hypot(a.x - b.x, a.y - b.y),
    }
  }

  function show(next: Zoom, duration = 0) {
    zoom = next
    photo.style.transition =
      duration && !prefersStillness() ? `transform ${duration}ms ease-out` : ''
    photo.style.transform =
      next.scale === 1 ? '' : `translate(${next.x}px, ${next.y}px) scale(${next.scale})`
    if (next.scale > 1 && !isZoomed) {
      isZoomed = true
      options.onZoomSet()
    }
  }

  function rest(next: Zoom) {
    const { left, top, width, height } = frame.getBoundingClientRect()
    const window = { width: innerWidth, height: innerHeight }
    const middle = {
      x: (window.width - width) / 2 - left,
      y: (window.height - height) / 2 - top,
    }
    const photoSize = fit(options.size, { width, height })
    show(settle(next, { photo: photoSize, window, middle, maximum: options.maximum }), DURATION)
    if (zoom.scale > 1 || !isZoomed) return
    isZoomed = false
    options.onZoomReset()
  }

  const toggle = (point: Point) => rest(isZoomed ? atRest : scaleAt(zoom, TAPPED_SCALE, point))

  function handleDown(event: PointerEvent) {
    if (event.button !== 0) return
    if (fingers.size === 0) hasMoved = false
    fingers.set(event.pointerId, toPoint(event))
    // Whoever takes hold of a photo that still moves stops it there.
    const { a, e, f } = new DOMMatrix(getComputedStyle(photo).transform)
    if (isZoomed) show({ scale: a, x: e, y: f })
    start = { zoom, ...grip() }
  }

  function handleMove(event: PointerEvent) {
    if (!fingers.has(event.pointerId)) return
    fingers.set(event.pointerId, toPoint(event))
    const { middle, spread } = grip()
    const x = middle.x - start.middle.x
    const y = middle.y - start.middle.y
    if (Math.hypot(x, y) > 5 || fingers.size > 1) hasMoved = true
    if (!hasMoved || (fingers.size < 2 && !isZoomed)) return

    frame.setPointerCapture(event.pointerId)
    if (event.timeStamp - last.time > 50) last = { time: event.timeStamp, zoom }
    const scale = start.spread ? (start.zoom.scale * spread) / start.spread : start.zoom.scale
    const scaled = scaleAt(start.zoom, Math.max(0.8, scale), start.middle)
    show({ ...scaled, x: scaled.x + x, y: scaled.y + y })
  }

  function handleUp(event: PointerEvent) {
    if (!fingers.delete(event.pointerId)) return
    start = { zoom, ...grip() }
    if (fingers.size > 0) return
    if (!hasMoved && event.type === 'pointerup') return handleTap(event)
    if (!isZoomed && zoom === atRest) return
    const time = event.timeStamp - last.time
    const glide = time < 100 ? GLIDE / Math.max(time, 16) : 0
    rest({
      ...zoom,
      x: zoom.x + (zoom.x - last.zoom.x) * glide,
      y: zoom.y + (zoom.y - last.zoom.y) * glide,
    })
  }

  /** A mouse zooms with its first click, fingers with the second tap: one may be meant for the page. */
  function handleTap(event: PointerEvent) {
    const { clientX: x, clientY: y, timeStamp: time } = event
    const isSecond =
      time - lastTap.time < DOUBLE_TAP.time &&
      Math.hypot(x - lastTap.x, y - lastTap.y) < DOUBLE_TAP.distance
    lastTap = { time: isSecond ? 0 : time, x, y }
    if (isSecond !== (event.pointerType === 'mouse')) toggle(toPoint(event))
  }

  /** At rest the wheel scrolls the page, unless it comes with the control key or from a pinched trackpad. */
  function handleWheel(event: WheelEvent) {
    if (!isZoomed && !event.ctrlKey) return
    event.preventDefault()
    const scale = zoom.scale * Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002))
    show(scaleAt(zoom, Math.min(options.maximum, Math.max(1, scale)), toPoint(event)))
    clearTimeout(wheelEnd)
    wheelEnd = setTimeout(() => rest(zoom), 100)
  }

  function handleKey(event: KeyboardEvent) {
    const isElsewhere =
      event.target instanceof Element && event.target.closest('input, textarea, dialog, video')
    if (isElsewhere || event.ctrlKey || event.metaKey || event.altKey) return
    const next = getNext(event.key)
    if (!next) return
    event.preventDefault()
    rest(next)
  }

  function getNext(key: string): Zoom | undefined {
    if (key === '+' || key === '=') return scaleAt(zoom, zoom.scale * KEY_STEP, atRest)
    if (!isZoomed) return
    if (key === '-') return scaleAt(zoom, zoom.scale / KEY_STEP, atRest)
    if (key === '0') return atRest
    const move = moves.get(key)
    return move && { ...zoom, x: zoom.x + move.x, y: zoom.y + move.y }
  }

  const { signal } = listening
  frame.addEventListener('pointerdown', handleDown, { signal })
  frame.addEventListener('pointermove', handleMove, { signal })
  frame.addEventListener('pointerup', handleUp, { signal })
  frame.addEventListener('pointercancel', handleUp, { signal })
  frame.addEventListener('wheel', handleWheel, { signal, passive: false })
  document.addEventListener('keydown', handleKey, { signal })
  addEventListener('resize', () => isZoomed && rest(atRest), { signal })

  return {
    reset: () => isZoomed && rest(atRest),
    end: () => {
      clearTimeout(wheelEnd)
      listening.abort()
    },
  }
}

const prefersStillness = () => matchMedia('(prefers-reduced-motion)').matches
