import { useEffect, useEffectEvent } from 'react'
import { useIsFocused } from '../../core/navigation/focus'
import { canScroll } from './canScroll'
import { getShownHeight } from './getShownHeight'
import type * as phone from './useScrollKeys'

/** The last lines stay in sight, as a help to read on. */
const pageDown: phone.GetDistance = (shownHeight) => 0.8 * shownHeight
const pageUp: phone.GetDistance = (shownHeight) => -pageDown(shownHeight)

const distances: ReadonlyMap<string, phone.GetDistance> = new Map([
  ['ArrowUp', () => -40],
  ['ArrowDown', () => 40],
  ['PageUp', pageUp],
  ['PageDown', pageDown],
  [' ', pageDown],
  ['Home', () => Number.NEGATIVE_INFINITY],
  // Beyond the end of any list. Safari keeps 32 bits of it, and would take the largest integer for -1.
  ['End', () => 1e9],
])

export const useScrollKeys: typeof phone.useScrollKeys = (onKey, isWanted = true) => {
  const isListening = useIsFocused() && isWanted
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    const { key, target, shiftKey } = event
    const getDistance = shiftKey ? key === ' ' && pageUp : distances.get(key)
    if (!getDistance || event.defaultPrevented) return
    if (event.ctrlKey || event.metaKey || event.altKey) return
    if (!(target instanceof Element) || hasKeys(target, key)) return
    event.preventDefault()
    // The last one lies over the others, and over the page.
    const sheet = [...document.querySelectorAll('[role=dialog], dialog[open]')].at(-1)
    if (!sheet) return onKey(getDistance)
    const scroller = [...sheet.querySelectorAll('*')].find(canScroll)
    if (scroller) scroller.scrollTop += getDistance(getShownHeight(scroller))
  })
  useEffect(() => {
    if (!isListening) return
    const listening = new AbortController()
    document.addEventListener('keydown', handleKey, { signal: listening.signal })
    return () => listening.abort()
  }, [isListening])
}

/** Whether the key does something by itself there: in fields, on buttons, and within what scrolls. */
function hasKeys(target: Element, key: string) {
  if (target.closest('input, textarea, select, video, [contenteditable]')) return true
  const button = target.closest('a, button, [tabindex="0"]')
  // The tab that shows has nothing to press.
  if (key === ' ' && button && !button.matches('[role=tab][aria-selected=true]')) return true
  let element: Element | null = target
  while (element && element !== document.body) {
    if (canScroll(element)) return true
    element = element.parentElement
  }
  return false
}
