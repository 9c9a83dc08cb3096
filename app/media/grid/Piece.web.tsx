import { createContext, useContext, useLayoutEffect, useState } from 'react'
import type * as phone from './Piece'
import { takeTurn } from './turns'

/** Whether the entry around is still out of sight. */
export const HiddenContext = createContext(false)

export const Piece: typeof phone.Piece = ({ children }) =>
  useTurn(useContext(HiddenContext)) && children

/** Whether its turn has come, or it can wait no longer. Once true, it stays so. */
export function useTurn(canWait: boolean) {
  const [hasCome, setHasCome] = useState(!canWait)
  if (!canWait && !hasCome) setHasCome(true)
  useLayoutEffect(() => (hasCome ? undefined : takeTurn(() => setHasCome(true))), [hasCome])
  return hasCome
}
