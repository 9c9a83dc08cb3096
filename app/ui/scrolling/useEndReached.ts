import { useEffect, useRef } from 'react'
import { useHasShown } from '../tabs/Prerendered'

/**
 * `FlatList` and its like tell of their end once for each length. The page that was asked for then may have failed, or
 * had nothing to show: so this asks again as soon as there is a next one to ask for.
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
