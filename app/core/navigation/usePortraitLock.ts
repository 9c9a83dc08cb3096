import { useEffect } from 'react'
import { lockPortrait } from '../../platform/orientation'
import { useIsFocused } from './focus'

/** Locks the orientation to portrait while the screen shows. Covered screens and tabs stay mounted. */
export function usePortraitLock() {
  const isFocused = useIsFocused()
  useEffect(() => (isFocused ? lockPortrait() : undefined), [isFocused])
}
