import { useEffect, useState } from 'react'
import { whenIdle } from '../platform/idle'

/** Lets what is less urgent wait until the screen is there. */
export function useIsIdle() {
  const [isIdle, setIsIdle] = useState(false)
  useEffect(() => whenIdle(() => setIsIdle(true)), [])
  return isIdle
}
