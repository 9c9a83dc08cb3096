/** How many there were at a moment (in seconds since 1970), and how fast they grow. */
export type LiveFigures = {
  readonly total: number
  readonly per_second: number
  readonly last_update: number
}

/** A display draws no more often. */
const FRAME = 1000 / 60
const MINUTE = 60_000

/**
 * Extrapolates how many there are `now`, in whole ones, and how many milliseconds later there may be one more. None, if
 * the service left something out.
 */
export function getRunningTotal({ total, per_second, last_update }: LiveFigures, now: number) {
  const seconds = Math.max(0, now / 1000 - last_update)
  const isKnown = [total, per_second, last_update].every(Number.isFinite)
  const exact = isKnown ? Math.max(0, total + per_second * seconds) : 0
  const count = Math.floor(exact)
  const wait = per_second > 0 ? ((count + 1 - exact) / per_second) * 1000 : MINUTE
  return { count, wait: Math.min(MINUTE, Math.max(FRAME, wait)) }
}
