import { useEffect, useEffectEvent, useState } from 'react'
import { useDispatch } from 'react-redux'
import {
  getMeWithEverything,
  MY_COLLECTIONS_REFRESH_ALL,
  refreshMe,
  refreshMyMedia,
  refreshUserLeastPopularMedia,
  refreshUserPopularMedia,
  refreshUserPosts,
} from '../core/actions'
import type { Id } from '../core/api'
import { playHaptic } from '../platform/haptics'

/** Milliseconds before the refetch: people see the indicator, and can't refresh too often. */
const DELAY = 2000

/** Refetches the user's own profile, and the content of the active tab. */
export function useRefresh(tab?: string, id?: Id) {
  const dispatch = useDispatch()
  const [isRefreshing, setIsRefreshing] = useState(false)

  const load = useEffectEvent(() => {
    dispatch(refreshMe())
    if (tab === 'media') dispatch(refreshMyMedia())
    if (tab === 'stats' && id) {
      dispatch(refreshUserPopularMedia(id))
      dispatch(refreshUserLeastPopularMedia(id))
      dispatch(getMeWithEverything())
    }
    if (tab === 'myPosts' && id) dispatch(refreshUserPosts(id))
    if (tab === 'collections') dispatch({ type: MY_COLLECTIONS_REFRESH_ALL, meta: { retry: true } })
    setIsRefreshing(false)
  })
  useEffect(() => {
    if (!isRefreshing) return
    const timer = setTimeout(load, DELAY)
    return () => clearTimeout(timer)
  }, [isRefreshing])

  const refresh = () => {
    if (isRefreshing) return
    playHaptic('impactHeavy')
    setIsRefreshing(true)
  }
  return { isRefreshing, refresh }
}
