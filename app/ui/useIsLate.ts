import { useEffect, useState } from 'react'

/** Becomes true after so many milliseconds: what comes sooner needs no sign that it is coming. */
export function useIsLate(delay: number) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), delay)
    return () => clearTimeout(timer)
  }, [delay])
  return isLate
}
