import { createSlide, type Slide } from '../sliding/slide.web'
import { dragSheet } from './dragSheet.web'
import type { SheetMotion } from './Sheet.types'
import { getLeavingTime, getShade, getStops, type Stop } from './stops'

/** In milliseconds. */
const ARRIVING = 400

/** Moves a sheet between its stops in a browser. Nothing is drawn again for it. */
export function createSheetMotion(options: SheetMotion) {
  let stop: Stop = 'rest'
  let size = { y: 0, height: 0 }
  /** Undefined until the sheet has been measured. */
  let slide: Slide | undefined
  const findStops = () => getStops(size, options)

  function goTo(next: Stop, velocity = 0) {
    stop = next
    const stops = findStops()
    if (stop !== 'hidden') return slide?.moveTo(stops[stop], { duration: ARRIVING, velocity })
    const onArrival = () => options.onClosed()
    if (!slide) return onArrival()
    const duration = getLeavingTime(slide.getPosition(), velocity, stops)
    slide.moveTo(stops.hidden, { duration, velocity, onArrival })
  }

  function update(next: SheetMotion) {
    const before = options
    options = next
    if (next.isOpen !== before.isOpen) goTo(next.isOpen ? 'rest' : 'hidden')
    else if (next.initialPosition !== before.initialPosition) goTo(stop)
  }

  function expand() {
    if (options.isExpandable && stop === 'rest') goTo('top')
  }

  /** Expands the sheet when the focus moves to an element that is still below the edge of the window. */
  function reveal(focused: EventTarget | null, sheet: Element) {
    if (!slide || !(focused instanceof Element) || !sheet.contains(focused)) return
    const depth = focused.getBoundingClientRect().bottom - sheet.getBoundingClientRect().top
    const { hidden, rest } = findStops()
    if (depth > hidden - rest) expand()
  }

  /** `room` is the container of the sheet. The element before it is the backdrop. */
  function attach(room: HTMLElement | null) {
    const sheet = room?.firstElementChild
    const backdrop = room?.previousElementSibling
    if (!(room && sheet instanceof HTMLElement && backdrop instanceof HTMLElement)) return
    sheet.style.willChange = 'transform'
    const listening = new AbortController()
    const { signal } = listening

    const begin = () => {
      const parts = [
        { element: sheet, draw: (y: number) => ({ transform: `translateY(${y}px)` }) },
        { element: backdrop, draw: (y: number) => ({ opacity: getShade(y, findStops()) }) },
      ]
      // The sheet starts just below the edge of the window.
      slide = createSlide(parts, findStops().hidden)
      dragSheet(sheet, { slide, findStops, getOptions: () => options, onRelease: goTo, signal })
      goTo(stop)
      reveal(document.activeElement, sheet)
    }

    // Also when the container is resized: a sheet that closes must not come back when the keyboard closes with it.
    const observer = new ResizeObserver(() => {
      const before = findStops()
      size = { y: sheet.offsetTop, height: room.offsetHeight }
      if (!slide) begin()
      else if (findStops()[stop] !== before[stop]) goTo(stop)
    })
    for (const element of [room, sheet]) observer.observe(element)
    sheet.addEventListener('focusin', ({ target }) => reveal(target, sheet), { signal })
    sheet.addEventListener('wheel', ({ deltaY }) => deltaY > 0 && expand(), {
      signal,
      passive: true,
    })

    return () => {
      observer.disconnect()
      listening.abort()
      slide?.show(slide.getPosition())
      slide = undefined
    }
  }

  return { attach, update, close: () => goTo('hidden') }
}
