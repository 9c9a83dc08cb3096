import { createContext, useContext, useEffect } from 'react'
import { onBackPress } from '../../platform/back'

/** Whether the screen around a component shows. Covered screens stay mounted. */
export const FocusContext = createContext(true)

export const useIsFocused = () => useContext(FocusContext)

/** Lets a screen answer back steps first, while it shows: `listener` gives true when it took the step. */
export function useBackPress(listener: () => boolean) {
  const isFocused = useIsFocused()
  useEffect(() => (isFocused ? onBackPress(listener) : undefined), [isFocused, listener])
}
