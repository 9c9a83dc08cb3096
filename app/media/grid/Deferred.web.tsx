import { createContext, useContext, useLayoutEffect, useState } from 'react'
import type * as phone from './Deferred'
import { scheduleRender } from './frameScheduler'

/** Whether the entry around is still out of sight. */
export const HiddenContext = createContext(false)

export const Deferred: typeof phone.Deferred = ({ children }) =>
  useDeferredRender(useContext(HiddenContext)) && children

/** Whether its turn has come, or it can wait no longer. Once true, it stays so. */
export function useDeferredRender(canWait: boolean) {
  const [hasCome, setHasCome] = useState(!canWait)
  if (!canWait && !hasCome) setHasCome(true)
  useLayoutEffect(() => (hasCome ? undefined : scheduleRender(() => setHasCome(true))), [hasCome])
  return hasCome
}
