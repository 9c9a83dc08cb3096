import { useSyncExternalStore } from 'react'
import { useSelector } from 'react-redux'
import type { AppState } from '../state'

const nothing: readonly string[] = []

/** A singleton, as the keyboard is: the field that has it and the list below share the mark. */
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

/** How the typed words may go on, and the place that the arrow keys have marked; -1 while there is none. */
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

/** A suggestion takes the place of the search that showed while its words were typed. */
export const toSuggestedSearch = (term: string, baseTerm: string) => ({
  term,
  baseTerm,
  trackingLabel: 'suggestion',
  historyShouldClearOnSubmit: true,
})
