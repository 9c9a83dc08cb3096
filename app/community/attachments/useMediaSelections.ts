import { without } from 'es-toolkit'
import { useCallback, useState } from 'react'
import type { Id } from '../../core/api'

/** What a post or a comment takes. */
export const MOST_MEDIA = 6

/** The media that someone picks, in the order of the taps: the number on each is its place. */
export function useMediaSelections(limit = MOST_MEDIA) {
  const [selections, setSelections] = useState<readonly Id[]>([])
  const addSelection = useCallback(
    (id: Id) =>
      setSelections((held) => (held.length < limit && !held.includes(id) ? [...held, id] : held)),
    [limit],
  )
  const removeSelection = useCallback(
    (id: Id) => setSelections((held) => (held.includes(id) ? without(held, id) : held)),
    [],
  )
  const clearSelections = useCallback(() => setSelections([]), [])
  return { selections, addSelection, removeSelection, clearSelections }
}
