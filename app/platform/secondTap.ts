import { useLayoutEffect, useRef } from 'react'
import { DOUBLE_TAP } from './doubleTap'

/**
 * What a press opens shows at once in a browser, and the second tap of a double tap would press what lies at that place
 * now. So a second tap counts only while the button of the first one is still there. Phones don't tell what lies at a
 * place, and do nothing here.
 */
export function guardSecondTaps() {}

/** Props for buttons that replace each other and count each tap: two taps on "Go back" are two steps. */
export const repeatable = {}

/**
 * For what has just come: tells whether a press on it may be the second tap on what was there before. What stays mounted
 * while other things cover it says when it `isShown`. Never in a browser, where such a tap doesn't arrive.
 */
export function useSecondTap(isShown = true) {
  const start = useRef(0)
  useLayoutEffect(() => {
    if (isShown) start.current = Date.now()
  }, [isShown])
  return () => Date.now() - start.current < DOUBLE_TAP
}
