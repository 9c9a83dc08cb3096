import type { ZoomView } from './ZoomView'
import { scaleAt } from './zoom'

/** After so many milliseconds without a turn of the wheel, its zoom counts as finished. */
const IDLE_DELAY = 100

/** The wheel zooms a zoomed photo. Otherwise it scrolls the page, except with the control key or a pinched trackpad. */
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
