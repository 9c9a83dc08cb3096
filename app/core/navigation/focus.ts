import { createContext, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { getAppState, onAppStateChange } from '../../platform/appState'
import { onBackPress } from '../../platform/back'

/** Whether the screen around a component shows. Covered screens stay mounted. */
export const FocusContext = createContext(true)

export const useIsFocused = () => useContext(FocusContext)

const isAppInFront = () => getAppState() === 'active'

/** Whether anybody can watch the screen around a component: it shows, and the app is in front. */
export function useIsInSight() {
  const isInFront = useSyncExternalStore(onAppStateChange, isAppInFront, isAppInFront)
  return useIsFocused() && isInFront
}

/** Lets a screen or a sheet handle back steps itself, while it shows and `isWanted` is true. */
export function useBackPress(onBack: () => void, isWanted = true) {
  const isListening = useIsFocused() && isWanted
  // An effect event keeps the listener's place. A screen that subscribed anew would be asked before the sheets over it.
  const takeStep = useEffectEvent(() => {
    onBack()
    return true
  })
  useEffect(() => (isListening ? onBackPress(() => takeStep()) : undefined), [isListening])
}

const refocusListeners = new Set<() => void>()

/** Scrolls the screen that shows to its top, as when its tab is pressed once more. */
export function refocus() {
  for (const listener of refocusListeners) listener()
}

export function useRefocus(listener: () => void) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    refocusListeners.add(listener)
    return () => void refocusListeners.delete(listener)
  }, [isFocused, listener])
}
