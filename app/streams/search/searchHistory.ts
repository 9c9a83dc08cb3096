import {
  type Action,
  AUTH_OUT,
  COME_BACK,
  NAVIGATE,
  SEARCH_HISTORY_POP,
  search,
  searchHistoryClear,
  setParams,
} from '../../core/actions'
import { getActiveRoute, getBackStack, isOpen } from '../../core/navigation/state'
import { createKey } from '../../core/searchKey'
import { ofType, type Stream } from '../../core/stream'

/** Keeps the searches that one can go back to in step with the search screen. */
const searchHistoryStream: Stream = (actionStream, { dispatch, getState }) => {
  /** A screen that opens anew has no earlier searches, however the last one was left. */
  function onEnter({ routeName }: Action<typeof NAVIGATE>) {
    if (routeName === 'Search' && !isOpen(getState().nav, routeName)) dispatch(searchHistoryClear())
  }

  /** The address in a browser names the search that shows, so the route's params must follow. */
  function onPop() {
    const { nav, search } = getState()
    const { key: screen, routeName } = getActiveRoute(nav)
    const before = search.history.at(-2)
    if (routeName === 'Search' && before) dispatch(setParams(screen, { ...before }))
  }

  /** The end of a session drops all results, so an open search screen searches again. */
  async function onSession() {
    // Waits, since a refused session leads away from the screen at once.
    await null
    const { nav, search: shown } = getState()
    const screen = getBackStack(nav).find(({ routeName }) => routeName === 'Search')
    const terms = screen?.params?.['terms']
    if (typeof terms === 'string' && createKey(terms) !== shown.key) dispatch(search(terms))
  }

  actionStream.pipe(ofType(NAVIGATE)).subscribe(onEnter)
  actionStream.pipe(ofType(AUTH_OUT, COME_BACK)).subscribe(onSession)
  actionStream.pipe(ofType(SEARCH_HISTORY_POP)).subscribe(onPop)
}

export default searchHistoryStream
