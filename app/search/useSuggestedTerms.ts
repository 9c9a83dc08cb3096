import { useSyncExternalStore } from 'react'
import { useSelector } from 'react-redux'
import type { AppState } from '../state'

/** The suggestion that the arrow keys have marked. The focused field and the list below it share this state. */
let marked = ''
const listeners = new Set<() => void>()

function mark(term: string) {
  marked = term
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
const getMarked = () => marked

/**
 * The suggestions for the typed words, and the index of the one that the arrow keys have marked, or -1. It stays marked
 * when a late answer brings other suggestions around it.
 */
export function useSuggestedTerms() {
  const terms = useSelector(({ search }: AppState) => search.suggestions)
  const term = useSyncExternalStore(subscribe, getMarked, getMarked)
  return {
    suggestions: terms,
    active: terms.indexOf(term),
    setActive: (place: number) => mark(terms[place] ?? ''),
  }
}

export const suggestionsId = 'search-suggestions'

/** A search for a suggestion. In the history, it replaces the search that showed while its words were typed. */
export const toSuggestedSearch = (term: string, baseTerm: string) => ({
  term,
  baseTerm,
  trackingLabel: 'suggestion',
  historyShouldClearOnSubmit: true,
})
