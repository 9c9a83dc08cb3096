import { useSyncExternalStore } from 'react'
import { getWindow, onWindowChange } from '../../platform/device'
import type { WindowMetrics } from '../../platform/metrics'

/**
 * The window, or what `read` (a function made by `fromWindow`) gives for it.
 * The component is drawn again when a browser window gets another size.
 */
export function useWindow(): WindowMetrics
export function useWindow<T>(read: () => T): T
export function useWindow(read: () => unknown = getWindow) {
  return useSyncExternalStore(onWindowChange, read, read)
}
