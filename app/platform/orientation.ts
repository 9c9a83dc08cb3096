import {
  addOrientationChangeListener,
  getOrientationAsync,
  lockAsync,
  Orientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation'
import { Dimensions } from 'react-native'

/** The orientation of the interface. It follows the device only as far as the system's rotation setting allows. */
export type InterfaceOrientation =
  'PORTRAIT' | 'PORTRAIT-UPSIDEDOWN' | 'LANDSCAPE-LEFT' | 'LANDSCAPE-RIGHT'

const names: { readonly [orientation in Orientation]?: InterfaceOrientation } = {
  [Orientation.PORTRAIT_UP]: 'PORTRAIT',
  [Orientation.PORTRAIT_DOWN]: 'PORTRAIT-UPSIDEDOWN',
  [Orientation.LANDSCAPE_LEFT]: 'LANDSCAPE-LEFT',
  [Orientation.LANDSCAPE_RIGHT]: 'LANDSCAPE-RIGHT',
}

/** While an iPhone app starts, the system doesn't know its orientation yet. */
function guessOrientation(): InterfaceOrientation {
  const { width, height } = Dimensions.get('window')
  return width > height ? 'LANDSCAPE-LEFT' : 'PORTRAIT'
}

export const getOrientation = async (): Promise<InterfaceOrientation> =>
  names[await getOrientationAsync()] ?? guessOrientation()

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
