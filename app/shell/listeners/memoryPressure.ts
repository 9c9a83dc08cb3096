import { searchMemoryCleanup } from '../../core/actions'
import type { Dispatch } from '../../core/store'
import { clearImageMemory, watchMemory } from '../../platform/memory'

/** After this many warnings during one stay in the foreground, older search results are dropped, too. */
const LIMIT = 3
let warnings = 0

export const clearImageCache = () =>
  clearImageMemory().catch((error) => console.error('Failed to clear image cache:', error))

export function triggerMemoryCleanup(dispatch: Dispatch) {
  clearImageCache()
  dispatch(searchMemoryCleanup())
}

/** Frees memory when the device asks for it. Returns an unsubscribe function. */
export const setupMemoryPressureDetection = (dispatch: Dispatch) =>
  watchMemory(
    () => {
      warnings++
      console.warn(`Memory warning ${warnings} detected, clearing cache...`)
      if (warnings < LIMIT) {
        clearImageCache()
      } else {
        warnings = 0
        triggerMemoryCleanup(dispatch)
      }
    },
    () => {
      warnings = 0
      clearImageCache()
    },
  )
