import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { MEDIA_GET_MULTI } from '../../core/actions'
import type { Id } from '../../core/api'

/**
 * Batches the requests for the media of an article. Each is requested once, however often it stands there, and not
 * again after a failure.
 */
export function useAskForMedia() {
  const dispatch = useDispatch()
  const [asked] = useState(() => new Set<Id>())
  const [waiting] = useState<Id[]>(() => [])
  return useCallback(
    (id: Id) => {
      if (asked.has(id)) return
      asked.add(id)
      waiting.push(id)
      if (waiting.length > 1) return
      queueMicrotask(() => dispatch({ type: MEDIA_GET_MULTI, ids: waiting.splice(0) }))
    },
    [asked, waiting, dispatch],
  )
}
