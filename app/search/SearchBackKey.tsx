import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { searchClearSuggestions } from '../core/actions'
import { useBackPress } from '../core/navigation/focus'
import { useSuggestedTerms } from './useSuggestedTerms'

/** Takes the back steps while its screen shows. The first one closes the suggestions. */
export function SearchBackKey({ onBack }: { onBack: () => void }) {
  const dispatch = useDispatch()
  const isOpen = useSuggestedTerms().suggestions.length > 0
  const latest = useRef(onBack)
  useEffect(() => {
    latest.current = isOpen ? () => dispatch(searchClearSuggestions()) : onBack
  })
  // Always the same listener: a new one would be asked before those of sheets that opened since.
  useBackPress(
    useCallback(() => {
      latest.current()
      return true
    }, []),
  )
  return null
}
