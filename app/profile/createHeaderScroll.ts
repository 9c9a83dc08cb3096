import { decay, glide } from '../ui/scrolling/glide'
import { type Scrollable, type Scroller, toScroller } from '../ui/scrolling/scroller'
import { makeSharedNumber } from '../ui/scrolling/sharedNumber'

/** Pull to refresh: how far the header is pulled beyond the top of the list. */
export const PULL = 100

/** What wheels and keys scroll at once. */
const STEP = 40

const noop = () => {}

/** Keeps one header and the lists of several tabs in step. The list that shows leads. */
export function createHeaderScroll() {
  /** The place of that list among the tabs. */
  const active = makeSharedNumber(0)
  /** How far it is scrolled. */
  const offset = makeSharedNumber(0)
  const pull = makeSharedNumber(0)
  const lists = new Map<string, Scroller>()
  const setters = new Map<string, (list: Scrollable | null) => void>()

  let key = ''
  /** The scroll that takes the whole header away; none where it doesn't collapse. */
  let height: number | null = 0
  /** Where the lists stood when the header last could collapse. */
  let lastOffset = 0
  let isHeld = false
  let stopList = noop
  let stopPull = noop

  /** Where the list was sent: on a phone `offset` follows a little later. */
  let place = 0
  const moveList = (y: number) => {
    place = Math.max(y, 0)
    lists.get(key)?.scrollTo({ y: place, animated: false })
  }

  /** The list takes the place at which the header looks as it does now. */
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
    /** The same function for the same tab, so that its list is told only once. */
    setList(tab: string) {
      const set = (list: Scrollable | null) => {
        if (!list) return void lists.delete(tab)
        lists.set(tab, toScroller(list))
        // It may come late, or in place of another.
        if (tab === key && offset.get() > 0) reset()
      }
      const setter = setters.get(tab) ?? set
      setters.set(tab, setter)
      return setter
    },

    /** Ends what the header has set in motion. */
    stop: () => stopList(),
    handleBegin() {
      stopList()
      stopPull()
      origin = lists.has(key) ? offset.get() : 0
      place = origin
    },
    /** Gives whether the pull is long enough. */
    handleMove(distance: number) {
      moveList(origin - distance)
      if (!isHeld) pull.set(Math.min(Math.max(distance - origin, 0), PULL))
      return pull.get() === PULL
    },
    handleEnd(velocity: number) {
      restPull()
      if (velocity) stopList = decay(place, -velocity, { onStep: moveList })
    },
    /** For wheels and keys. */
    scrollBy(distance: number) {
      stopList()
      const now = offset.get()
      // A trackpad tells each frame, a wheel and a key only now and then: between those the list glides.
      if (Math.abs(distance) < STEP) return moveList(now + distance)
      const isOnItsWay = (goal - now) * distance > 0
      goal = Math.max((isOnItsWay ? goal : now) + distance, 0)
      lists.get(key)?.scrollTo({ y: goal, animated: true })
    },
    /** While it is held, the pull is as long as can be. */
    holdPull(next: boolean) {
      isHeld = next
      restPull()
    },
  }
}
