import { flushSync } from 'react-dom'

type Change = () => void

/** Milliseconds into a frame after which a change would run into the next one. */
const FRAME_BUDGET = 7
/** How many frames in a row may be too long for a change: on some devices all of them are. */
const MAX_SKIPPED_FRAMES = 2

const waiting: Change[] = []
/** Where the next one joins the line, while a change is being made. */
let front: number | undefined
let isPlanned = false

/**
 * For browsers: makes a change of React's state between two frames. Changes come in their order, and what one of them
 * asks for comes right after it. Gives a function that takes it back.
 *
 * React's transitions don't serve here: while a browser scrolls by itself, it runs all their slices before the next
 * frame.
 */
export function scheduleRender(change: Change) {
  let isWanted = true
  waiting.splice(front === undefined ? waiting.length : front++, 0, () => isWanted && change())
  plan()
  return () => {
    isWanted = false
  }
}

function plan(patience = MAX_SKIPPED_FRAMES) {
  if (isPlanned || waiting.length === 0) return
  isPlanned = true
  requestAnimationFrame((start) =>
    setTimeout(() => {
      const hasTime = () => performance.now() - start < FRAME_BUDGET
      const waits = patience > 0 && !hasTime()
      if (!waits) {
        do makeNext()
        while (waiting.length > 0 && hasTime())
      }
      isPlanned = false
      plan(waits ? patience - 1 : MAX_SKIPPED_FRAMES)
    }),
  )
}

function makeNext() {
  front = 0
  flushSync(() => waiting.shift()?.())
  front = undefined
}
