import { useEffect } from 'react'
import { trackEvent } from '../core/analytics/track'
import { trimLastLetter } from '../core/texts/text'
import { connect } from '../state/connect'
import type { Vertical } from '../state/search/search'
import { useHasShown } from '../ui/tabs/Prerendered'
import SearchFoot from './SearchFoot'

/** In place of the results of a search that has found none. */
export function SearchEmpty({ vertical, searchKey }: { vertical: Vertical; searchKey: string }) {
  const hasShown = useHasShown()
  useEffect(() => {
    if (!hasShown) return
    const property = trimLastLetter(vertical)
    trackEvent({ category: 'search_no_results', action: 'internal', label: searchKey, property })
  }, [hasShown, vertical, searchKey])
  return <SearchFoot isEmpty vertical={vertical} />
}

export default connect(({ search }) => ({ searchKey: search.key }))(SearchEmpty)
