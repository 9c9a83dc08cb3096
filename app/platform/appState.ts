import { AppState, type AppStateStatus } from 'react-native'

export type { AppStateStatus }

export const getAppState = () => AppState.currentState

/** A hidden page counts as "background". Returns an unsubscribe function. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener)
  // Tests run this in plain node, where there is no page to hide.
  return () => subscription?.remove()
}
