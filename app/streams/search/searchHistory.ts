import {
  type Action,
  NAVIGATE,
  SEARCH_HISTORY_POP,
  searchHistoryClear,
  setParams,
} from '../../core/actions'
import { getActiveRoute, isOpen } from '../../core/navigation/state'
import { ofType, type Stream } from '../../core/stream'

/** Keeps the searches that one can go back to in step with the search screen. */
const searchHistoryStream: Stream = (actionStream, { dispatch, getState }) => {
  /** A screen that opens anew has no earlier searches, however the last one was left. */
  function onEnter({ routeName }: Action<typeof NAVIGATE>) {
    if (routeName === 'Search' && !isOpen(getState().nav, routeName)) dispatch(searchHistoryClear())
  }

  /** The address names the search on show. */
  function onPop() {
    const { nav, search } = getState()
    const { key: screen, routeName } = getActiveRoute(nav)
    const before = search.history.at(-2)
    if (routeName === 'Search' && before) dispatch(setParams(screen, { ...before }))
  }

  actionStream.pipe(ofType(NAVIGATE)).subscribe(onEnter)
  actionStream.pipe(ofType(SEARCH_HISTORY_POP)).subscribe(onPop)
}

export default searchHistoryStream
