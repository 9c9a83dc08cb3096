import { without } from 'es-toolkit'
import { useCallback } from 'react'
import type { Id } from '../../core/api'
import type { DraftState } from '../createDraftState'

/** The most media that a post or a comment can have. */
export const MAX_MEDIA = 6

/** The media that someone picks, in the order of the taps: the number on each is its place. */
export function useMediaSelections(
  [selections, setSelections]: DraftState<readonly Id[]>,
  limit = MAX_MEDIA,
) {
  const addSelection = useCallback(
    (id: Id) =>
      setSelections((held) => (held.length < limit && !held.includes(id) ? [...held, id] : held)),
    [limit, setSelections],
  )
  const removeSelection = useCallback(
    (id: Id) => setSelections((held) => (held.includes(id) ? without(held, id) : held)),
    [setSelections],
  )
  const clearSelections = useCallback(() => setSelections([]), [setSelections])
  return { selections, addSelection, removeSelection, clearSelections }
}
