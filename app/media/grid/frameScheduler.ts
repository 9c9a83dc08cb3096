import { flushSync } from 'react-dom'

type Update = () => void

/** Milliseconds into a frame after which an update would run into the next one. */
const FRAME_BUDGET = 7
/** The most frames that an update waits for one with time left: slow devices may never have one. */
const MAX_SKIPPED_FRAMES = 2

const queue: Update[] = []
/** While an update runs: the place in the queue for the next update that it schedules. */
let nextPlace: number | undefined
let isScheduled = false

/**
 * Schedules rendering between the frames, for browsers: an update of React's state waits until a frame has time left.
 * Updates keep their order, and those that one of them schedules come right after it. Returns a function to cancel it.
 *
 * React's transitions don't serve here: while a browser scrolls by itself, it runs all their slices before the next
 * frame.
 */
export function scheduleRender(update: Update) {
  let isCancelled = false
  const place = nextPlace === undefined ? queue.length : nextPlace++
  queue.splice(place, 0, () => isCancelled || update())
  schedule()
  return () => {
    isCancelled = true
  }
}

function schedule(skipsLeft = MAX_SKIPPED_FRAMES) {
  if (isScheduled || queue.length === 0) return
  isScheduled = true
  requestAnimationFrame((start) =>
    setTimeout(() => {
      const hasTime = () => performance.now() - start < FRAME_BUDGET
      const waits = skipsLeft > 0 && !hasTime()
      if (!waits) {
        do runNext()
        while (queue.length > 0 && hasTime())
      }
      isScheduled = false
      schedule(waits ? skipsLeft - 1 : MAX_SKIPPED_FRAMES)
    }),
  )
}

function runNext() {
  nextPlace = 0
  flushSync(() => queue.shift()?.())
  nextPlace = undefined
}
