/** Milliseconds since 1970, as `Date.now()` counts. A time in the future means that something hasn't happened yet. */
export type Moment = number

export const HOUR = 3600_000
export const DAY = 24 * HOUR
