/** An element that moves with a slide, and its look at each position. */
export type Part = {
  element: HTMLElement
  draw: (position: number) => { transform: string } | { opacity: number }
}

type Move = {
  /** In milliseconds. */
  duration: number
  /** The velocity of the finger, in positions a second. The slide starts with it, so that nothing jerks. */
  velocity?: number
  /** Not called when the move is interrupted. */
  onArrival?: () => void
}

/**
 * Moves elements together with the Web Animations API. The browser's compositor does it, however busy the page is.
 * After an interruption, the elements go on from where they are.
 */
export function createSlide(parts: readonly Part[], first: number) {
  let start = first
  let end = first
  let motions: Animation[] = []

  function getPosition() {
    const progress = motions[0]?.effect?.getComputedTiming().progress ?? 1
    return start + progress * (end - start)
  }

  function show(position: number) {
    for (const motion of motions.splice(0)) {
      motion.onfinish = null
      motion.cancel()
    }
    end = position
    for (const { element, draw } of parts) Object.assign(element.style, draw(position))
  }

  function moveTo(position: number, { duration, velocity = 0, onArrival }: Move) {
    start = getPosition()
    show(position)
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
    const pull = (velocity * duration) / 1000 / (end - start || 1)
    const timing = {
      duration: isCalm ? 0 : duration,
      easing: `cubic-bezier(0.2, ${Math.min(Math.max(pull, 1) * 0.2, 1)}, 0.3, 1)`,
    }
    motions = parts.map(({ element, draw }) => element.animate([draw(start), draw(end)], timing))
    if (motions[0] && onArrival) motions[0].onfinish = onArrival
  }

  show(first)
  return { getPosition, show, moveTo }
}

export type Slide = ReturnType<typeof createSlide>
