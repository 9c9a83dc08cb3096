import { DOUBLE_TAP } from './doubleTap'
import type * as phone from './secondTap'

/** How far apart the two taps of a double tap may be, in points. */
const DISTANCE = 50

/** What zoomable photos, buttons and links listen to. */
const presses = ['pointerdown', 'mousedown', 'click'] as const

export const repeatable: typeof phone.repeatable = { dataSet: { repeatable: true } }

export const useSecondTap: typeof phone.useSecondTap = () => () => false

/** The pressed button. Where there is none, the page stands for it, which never goes. */
const findButton = (target: EventTarget | null) =>
  (target instanceof Element && target.closest('[tabindex], button, a')) || document.body

const isRepeatable = (button: Element) => button.matches('[data-repeatable]')

const toTap = ({ timeStamp: time, clientX: x, clientY: y, target }: MouseEvent) => {
  const button = findButton(target)
  // A button that has gone would keep its whole screen in memory.
  return { time, x, y, button: new WeakRef(button), isRepeatable: isRepeatable(button) }
}

export const guardSecondTaps: typeof phone.guardSecondTaps = () => {
  /** The last press that counted. */
  let first: ReturnType<typeof toTap> | undefined
  let isMouse = false
  /** Decided when a press begins, and kept until it ends: otherwise a slow tap's `click` would come too late. */
  let isSecond = false

  function isNear({ timeStamp, clientX, clientY }: MouseEvent) {
    if (!first || timeStamp - first.time > DOUBLE_TAP) return false
    return Math.hypot(clientX - first.x, clientY - first.y) <= DISTANCE
  }

  /** Whether the button of the first tap has gone from under the second one. It may go while the finger is down. */
  function isElsewhere({ target }: MouseEvent) {
    if (!first || (first.isRepeatable && isRepeatable(findButton(target)))) return false
    // To begin to type does no harm. Without the press, the words would go into another field.
    if (target instanceof Element && target.matches('input, textarea')) return false
    const button = first.button.deref()
    const places = [target, document.elementFromPoint(first.x, first.y)]
    return !places.some((place) => place instanceof Node && button?.contains(place))
  }

  const handlePress = (event: MouseEvent) => {
    const isStart = event.type === 'pointerdown'
    if (isStart) {
      isMouse = 'pointerType' in event && event.pointerType === 'mouse'
      isSecond = isNear(event)
    }
    // A finger that comes down may also begin to scroll, or to pinch a photo. Browsers count the clicks of a mouse, but not
    // always the taps of a finger. A key's click has the number 0.
    const isAllowed = isStart ? !isMouse : event.detail < (isMouse ? 2 : 1)
    if (isSecond && !isAllowed && isElsewhere(event)) {
      event.preventDefault()
      event.stopImmediatePropagation()
      // Who taps three times means no more than who taps twice.
      if (first) first.time = event.timeStamp
    } else if (event.type === 'click' && event.detail > 0) first = toTap(event)
  }
  for (const press of presses) addEventListener(press, handlePress, true)
}
