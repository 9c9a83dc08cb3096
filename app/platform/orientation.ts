import {
  addOrientationChangeListener,
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation'

/** How the interface stands. It follows the device only as far as the system's rotation setting allows. */
export type InterfaceOrientation =
  'PORTRAIT' | 'PORTRAIT-UPSIDEDOWN' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT' | 'UNKNOWN'

const names: Readonly<Record<Orientation, InterfaceOrientation>> = {
  [Orientation.UNKNOWN]: 'UNKNOWN',
  [Orientation.PORTRAIT_UP]: 'PORTRAIT',
  [Orientation.PORTRAIT_DOWN]: 'PORTRAIT-UPSIDEDOWN',
  [Orientation.LANDSCAPE_LEFT]: 'LANDSCAPE-LEFT',
  [Orientation.LANDSCAPE_RIGHT]: 'LANDSCAPE-RIGHT',
}

export const getOrientation = async (): Promise<InterfaceOrientation> =>
  names[await getOrientationAsync()]

/** Gives the function that ends listening. */
export function onOrientationChange(listener: () => void): () => void {
  const subscription = addOrientationChangeListener(listener)
  return () => subscription.remove()
}

/** Holds the interface upright. Gives the function that lets it turn again. */
export function lockPortrait(): () => void {
  // Some tablets allow no app to hold them.
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {})
  return () => void unlockAsync().catch(() => {})
}
