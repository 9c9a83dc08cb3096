import { createContext, useContext, useLayoutEffect, useState } from 'react'
import type * as phone from './Deferred'
import { scheduleRender } from './frameScheduler'

/** Whether the entry around is still out of sight. */
export const HiddenContext = createContext(false)

export const Deferred: typeof phone.Deferred = ({ children }) =>
  useDeferredRender(useContext(HiddenContext)) && children

/** Whether to render: when the scheduler comes to it, or at once where it can't wait. Once true, it stays so. */
export function useDeferredRender(canWait: boolean) {
  const [isReady, setIsReady] = useState(!canWait)
  if (!canWait && !isReady) setIsReady(true)
  useLayoutEffect(() => (isReady ? undefined : scheduleRender(() => setIsReady(true))), [isReady])
  return isReady
}
