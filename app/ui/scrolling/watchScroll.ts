import { watchRest } from './watchRest'

type Listeners = {
  onMove: (y: number) => void
  /** Nothing has moved for so many milliseconds. */
  onRest: (y: number) => void
  rest: number
  onWheel: () => void
}

/** For browsers: tells how an element is scrolled. Ends with `signal`, and gives what puts off its rest. */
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
  // The first event tells everyone that a press is over. React would look for listeners at each of the others.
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
