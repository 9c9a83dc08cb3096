import { useEffect } from 'react'
import { lockPortrait } from '../../platform/orientation'
import { useIsFocused } from './focus'

/** Holds the interface upright while the screen shows. Covered screens and tabs stay mounted. */
export function useUprightScreen() {
  const isFocused = useIsFocused()
  useEffect(() => (isFocused ? lockPortrait() : undefined), [isFocused])
}
