import { without } from 'es-toolkit'
import { useCallback } from 'react'
import type { Id } from '../../core/api'
import { createWriting } from '../createWriting'

/** What a post or a comment takes. */
export const MOST_MEDIA = 6

const useSelections = createWriting<readonly Id[]>()

/** The media that someone picks in a `place`, in the order of the taps: the number on each is its place. */
export function useMediaSelections(place: string, limit = MOST_MEDIA) {
  const [selections, setSelections] = useSelections(place, [])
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
