import { useState } from 'react'
import type { LoadStatus } from '../../state/loadStatus'

/**
 * What failed stays on show while it is asked for again: nothing jumps, and whoever pressed the button is still on it
 * when the answer comes.
 */
export function useShownStatus(status: LoadStatus): LoadStatus {
  const [last, setLast] = useState(status)
  if (status !== 'loading' && status !== last) setLast(status)
  return status === 'loading' && last === 'failed' ? 'failed' : status
}
