import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { setParams } from '../actions'
import type { Id } from '../api'

/**
 * The records that one screen has shown: another one takes the place of the last. Gives the function that goes one of
 * them back, which is false at the first.
 */
export function useRecordHistory(routeKey: string, id: Id): () => boolean {
  const dispatch = useDispatch()
  const shown = useRef<Id[]>([])
  useEffect(() => {
    if (shown.current.at(-1) !== id) shown.current.push(id)
  }, [id])

  return useCallback(() => {
    const before = shown.current.at(-2)
    if (before === undefined) return false
    shown.current.pop()
    // The tab that a link asked for was one of the last record.
    dispatch(setParams(routeKey, { id: before, tab: undefined }))
    return true
  }, [routeKey, dispatch])
}
