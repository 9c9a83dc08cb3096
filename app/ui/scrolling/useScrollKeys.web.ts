import { useEffect, useEffectEvent } from 'react'
import { useIsFocused } from '../../core/navigation/focus'
import { getWindow } from '../../platform/device'
import { canScroll } from './canScroll'
import type * as phone from './useScrollKeys'

const page = () => 0.8 * getWindow().height

const distances: ReadonlyMap<string, () => number> = new Map([
  ['ArrowUp', () => -40],
  ['ArrowDown', () => 40],
  ['PageUp', () => -page()],
  ['PageDown', page],
  [' ', page],
  ['Home', () => Number.NEGATIVE_INFINITY],
  ['End', () => Number.MAX_SAFE_INTEGER],
])

export const useScrollKeys: typeof phone.useScrollKeys = (onKey, isWanted = true) => {
  const isListening = useIsFocused() && isWanted
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    const { key, target } = event
    const distance = distances.get(key)
    if (!distance || event.defaultPrevented) return
    if (event.ctrlKey || event.metaKey || event.altKey || event.shiftKey) return
    if (!(target instanceof Element) || hasKeys(target, key)) return
    event.preventDefault()
    // The last one lies over the others, and over the page.
    const sheet = [...document.querySelectorAll('[role=dialog], dialog[open]')].at(-1)
    if (!sheet) return onKey(distance())
    const scroller = [...sheet.querySelectorAll('*')].find(canScroll)
    if (scroller) scroller.scrollTop += distance()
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
