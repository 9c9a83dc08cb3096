import { useSyncExternalStore } from 'react'
import { useSelector } from 'react-redux'
import type { AppState } from '../state'

const nothing: readonly string[] = []

/** The suggestion that the arrow keys have marked. The focused field and the list below it share this state. */
let marked = { list: nothing, index: -1 }
const listeners = new Set<() => void>()

function mark(list: readonly string[], index: number) {
  marked = { list, index }
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
const getMarked = () => marked

/** The suggestions for the typed words, and the index of the one that the arrow keys have marked, or -1. */
export function useSuggestedTerms() {
  const terms = useSelector(({ search }: AppState) => search.suggestions)
  const { list, index } = useSyncExternalStore(subscribe, getMarked, getMarked)
  return {
    suggestions: terms,
    active: list === terms ? index : -1,
    setActive: (place: number) => mark(terms, place),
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
