import { BackHandler } from 'react-native'
import type { BackListener, Journey } from './back.types'
import { addBackListener, askBackListeners } from './backListeners'

/**
 * Listens to the phone's back key, or to Escape and the buttons of the browser: for sheets that close, and for screens
 * that go back within themselves. Returns an unsubscribe function.
 */
export const onBackPress = (listener: BackListener): (() => void) => addBackListener(listener)

/** Lets the journey take the back steps that no listener handles. Returns an unsubscribe function. */
export function bindBack(journey: Journey): () => void {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => askBackListeners() || journey.goBack(),
  )
  return () => subscription.remove()
}
