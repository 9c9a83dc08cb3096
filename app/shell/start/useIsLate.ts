import { useEffect, useState } from 'react'
import { trackEvent } from '../../core/analytics/track'
import { getEarlierWait } from '../../platform/headStart'

const LATE_AFTER = 3000

/** Shared by two splashes, before and after the configuration has loaded: people see them as one wait. */
let wasLate = false

/** Becomes true when the start has taken so long that people should be told. */
export function useIsLate() {
  const [isLate, setLate] = useState(wasLate)

  useEffect(() => {
    if (wasLate) return
    const tell = () => {
      wasLate = true
      setLate(true)
      trackEvent({
        name: 'splash_loading_shown',
        category: 'network',
        action: 'startup_delay',
        property: 'loading_shown',
      })
    }
    const timer = setTimeout(tell, LATE_AFTER - getEarlierWait())
    return () => clearTimeout(timer)
  }, [])
  return isLate
}
