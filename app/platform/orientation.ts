import {
  addOrientationChangeListener,
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation'

/** The orientation of the interface. It follows the device only as far as the system's rotation setting allows. */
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

/** Returns an unsubscribe function. */
export function onOrientationChange(listener: () => void): () => void {
  const subscription = addOrientationChangeListener(listener)
  return () => subscription.remove()
}

/** Locks the interface to portrait. Returns a function that unlocks it. */
export function lockPortrait(): () => void {
  // Some tablets let no app lock the orientation.
  lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {})
  return () => void unlockAsync().catch(() => {})
}
