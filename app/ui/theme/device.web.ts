import { Dimensions } from 'react-native'
import type * as phone from './device'
import { browserMetrics, browserWindow } from './metrics'

export const device: typeof phone.device = browserMetrics

let current = browserWindow(Dimensions.get('window'))

/** The window as it is now; the same record until its size changes. */
export const getWindow: typeof phone.getWindow = () => {
  const size = Dimensions.get('window')
  if (size.width !== current.width || size.height !== current.height) current = browserWindow(size)
  return current
}

export const onWindowChange: typeof phone.onWindowChange = (listener) => {
  const subscription = Dimensions.addEventListener('change', listener)
  return () => subscription.remove()
}
