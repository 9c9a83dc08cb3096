import { Image } from 'expo-image'
import { AppState, Platform } from 'react-native'
import { onAppStateChange } from './appState'

/** Empties the image cache in memory, and keeps the one on disk. */
export const clearImageMemory = (): Promise<boolean> => Image.clearMemoryCache()

/**
 * Calls `onWarning` when the device runs short of memory, and `onLeave` when the app leaves the foreground. Only
 * Android needs this: elsewhere neither is called. Returns an unsubscribe function.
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
