// The clamped scroll of a collapsing bar is how much of it a list has pushed away: 0 while it shows, its height when it
// is gone.

/** Follows a scroll in either direction at once, however far the list has come. */
export function follow(hidden: number, change: number, height: number) {
  'worklet'
  return Math.min(Math.max(hidden + change, 0), height)
}

/** Where the bar goes when scrolling stops: away if it was more than half gone, and always back near the top. */
export function settle(hidden: number, offset: number, height: number) {
  'worklet'
  return offset > height && hidden > height / 2 ? height : 0
}

export const SETTLE_DELAY = 250
export const SETTLE_DURATION = 350
