import type * as phone from './back'
import type { Journey } from './back.types'
import { addBackListener, askBackListeners, hasBackListener } from './backListeners'

/**
 * The browser's history follows the journey: one entry for each screen on the trail, numbered from 0, so that
 * a step through the history tells its direction. `at` is the number of the present entry.
 */
let journey: Journey | undefined
let at = 0
/** history.go() answers later, by a popstate. Until then nothing may be written. */
let isMoving = false
/** Browsers' buttons pass over entries that were written before anyone had touched the page. */
let isTouched = false

const numberOf = (state: unknown): number | undefined =>
  typeof state === 'object' && state && 'at' in state && typeof state.at === 'number'
    ? state.at
    : undefined

/** On the first screen an open sheet needs an entry, or the browser's button would leave the page. */
const getEnd = (trail: readonly string[]) => Math.max(trail.length - 1, hasBackListener() ? 1 : 0)

function move(steps: number) {
  isMoving = true
  history.go(steps)
}

function showTrail() {
  if (!journey || isMoving) return
  const trail = journey.getTrail()
  const end = isTouched ? getEnd(trail) : Math.min(getEnd(trail), at)
  if (end < at) return move(end - at)

  const addressOf = (entry: number) => (entry < end && trail[entry]) || trail.at(-1)
  if (numberOf(history.state) !== at || location.pathname !== addressOf(at))
    history.replaceState({ at }, '', addressOf(at))
  while (at < end) {
    at += 1
    history.pushState({ at }, '', addressOf(at))
  }
}

function handlePopState({ state }: PopStateEvent) {
  const before = at
  // An entry without a number is new: an address typed into the page.
  at = numberOf(state) ?? before + 1
  if (isMoving) {
    isMoving = false
    return showTrail()
  }
  if (at > before) journey?.open(location.pathname + location.search)
  else if (!goBack(countSteps(before))) return history.back()
  if (!journey) return

  // Whoever took the step itself is still there, and so are the entries that the browser left.
  const missing = Math.min(getEnd(journey.getTrail()), before) - at
  if (missing > 0) move(missing)
  else showTrail()
}

/**
 * How many screens a step back from an entry closes. When the oldest of many were closed, the others have moved down:
 * then a long step leads to the page that the present entry names.
 */
function countSteps(before: number): number {
  const steps = before - at
  const place = journey?.getTrail().lastIndexOf(location.pathname, at) ?? -1
  return steps > 1 && place >= 0 ? before - place : steps
}

/** False when the first screen was left. */
function goBack(steps: number): boolean {
  for (let step = 0; step < steps; step++) {
    const before = journey?.getTrail().length
    if (askBackListeners()) {
      if (journey?.getTrail().length === before) return true
    }
    // A step may lead over several entries. The page is left only from its first screen.
    else if (!journey?.goBack()) return step > 0
  }
  return true
}

/** Escape closes what answers back steps itself: a sheet, a photo. Other screens stay: it may be meant for a field. */
function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return
  if (askBackListeners()) event.preventDefault()
}

function handleTouch() {
  if (isTouched) return
  isTouched = true
  showTrail()
}

/** Waits for the end of the task: what closes one screen may open another. */
const showTrailSoon = () => queueMicrotask(showTrail)

export const onBackPress: typeof phone.onBackPress = (listener) => {
  const end = addBackListener(listener)
  showTrailSoon()
  return () => {
    end()
    showTrailSoon()
  }
}

/** Some screen readers send only the last. */
const touches = ['keydown', 'pointerup', 'click']

/** Opens the address that the page came with, too. */
export const bindBack: typeof phone.bindBack = (bound) => {
  journey = bound
  // Entries of an earlier page may be gone from a history that grew too long.
  at = Math.min(numberOf(history.state) ?? 0, history.length - 1)
  journey.open(location.pathname + location.search)
  showTrail()

  const unsubscribe = journey.subscribe(showTrailSoon)
  addEventListener('popstate', handlePopState)
  addEventListener('keydown', handleKey)
  // Before the page does anything about it.
  for (const touch of touches) addEventListener(touch, handleTouch, true)
  return () => {
    unsubscribe()
    removeEventListener('popstate', handlePopState)
    removeEventListener('keydown', handleKey)
    for (const touch of touches) removeEventListener(touch, handleTouch, true)
    journey = undefined
  }
}
