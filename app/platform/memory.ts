import { Image } from 'expo-image'
import { AppState, Platform } from 'react-native'
import { onAppStateChange } from './appState'

/** Empties the image cache in memory, and keeps the one on disk. */
export const clearImageMemory = (): Promise<boolean> => Image.clearMemoryCache()

/**
 * Tells when the device runs short of memory, and when the app leaves the foreground. Gives the function
 * that ends it. Only Android needs the help: elsewhere this never calls.
 */
export function watchMemory(onWarning: () => void, onLeave: () => void): () => void {
  if (Platform.OS !== 'android') return () => {}
  const warnings = AppState.addEventListener('memoryWarning', onWarning)
  const stopStates = onAppStateChange((state) => {
    if (state === 'background') onLeave()
  })
  return () => {
    warnings.remove()
    stopStates()
  }
}
