import type { navigate, search, searchHistoryPop } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { trimLastLetter } from '../../core/texts/text'

/** What a button that searches takes. `connectLink` gives the three handlers. */
export type SearchProps = {
  term: string
  /** Names the place of the button in the statistics. Without one, nothing is reported. */
  trackingLabel?: string
  /** Only for the statistics: every search begins with photos. */
  vertical?: 'photos' | 'videos' | 'users'
  /** What was searched for before. */
  baseTerm?: string
  /** The medium that has the term as a tag. */
  mediaId?: Id
  /** The new search takes the place of the last one. */
  historyShouldClearOnSubmit?: boolean
  search: typeof search
  navigate: typeof navigate
  pop: typeof searchHistoryPop
}

const describe = ({ trackingLabel, term, baseTerm, mediaId }: SearchProps) => {
  switch (trackingLabel) {
    case 'suggestion':
      return { category: 'search_autocomplete', action: term, label: baseTerm }
    case 'related':
      return { category: 'related_search', action: term, label: baseTerm }
    case 'media':
      return { category: 'related_tag', action: term, label: mediaId }
    case 'homepage':
      return { category: 'homepage', action: 'trending', label: term }
    default:
      return { category: 'search', action: 'external', label: term }
  }
}

/** Searches for a ready-made term, and shows the results. */
export function executeSearch(options: SearchProps) {
  const { term, trackingLabel, vertical = 'photos', historyShouldClearOnSubmit } = options
  if (historyShouldClearOnSubmit) options.pop()
  if (trackingLabel)
    trackEvent({
      name: `search_link_${trackingLabel}`,
      ...describe(options),
      property: trimLastLetter(vertical),
    })
  options.search(term)
  options.navigate('Search', { terms: term })
}
