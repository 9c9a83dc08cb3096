import { useEffect, useRef } from 'react'
import { useHasShown } from '../tabs/Prerendered'

/**
 * `FlatList` and similar lists report their end only once for each length. The page that was requested then may have
 * failed, or had nothing to show, so this requests the next page as soon as there is one.
 */
export function useEndReached(items: readonly unknown[], onEndReached?: () => void) {
  const ended = useRef<readonly unknown[]>(undefined)
  const hasShown = useHasShown()
  useEffect(() => {
    if (hasShown && ended.current === items) onEndReached?.()
  }, [hasShown, items, onEndReached])
  return () => {
    if (ended.current === items) return
    ended.current = items
    if (hasShown) onEndReached?.()
  }
}
