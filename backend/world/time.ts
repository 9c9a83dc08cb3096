/** Milliseconds since 1970, as `Date.now()` counts. Times in the future haven't come about yet. */
export type Moment = number

export const HOUR = 3600_000
export const DAY = 24 * HOUR
