/** Milliseconds after which the work runs even on a busy device. No animation of ours takes longer. */
const IDLE_TIMEOUT = 500

/** Runs work that must not disturb touches, animations or the first screen, once there is time for it. */
export function whenIdle(work: () => void) {
  // Not every browser has it.
  if (typeof requestIdleCallback === 'function')
    requestIdleCallback(work, { timeout: IDLE_TIMEOUT })
  else setTimeout(work, 200)
}

/** The same after a further pause, in milliseconds. Returns a function that cancels the work. */
export function afterIdle(pause: number, work: () => void): () => void {
  let isWanted = true
  let timer: ReturnType<typeof setTimeout> | undefined
  whenIdle(() => {
    if (isWanted) timer = setTimeout(work, pause)
  })
  return () => {
    isWanted = false
    clearTimeout(timer)
  }
}
