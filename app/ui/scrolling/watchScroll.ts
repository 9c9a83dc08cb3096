import { watchRest } from './watchRest'

type Listeners = {
  onMove: (y: number) => void
  /** Called when nothing has moved for `rest` milliseconds. */
  onRest: (y: number) => void
  rest: number
  onWheel: () => void
}

/** Reports how a browser scrolls an element, until `signal` aborts. Returns a function that postpones `onRest`. */
export function watchScroll(
  element: HTMLElement,
  { onMove, onRest, rest, onWheel }: Listeners,
  signal: AbortSignal,
) {
  let isMoving = false
  const calm = watchRest(() => {
    isMoving = false
    onRest(element.scrollTop)
  }, rest)
  // Only the first event reaches React, which cancels a press by it. The others would only cost time there.
  const hush = (event: Event) => {
    if (isMoving) event.stopPropagation()
  }
  const handleScroll = (event: Event) => {
    if (event.target !== element) return
    hush(event)
    isMoving = true
    onMove(element.scrollTop)
    calm.stir()
  }
  const handleWheel = (event: WheelEvent) => {
    if (event.target instanceof Node && element.contains(event.target)) onWheel()
    hush(event)
  }
  const early = { capture: true, passive: true, signal }
  window.addEventListener('scroll', handleScroll, early)
  window.addEventListener('wheel', handleWheel, early)
  signal.addEventListener('abort', calm.stop)
  return calm.stir
}
