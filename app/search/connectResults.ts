import { lruMemoize } from 'reselect'
import { navigate, searchMore, searchUserMore, searchVideoMore } from '../core/actions'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import type { Vertical } from '../state/search/search'
import { getRound, results } from '../state/search/searchResults'

const askers = { photos: searchMore, videos: searchVideoMore, users: searchUserMore }

/** Connects a list to the current search: it gets one kind of result, and its `Paging`. */
export function connectResults(vertical: Vertical) {
  const { getIds, getStatus } = results[vertical]
  const mapState = () => {
    // Memoised, since a new callback on each render would have the list request more each time.
    const getTrigger = lruMemoize((ask: (key: string) => void, key: string) => () => ask(key))
    return (state: AppState) => ({
      getTrigger,
      items: getIds(state),
      round: getRound(state),
      searchKey: state.search.key,
      status: getStatus(state),
    })
  }
  return connect(
    mapState,
    { ask: askers[vertical], navigate },
    ({ getTrigger, ...shown }, { ask, navigate }, own: object) => {
      const onRetry = getTrigger(ask, shown.searchKey)
      const onTrigger = shown.status === 'ready' ? onRetry : undefined
      return { ...own, ...shown, vertical, navigate, onRetry, onTrigger }
    },
  )
}
