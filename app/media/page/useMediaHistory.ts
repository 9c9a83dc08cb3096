import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { setParams } from '../../core/actions'
import type { Id } from '../../core/api'

/**
 * The media that one screen has shown: a similar one takes the place of the last. Gives the function that goes one
 * of them back, which is false at the first.
 */
export function useMediaHistory(routeKey: string, id: Id): () => boolean {
  const dispatch = useDispatch()
  const shown = useRef<Id[]>([])
  useEffect(() => {
    if (shown.current.at(-1) !== id) shown.current.push(id)
  }, [id])

  return useCallback(() => {
    const before = shown.current.at(-2)
    if (before === undefined) return false
    shown.current.pop()
    dispatch(setParams(routeKey, { id: before }))
    return true
  }, [routeKey, dispatch])
}
