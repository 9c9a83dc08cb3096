import { useRef } from 'react'
import { DOUBLE_TAP } from '../../platform/doubleTap'

/**
 * For a button that does something else the second time: ignores the second press of a double press, unless what the first
 * one did `isUndone` by then.
 */
export function useSinglePress<Args extends unknown[]>(
  onPress: (...args: Args) => void,
  isUndone = false,
) {
  // Comparing times would not do: a busy device handles the second press late, but still before this timer.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  return (...args: Args) => {
    if (timer.current && !isUndone) return
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      timer.current = undefined
    }, DOUBLE_TAP)
    onPress(...args)
  }
}
