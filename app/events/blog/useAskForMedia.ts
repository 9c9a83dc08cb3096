import { useCallback, useState } from 'react'
import { useDispatch } from 'react-redux'
import { MEDIA_GET } from '../../core/actions'
import type { Id } from '../../core/api'

/** Loads the media of an article: each once, however often it stands there, and not again when it can't be had. */
export function useAskForMedia() {
  const dispatch = useDispatch()
  const [asked] = useState(() => new Set<Id>())
  return useCallback(
    (id: Id) => {
      if (asked.has(id)) return
      asked.add(id)
      dispatch({ type: MEDIA_GET, id })
    },
    [asked, dispatch],
  )
}
