import { useEffect, useEffectEvent, useState } from 'react'
import { useStore } from 'react-redux'
import type { AppState } from '../state'
import { isSignedIn } from '../state/users/auth'
import { getCurrentUserId } from '../state/users/me'

/**
 * Makes a hook like `useState` for what people write in a `place`. Their screen is taken away when the service ends
 * their session: what they wrote is there again once they have signed in, and for nobody else.
 */
export function createWriting<Written>() {
  const kept = new Map<string, Written>()
  return (place: string, initial: Written) => {
    const { getState } = useStore<AppState>()
    const [writer] = useState(() => getCurrentUserId(getState()))
    const key = `${writer} ${place}`
    const [written, write] = useState(() => kept.get(key) ?? initial)
    const leave = useEffectEvent(() => {
      if (writer && !isSignedIn(getState())) kept.set(key, written)
    })
    useEffect(() => {
      kept.delete(key)
      return () => leave()
    }, [key])
    return [written, write] as const
  }
}
