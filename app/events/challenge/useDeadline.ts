import { useEffect, useReducer } from 'react'
import { getDateFormats } from './deadline'

const MINUTE = 60_000

/** Checks the deadline each minute, so that a page that stays open doesn't offer a challenge that has ended. */
export function useDeadline(endDate?: string) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const deadline = getDateFormats(endDate)
  const { active } = deadline
  useEffect(() => {
    if (!active) return
    const timer = setInterval(redraw, MINUTE)
    return () => clearInterval(timer)
  }, [active])
  return deadline
}
