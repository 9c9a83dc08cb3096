import { useEffect, useEffectEvent, useState } from 'react'

type Options = {
  /** The number of pages. It may change while they play. */
  count: number
  /** Milliseconds for each page. */
  timeoutMs: number
  /** Something else has the user's attention: the story stands still, and nothing moves it. */
  isHeld: boolean
  /** Called after the last page. */
  onEnd: () => void
}

/** Holds the current page of a story, and turns it when its time is up. A pause restarts the time of the page. */
export function usePlayer({ count, timeoutMs, isHeld, onEnd }: Options) {
  const [step, setStep] = useState(0)
  const [isPaused, setIsPaused] = useState(false)
  const index = Math.max(0, Math.min(step, count - 1))
  const isRunning = !isHeld && !isPaused

  function changeItem(by: -1 | 1) {
    if (isHeld) return
    const next = Math.max(0, index + by)
    if (next >= count) return onEnd()
    setStep(next)
    setIsPaused(false)
  }
  const togglePause = () => {
    if (!isHeld) setIsPaused(!isPaused)
  }
  const resume = () => setIsPaused(false)

  const handleTimeout = useEffectEvent(() => changeItem(1))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has its full time, also in a new list.
  useEffect(() => {
    if (!isRunning) return
    const timer = setTimeout(() => handleTimeout(), timeoutMs)
    return () => clearTimeout(timer)
  }, [isRunning, timeoutMs, index, count])

  return { index, isPaused, isRunning, changeItem, togglePause, resume }
}
