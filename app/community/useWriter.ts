import { useState } from 'react'
import { useSelector } from 'react-redux'
import { getCurrentUserId } from '../state/users/me'

/**
 * A key for what someone is writing. Whoever has to sign in on the way finds it again after that; when somebody else
 * signs in, the key changes.
 */
export function useWriter() {
  const userId = useSelector(getCurrentUserId)
  const [{ writer, turn }, setTurn] = useState({ writer: userId, turn: 0 })
  if (userId && userId !== writer) setTurn({ writer: userId, turn: writer ? turn + 1 : turn })
  return turn
}
