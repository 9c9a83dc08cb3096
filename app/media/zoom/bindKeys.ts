import type { ZoomView } from './ZoomView'
import { atRest, type Point, scaleAt, type Zoom } from './zoom'

const STEP = 1.5

const moves: ReadonlyMap<string, Point> = new Map([
  ['ArrowLeft', { x: 100, y: 0 }],
  ['ArrowRight', { x: -100, y: 0 }],
  ['ArrowUp', { x: 0, y: 100 }],
  ['ArrowDown', { x: 0, y: -100 }],
])

function getNext(key: string, { zoom, isZoomed }: ZoomView): Zoom | undefined {
  if (key === '+' || key === '=') return scaleAt(zoom, zoom.scale * STEP, atRest)
  if (!isZoomed) return
  if (key === '-') return scaleAt(zoom, zoom.scale / STEP, atRest)
  if (key === '0') return atRest
  const move = moves.get(key)
  return move && { ...zoom, x: zoom.x + move.x, y: zoom.y + move.y }
}

/** Plus, minus and zero zoom the photo on screen, and arrows move it. */
export function bindKeys(frame: HTMLElement, view: ZoomView, signal: AbortSignal) {
  function handleKey(event: KeyboardEvent) {
    const { target, key } = event
    if (event.ctrlKey || event.metaKey || event.altKey) return
    // Fields, players and sheets have keys of their own.
    const owner = target instanceof Element && target.closest('input, textarea, video, dialog')
    if (owner && !owner.contains(frame)) return
    const next = getNext(key, view)
    if (!next) return
    event.preventDefault()
    view.settle(next)
  }
  document.addEventListener('keydown', handleKey, { signal })
}
