import type * as phone from './device'
import { browserMetrics, browserWindow } from './metrics'

export const device: typeof phone.device = browserMetrics

/** The page's own size: unlike the visible part it stays when a keyboard or the address bar shows. */
function measure() {
  const page = globalThis.document?.documentElement
  return browserWindow({ width: page?.clientWidth ?? 0, height: page?.clientHeight ?? 0 })
}

let window = measure()
const listeners = new Set<() => void>()

globalThis.addEventListener?.('resize', () => {
  const next = measure()
  if (next.width === window.width && next.height === window.height) return
  window = next
  for (const listener of listeners) listener()
})

export const getWindow: typeof phone.getWindow = () => window

export const onWindowChange: typeof phone.onWindowChange = (listener) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
