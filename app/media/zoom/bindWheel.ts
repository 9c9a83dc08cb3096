import type { ZoomView } from './ZoomView'
import { scaleAt } from './zoom'

/** Milliseconds without a turn after which the wheel has come to its end. */
const IDLE_DELAY = 100

/** The wheel zooms a zoomed photo. At rest it scrolls the page, unless the control key or a pinched trackpad says otherwise. */
export function bindWheel(
  frame: HTMLElement,
  view: ZoomView,
  maximum: number,
  signal: AbortSignal,
) {
  let end: ReturnType<typeof setTimeout>

  function handleWheel(event: WheelEvent) {
    if (!view.isZoomed && !event.ctrlKey) return
    event.preventDefault()
    const factor = Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002))
    const scale = Math.min(maximum, Math.max(1, view.zoom.scale * factor))
    view.show(scaleAt(view.zoom, scale, view.toPoint(event)))
    clearTimeout(end)
    end = setTimeout(() => view.settle(view.zoom), IDLE_DELAY)
  }
  frame.addEventListener('wheel', handleWheel, { signal, passive: false })
  signal.addEventListener('abort', () => clearTimeout(end))
}
