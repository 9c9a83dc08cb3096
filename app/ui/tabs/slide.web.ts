const DURATION = 350

/**
 * Moves a row of pages in a browser. Its compositor does it, whatever else the page is busy with, and interrupted it
 * goes on from where it is.
 */
export function createSlide(row: HTMLElement, count: number, first: number) {
  let target = first
  let motion: Animation | undefined

  const place = (position: number) => `translateX(${(-100 * position) / count}%)`

  /** What shows, counted in pages: 1.5 is the right half of page 1 and the left half of page 2. */
  const getPosition = () => {
    const { m41 } = new DOMMatrix(getComputedStyle(row).transform)
    return (-m41 * count) / row.offsetWidth
  }

  function show(position: number) {
    motion?.cancel()
    row.style.transform = place(Math.min(Math.max(position, 0), count - 1))
  }

  return {
    /** The page that the row rests on or moves to. */
    getTarget: () => target,
    getPosition,
    show,
    /** `velocity` is that of the finger, in pages a second: the row leaves it without a jerk. */
    moveTo(page: number, velocity = 0, onArrival = () => {}) {
      const start = getPosition()
      target = page
      show(page)
      const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
      const pull = (velocity * DURATION) / 1000 / (page - start || 1)
      motion = row.animate(
        { transform: [place(start), place(page)] },
        {
          duration: isCalm ? 0 : DURATION,
          easing: `cubic-bezier(0.2, ${Math.min(Math.max(pull, 1) * 0.2, 1)}, 0.3, 1)`,
        },
      )
      motion.onfinish = onArrival
    },
  }
}

export type Slide = ReturnType<typeof createSlide>
