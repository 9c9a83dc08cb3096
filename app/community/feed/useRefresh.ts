import { useEffect, useRef, useState } from 'react'

/** Milliseconds for which the refresh indicator shows, however long the request takes. */
const INDICATOR_TIME = 2000

export function useRefresh(onRefresh: () => void) {
  const [isRefreshing, setIsRefreshing] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const refresh = () => {
    if (isRefreshing) return
    setIsRefreshing(true)
    onRefresh()
    timer.current = setTimeout(() => setIsRefreshing(false), INDICATOR_TIME)
  }
  return { isRefreshing, refresh }
}
