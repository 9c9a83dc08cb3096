import { useState } from 'react'
import type { View } from 'react-native'
import type * as phone from './useWidth'

/**
 * Without `onLayout`: the browser's engine may hold on to the last event that react-native-web made, and by it to the
 * whole page of a medium that was closed.
 */
export const useWidth: typeof phone.useWidth = (guess) => {
  const [width, setWidth] = useState(guess)
  const [ref] = useState(() => createObserver(setWidth))
  return [width, { ref }]
}

function createObserver(onWidth: (width: number) => void) {
  let observer: ResizeObserver | undefined
  return (view: View | null) => {
    observer?.disconnect()
    if (!(view instanceof HTMLElement)) return
    observer = new ResizeObserver(() => onWidth(view.offsetWidth))
    observer.observe(view)
  }
}
