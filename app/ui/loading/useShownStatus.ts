import { useState } from 'react'
import type { LoadStatus } from '../../state/loadStatus'

/**
 * A failure stays visible while it is retried. So the layout doesn't jump, and the retry button keeps the focus until
 * the answer comes.
 */
export function useShownStatus(status: LoadStatus): LoadStatus {
  const [last, setLast] = useState(status)
  if (status !== 'loading' && status !== last) setLast(status)
  return status === 'loading' && last === 'failed' ? 'failed' : status
}
