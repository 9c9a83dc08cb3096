import { useEffect, useState } from 'react'
import { whenIdle } from '../platform/idle'

/** Defers what is less urgent until the screen is there. */
export function useIsIdle() {
  const [isIdle, setIsIdle] = useState(false)
  useEffect(() => whenIdle(() => setIsIdle(true)), [])
  return isIdle
}
