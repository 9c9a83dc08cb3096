import { getWindow } from '../../platform/device'
import type { Window } from '../../platform/metrics'

/** A function that gives what `make` builds from the window: the same value until its size changes. */
export function fromWindow<T>(make: (window: Window) => T): () => T {
  let made: { window: Window; value: T } | undefined
  return () => {
    const window = getWindow()
    if (made?.window !== window) made = { window, value: make(window) }
    return made.value
  }
}
