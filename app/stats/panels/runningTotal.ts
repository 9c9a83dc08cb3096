/** The number of views at `last_update` (in seconds since 1970), and how fast it grows. */
export type LiveFigures = {
  readonly total: number
  readonly per_second: number
  readonly last_update: number
}

/** Milliseconds of one frame of a usual display. */
const FRAME = 1000 / 60
const MINUTE = 60_000

/**
 * Extrapolates the whole number of views `now`, and after how many milliseconds there may be one more. The number is 0
 * if the service has left something out.
 */
export function getRunningTotal({ total, per_second, last_update }: LiveFigures, now: number) {
  const seconds = Math.max(0, now / 1000 - last_update)
  const isKnown = [total, per_second, last_update].every(Number.isFinite)
  const exact = isKnown ? Math.max(0, total + per_second * seconds) : 0
  const count = Math.floor(exact)
  const wait = per_second > 0 ? ((count + 1 - exact) / per_second) * 1000 : MINUTE
  return { count, wait: Math.min(MINUTE, Math.max(FRAME, wait)) }
}
