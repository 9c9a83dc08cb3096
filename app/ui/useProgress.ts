import { useCallback, useSyncExternalStore } from 'react'
import type { BehaviorSubject } from 'rxjs'

/** How far a transfer is, in per cent: 0 without one. */
export function useProgress(progress?: BehaviorSubject<number>) {
  const subscribe = useCallback(
    (redraw: () => void) => {
      const subscription = progress?.subscribe(redraw)
      return () => subscription?.unsubscribe()
    },
    [progress],
  )
  return useSyncExternalStore(subscribe, () => progress?.value ?? 0)
}
