/** Runs work that must not disturb touches, animations or the first screen, once there is time for it. */
export function whenIdle(work: () => void) {
  // Not every browser has it.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(work, { timeout: 2000 })
  else setTimeout(work, 200)
}
