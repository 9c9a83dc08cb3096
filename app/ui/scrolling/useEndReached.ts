import { useEffect, useRef } from 'react'

/**
 * Lists of packages tell of their end once for each length. The page that was asked for then may have failed, or had
 * nothing to show: so this asks again as soon as there is a next one to ask for.
 */
export function useEndReached(items: readonly unknown[], onEndReached?: () => void) {
  const ended = useRef<readonly unknown[]>(undefined)
  useEffect(() => {
    if (ended.current === items) onEndReached?.()
  }, [items, onEndReached])
  return () => {
    if (ended.current === items) return
    ended.current = items
    onEndReached?.()
  }
}
