import { useCallback, useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { AppState } from '../../state'
import { type Action, setParams } from '../actions'
import type { Id } from '../api'

/**
 * The records that one screen has shown: another one takes the place of the last. Gives the function that goes one of
 * them back, which is false at the first. `get` asks for a record that somebody else has seen, such as the visitor that
 * one was before joining.
 */
export function useRecordHistory(routeKey: string, id: Id, get: (id: Id) => Action): () => boolean {
  const dispatch = useDispatch()
  const viewer = useSelector(({ auth }: AppState) => auth?.id)
  const shown = useRef<{ id: Id; viewer: Id | undefined }[]>([])
  useEffect(() => {
    if (shown.current.at(-1)?.id === id) shown.current.pop()
    shown.current.push({ id, viewer })
  }, [id, viewer])

  return useCallback(() => {
    const before = shown.current.at(-2)
    if (!before) return false
    shown.current.pop()
    // The tab that a link asked for was one of the last record.
    dispatch(setParams(routeKey, { id: before.id, tab: undefined }))
    if (before.viewer !== viewer) dispatch(get(before.id))
    return true
  }, [routeKey, viewer, get, dispatch])
}
