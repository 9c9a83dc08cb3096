import { useDispatch } from 'react-redux'
import { searchClearSuggestions } from '../core/actions'
import { useBackPress } from '../core/navigation/focus'
import { useSuggestedTerms } from './useSuggestedTerms'

/** Takes the back steps while its screen shows. The first one closes the suggestions. */
export function SearchBackKey({ onBack }: { onBack: () => void }) {
  const dispatch = useDispatch()
  const isOpen = useSuggestedTerms().suggestions.length > 0
  useBackPress(() => {
    if (isOpen) dispatch(searchClearSuggestions())
    else onBack()
  })
  return null
}
