import { decay, glide } from '../ui/scrolling/glide'
import { type Scrollable, type Scroller, toScroller } from '../ui/scrolling/scroller'
import { makeSharedNumber } from '../ui/scrolling/sharedNumber'

/** How far the header must be pulled beyond the top of the list to refresh, in points. */
export const PULL = 100

/** The least distance that a wheel scrolls at once. A trackpad reports smaller ones. */
const STEP = 40

const noop = () => {}

/** Synchronises one header with the lists of several tabs. The list of the active tab leads. */
export function createHeaderScroll() {
  /** The index of the active tab. */
  const active = makeSharedNumber(0)
  /** How far the list of the active tab is scrolled. */
  const offset = makeSharedNumber(0)
  const pull = makeSharedNumber(0)
  const lists = new Map<string, Scroller>()
  const setters = new Map<string, (list: Scrollable | null) => void>()

  let key = ''
  /** The scroll distance that collapses the whole header; `null` if it doesn't collapse. */
  let height: number | null = 0
  /** The scroll position of the lists when the header could last collapse. */
  let lastOffset = 0
  let isHeld = false
  let stopList = noop
  let stopPull = noop

  /** The position to which the list was last scrolled. On a phone, `offset` follows a little later. */
  let place = 0
  const moveList = (y: number) => {
    place = Math.max(y, 0)
    lists.get(key)?.scrollTo({ y: place, animated: false })
  }

  /** Scrolls the list of the active tab to the position that matches the current look of the header. */
  function reset() {
    stopList()
    const last = height === null ? lastOffset : offset.get()
    moveList(height === null ? last : Math.min(last, height))
    offset.set(place)
  }

  function restPull() {
    stopPull()
    stopPull = glide(pull.get(), isHeld ? PULL : 0, { duration: 300, onStep: pull.set })
  }

  let origin = 0
  let goal = 0
  return {
    active,
    offset,
    pull,

    setHeight(next: number | null) {
      if (next === null && height !== null) lastOffset = offset.get()
      height = next
    },
    show(nextKey: string, index: number) {
      key = nextKey
      active.set(index)
      reset()
    },
    reset,
    toTop() {
      stopList()
      lastOffset = 0
      moveList(0)
      offset.set(0)
    },
    /** Returns a ref callback: the same one for the same tab, so that React calls it only once. */
    setList(tab: string) {
      const set = (list: Scrollable | null) => {
        if (!list) return void lists.delete(tab)
        lists.set(tab, toScroller(list))
        // The list may mount late, or replace another one.
        if (tab === key && offset.get() > 0) reset()
      }
      const setter = setters.get(tab) ?? set
      setters.set(tab, setter)
      return setter
    },

    /** Stops the motion of the list that a drag on the header has started. */
    stop: () => stopList(),
    handleBegin() {
      stopList()
      stopPull()
      origin = lists.has(key) ? offset.get() : 0
      place = origin
    },
    /** Returns whether the pull is long enough to refresh. */
    handleMove(distance: number) {
      moveList(origin - distance)
      // On a phone, `pull` itself changes a little later.
      const next = Math.min(Math.max(distance - origin, 0), PULL)
      if (!isHeld) pull.set(next)
      return next === PULL
    },
    handleEnd(velocity: number) {
      restPull()
      if (velocity) stopList = decay(place, -velocity, { onStep: moveList })
    },
    /** For wheels. */
    scrollBy(distance: number) {
      stopList()
      const now = offset.get()
      // A trackpad reports each frame. A wheel scrolls in larger steps, which are animated.
      if (Math.abs(distance) < STEP) return moveList(now + distance)
      const isOnItsWay = (goal - now) * distance > 0
      goal = Math.max((isOnItsWay ? goal : now) + distance, 0)
      lists.get(key)?.scrollTo({ y: goal, animated: true })
    },
    /** Keeps the indicator pulled down while it is held, as during a refresh. */
    holdPull(next: boolean) {
      isHeld = next
      restPull()
    },
  }
}
