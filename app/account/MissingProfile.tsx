import { useCallback, useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { clearError, getMe } from '../core/actions'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import type { LoadStatus } from '../state/loadStatus'
import { isConnected } from '../state/network'
import { LoadState } from '../ui/loading/LoadState'

/** The loading and error state of screens that need the user's own profile. */
export function MissingProfile() {
  const dispatch = useDispatch()
  // An empty list is still a failure: its messages have been dismissed.
  const reasons = useSelector((state: AppState) => getFormError(state, 'me').error_messages)
  const isOnline = useSelector(isConnected)
  const load = useCallback(() => {
    dispatch(clearError('me'))
    dispatch(getMe())
  }, [dispatch])
  // The load at the start of the app may have failed.
  useEffect(load, [load])

  const loaded: LoadStatus = reasons ? 'failed' : 'loading'
  return <LoadState status={isOnline ? loaded : 'offline'} reason={reasons?.[0]} onRetry={load} />
}
