// The snap points of a bottom sheet, here its stops, and what a finger does to it, on phones and in browsers alike. An
// offset is how far the sheet stands below its highest place.

export type Manner = {
  /** Where the top of an expandable sheet rests first, in points from the top. */
  initialPosition?: number
  /** Whether the sheet can be drawn up to full height. */
  isExpandable?: boolean
  swipeToClose?: boolean
}

/** The offsets at which a sheet stays, and which of them a finger may take it to. */
export type Stops = {
  top: 0
  rest: number
  hidden: number
  isExpandable: boolean
  swipeToClose: boolean
}
export type Stop = 'top' | 'rest' | 'hidden'

/** The share of the height that an expandable sheet shows at first, unless its owner sets `initialPosition`. */
const SHARE_SHOWN = 0.6
/** At least so many points of an open sheet are visible, however small the window has become. */
const LEAST_SHOWN = 160
/** How long a released sheet would glide on, in seconds. */
const GLIDE = 0.25
/** How far a finger moves until the sheet follows it: less than a list needs to scroll, or more. */
const BEFORE_LISTS = 5
const AFTER_LISTS = 16
/** In milliseconds. */
const LEAVING = 250

/** For a sheet whose highest place is `y` in a room of this `height`. */
export function getStops(
  { y, height }: { y: number; height: number },
  { initialPosition, isExpandable = false, swipeToClose = true }: Manner,
): Stops {
  const hidden = height - y
  const wanted = (initialPosition ?? height * (1 - SHARE_SHOWN)) - y
  const rest = isExpandable ? Math.max(0, Math.min(wanted, hidden - LEAST_SHOWN)) : 0
  return { top: 0, rest, hidden, isExpandable, swipeToClose }
}

/** What follows a finger that has moved by `x` and `y`. `scrolled` is missing when the content doesn't scroll. */
export function claimFinger(
  { x, y }: { x: number; y: number },
  { offset, scrolled }: { offset: number; scrolled?: number },
  { isExpandable, swipeToClose }: Stops,
): 'sheet' | 'content' | 'undecided' {
  'worklet'
  const least = scrolled === undefined ? AFTER_LISTS : BEFORE_LISTS
  if (Math.max(Math.abs(x), Math.abs(y)) < least) return 'undecided'
  const canRise = isExpandable && offset > 1
  const canSink = (swipeToClose || isExpandable) && (scrolled ?? 0) <= 0
  return Math.abs(x) <= Math.abs(y) && (y < 0 ? canRise : canSink) ? 'sheet' : 'content'
}

/** The offset nearest to where the finger wants the sheet. */
export function followFinger(place: number, { rest, hidden, swipeToClose }: Stops) {
  'worklet'
  return Math.max(0, Math.min(place, swipeToClose ? hidden : rest))
}

/** The stop that a released sheet glides to. `beyond` is how far above the top it would have gone. */
export function release(place: number, velocity: number, stops: Stops) {
  'worklet'
  const { rest, hidden, isExpandable, swipeToClose } = stops
  const goal = place + velocity * GLIDE
  const isGone = swipeToClose && goal > rest + (hidden - rest) / 3
  const stop: Stop = isGone ? 'hidden' : isExpandable && goal < rest / 2 ? 'top' : 'rest'
  return { stop, beyond: Math.max(0, -goal) }
}

/** How long a sheet takes to leave, in milliseconds. After a flick it is as fast as the finger was. */
export function getLeavingTime(offset: number, velocity: number, { hidden }: Stops) {
  'worklet'
  return Math.min(LEAVING, (1000 * Math.max(0, hidden - offset)) / Math.max(1, velocity))
}

/** How much of the backdrop shows. */
export function getShade(offset: number, { rest, hidden }: Stops) {
  'worklet'
  return 1 - Math.min(Math.max((offset - rest) / Math.max(hidden - rest, 1), 0), 1)
}
