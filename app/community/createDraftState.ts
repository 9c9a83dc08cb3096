import { isEqual, once } from 'es-toolkit'
import { type SetStateAction, useCallback, useEffect, useSyncExternalStore } from 'react'
import { useSelector, useStore } from 'react-redux'
import { askBeforeLeaving } from '../platform/leaving'
import type { AppState } from '../state'
import { isSignedIn } from '../state/users/auth'
import { getCurrentUserId } from '../state/users/me'

export type DraftState<Draft> = readonly [Draft, (next: SetStateAction<Draft>) => void]

type Options = {
  /** The draft stays until it is sent, however its writer leaves. Otherwise it goes with its screen. */
  isLasting?: boolean
}

/**
 * Makes a hook like `useState` for the draft that people have in a `place`. Their screen unmounts when the service ends
 * their session: the draft is there again once they have signed in, and for nobody else.
 */
export function createDraftState<Draft>(initial: Draft, { isLasting = false }: Options = {}) {
  const kept = new Map<string, Draft>()
  const listeners = new Set<() => void>()
  const subscribe = (redraw: () => void) => {
    listeners.add(redraw)
    return () => void listeners.delete(redraw)
  }
  /** A draft that outlives its screen is lost with a reload, so the browser asks first, whatever screen shows. */
  const watchReloads = once(() => askBeforeLeaving(() => kept.size > 0))

  return (place: string): DraftState<Draft> => {
    const { getState } = useStore<AppState>()
    const key = `${useSelector(getCurrentUserId)} ${place}`
    const draft = useSyncExternalStore(subscribe, () => kept.get(key) ?? initial)
    const write = useCallback(
      (next: SetStateAction<Draft>) => {
        const value = next instanceof Function ? next(kept.get(key) ?? initial) : next
        if (isEqual(value, initial)) kept.delete(key)
        else kept.set(key, value)
        if (isLasting) watchReloads()
        for (const redraw of listeners) redraw()
      },
      [key],
    )
    useEffect(
      () => () => {
        if (isLasting) return
        if (isSignedIn(getState())) kept.delete(key)
        else watchReloads()
      },
      [key, getState],
    )
    return [draft, write]
  }
}
