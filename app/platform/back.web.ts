import type * as phone from './back'
import type { Journey } from './back.types'
import { addBackListener, askBackListeners, hasBackListener } from './backListeners'

/**
 * The browser's history follows the journey: one entry for each screen on the trail, numbered from 0, so that
 * a step through the history tells its direction. `at` is the number of the present entry.
 */
let journey: Journey | undefined
let at = 0
/** `history.go()` is asynchronous: until its popstate event arrives, the history must not be written. */
let isMoving = false
/** Browsers' buttons pass over entries that were written before anyone had touched the page. */
let isTouched = false
/** The title of the screen that shows. */
let title = ''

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

/**
 * Browsers keep a title with each entry, and `document.title` changes that of the present one. So it is set last, when
 * the present entry is that of the screen that shows.
 */
function showTrail() {
  if (isMoving) return
  if (journey) followTrail(journey)
  if (!isMoving && title) document.title = title
}

function followTrail({ getTrail }: Journey) {
  const trail = getTrail()
  const end = isTouched ? getEnd(trail) : Math.min(getEnd(trail), at)
  if (end < at) return move(end - at)

  const addressOf = (entry: number) => (entry < end && trail[entry]) || trail.at(-1)
  if (numberOf(history.state) !== at || location.pathname !== addressOf(at)) {
    history.replaceState({ at }, '', addressOf(at))
    // The entry of a link becomes that of the screen below, which hasn't shown yet and so has no title.
    if (at < end) document.title = 'Ombrix'
  }
  while (at < end) {
    at += 1
    history.pushState({ at }, '', addressOf(at))
  }
}

function handlePopState({ state }: PopStateEvent) {
  const before = at
  // An entry without a number is new, as when somebody edits what follows the "#" in the address.
  at = numberOf(state) ?? before + 1
  if (isMoving) {
    isMoving = false
    return showTrail()
  }
  if (at > before) journey?.open(location.pathname + location.search)
  else if (!goBack(countSteps(before))) return history.back()
  if (!journey) return

  // A listener may have handled the step within its screen, which then still needs the entry that the browser left.
  const missing = Math.min(getEnd(journey.getTrail()), before) - at
  if (missing > 0) move(missing)
  else showTrail()
}

/**
 * How many screens a step back from the entry `before` closes. When the oldest of too many screens were closed, the
 * entries' numbers no longer match: then a long step leads to the screen with the present entry's address.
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

/** Escape closes what handles back steps itself, such as a sheet. It leaves no screen: it may be meant for a field. */
function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return
  if (askBackListeners()) event.preventDefault()
}

function handleTouch() {
  if (isTouched) return
  isTouched = true
  showTrail()
}

/** Waits until the running code has ended: it may close one screen and open another. */
const showTrailSoon = () => queueMicrotask(showTrail)

/** Sets the title of the browser's tab and of the present entry in its history. */
export function setTitle(text: string) {
  title = text
  showTrailSoon()
}

export const onBackPress: typeof phone.onBackPress = (listener) => {
  const end = addBackListener(listener)
  showTrailSoon()
  return () => {
    end()
    showTrailSoon()
  }
}

/** Some screen readers send only `click`. */
const touches = ['keydown', 'pointerup', 'click']

/** Opens the address that the page came with, too. */
export const bindBack: typeof phone.bindBack = (bound) => {
  journey = bound
  // Browsers drop the oldest entries of a long history, so a number from before a reload may be too high.
  at = Math.min(numberOf(history.state) ?? 0, history.length - 1)
  journey.open(location.pathname + location.search)
  showTrail()

  const unsubscribe = journey.subscribe(showTrailSoon)
  addEventListener('popstate', handlePopState)
  addEventListener('keydown', handleKey)
  // In the capture phase, before the page's own handlers run.
  for (const touch of touches) addEventListener(touch, handleTouch, true)
  return () => {
    unsubscribe()
    removeEventListener('popstate', handlePopState)
    removeEventListener('keydown', handleKey)
    for (const touch of touches) removeEventListener(touch, handleTouch, true)
    journey = undefined
  }
}
