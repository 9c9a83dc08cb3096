import { useEffect, useReducer } from 'react'
import { getDateFormats } from './deadline'

const MINUTE = 60_000

/** Follows the clock: a page that stays open offers nothing that has ended. */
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
