import { useDispatch } from 'react-redux'
import { searchClearSuggestions } from '../core/actions'
import { useBackPress } from '../core/navigation/focus'
import { useSuggestedTerms } from './useSuggestedTerms'

/** Handles steps back while its screen shows. If suggestions are open, a step back only closes them. */
export function SearchBackKey({ onBack }: { onBack: () => void }) {
  const dispatch = useDispatch()
  const isOpen = useSuggestedTerms().suggestions.length > 0
  useBackPress(() => {
    if (isOpen) dispatch(searchClearSuggestions())
    else onBack()
  })
  return null
}
