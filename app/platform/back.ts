import { BackHandler } from 'react-native'
import type { BackListener, Journey } from './back.types'
import { addBackListener, askBackListeners } from './backListeners'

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
