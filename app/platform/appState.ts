import { AppState, type AppStateStatus } from 'react-native'

export type { AppStateStatus }

export const getAppState = () => AppState.currentState

/** A hidden page counts as "background". Gives the function that ends listening. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener)
  return () => subscription.remove()
}
