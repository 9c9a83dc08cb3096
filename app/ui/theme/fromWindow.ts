import { getWindow } from '../../platform/device'
import type { WindowMetrics } from '../../platform/metrics'

/** Memoises what `make` builds from the window, until its size changes. */
export function fromWindow<T>(make: (window: WindowMetrics) => T): () => T {
  let made: { window: WindowMetrics; value: T } | undefined
  return () => {
    const window = getWindow()
    if (made?.window !== window) made = { window, value: make(window) }
    return made.value
  }
}
