import { BackHandler } from 'react-native'
import { addBackListener, askBackListeners, type BackListener } from './backListeners'

/** The way that leads to the screen that shows. */
export type Journey = {
  /** The addresses of the screens on it, the first one at the front. */
  getTrail: () => readonly string[]
  /** Calls the listener when the trail may have changed. Gives the function that ends this. */
  subscribe: (listener: () => void) => () => void
  /** Goes one step back. False when there is none: then the system leaves the app. */
  goBack: () => boolean
  /** Opens the screen of an address. */
  open: (address: string) => void
}

/**
 * Listens to the phone's back key, or to Escape and the buttons of the browser: for sheets that close, and
 * for screens that go back within themselves. Gives the function that ends listening.
 */
export const onBackPress = (listener: BackListener): (() => void) => addBackListener(listener)

/** Lets the journey answer when no listener does. Gives the function that ends this. */
export function bindBack(journey: Journey): () => void {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => askBackListeners() || journey.goBack(),
  )
  return () => subscription.remove()
}
