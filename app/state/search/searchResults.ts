/*
 * Derives what the result lists show from the search state: the visible ids, the load status and
 * the next page to request. Everything starts from the entry in `found` under the current key, so
 * a change of key switches all selectors at once. One factory builds the same set for each kind of
 * result, and only the rule for hiding an id differs. Hidden ids are filtered on reading and stay
 * in the stored pages.
 */
import { isEqual, uniq } from 'es-toolkit'
import { createSelector, lruMemoize } from 'reselect'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { find } from '../entities'
import type { LoadStatus } from '../loadStatus'
import { isConnected } from '../network'
import { get } from '../records'
import { type Found, isComplete, noResults, type Vertical } from './search'

// All selectors are about the search on show.

const nothing: Found = {}
const getFound = ({ search }: AppState) => get(search.found, search.key) ?? nothing

export const getSpellingSuggest = (state: AppState) => getFound(state).spelling
export const getTotals = (state: AppState) => getFound(state).totals
/** Changes with each new search, repetition and change of filters: then the results show from their start. */
export const getRound = (state: AppState) => `${getFound(state).start} ${state.search.key}`

/**
 * One shared array, so that a search without related terms yields the identical value on each
 * call.
 */
const none: readonly string[] = []
export const getSuggestions = (state: AppState) => getFound(state).related ?? none
export const hasSuggestions = (state: AppState) => getSuggestions(state).length > 0

type Reasons = Pick<AppState, 'blockedMedia' | 'blockedUsers' | 'deletedMedia' | 'media'>
type IsHidden = (id: Id, reasons: Reasons) => boolean | undefined

function createSelectors(vertical: Vertical, isHidden: IsHidden) {
  const getResults = (state: AppState) => getFound(state)[vertical] ?? noResults
  const isLoading = (state: AppState) => getResults(state).requesting
  const isLastPage = (state: AppState) => isComplete(getResults(state))
  // Number keys are listed in ascending order, so pages line up whatever order they arrived in. An
  // id on two pages keeps its first place: `{ 1: [a, b], 2: [b, c] }` gives a, b, c.
  const getIds = createSelector(
    [
      (state: AppState) => getResults(state).pages,
      (state: AppState) => state.blockedMedia,
      (state: AppState) => state.blockedUsers,
      (state: AppState) => state.deletedMedia,
      (state: AppState) => state.media,
    ],
    (pages, blockedMedia, blockedUsers, deletedMedia, media) =>
      uniq(Object.values(pages).flat()).filter(
        (id) => !isHidden(id, { blockedMedia, blockedUsers, deletedMedia, media }),
      ),
    // A like changes the media, but not the list.
    { memoize: lruMemoize, memoizeOptions: { resultEqualityCheck: isEqual } },
  )

  return {
    getIds,
    // The order of the checks matters. A request pending without a connection falls through to
    // 'offline', while a fully loaded list stays 'complete' even then.
    getStatus: (state: AppState): LoadStatus => {
      const { requesting, failed, isBroken, pagination } = getResults(state)
      if (requesting && isConnected(state)) return 'loading'
      if (isLastPage(state) || (failed && !isBroken)) return 'complete'
      if (!isConnected(state)) return 'offline'
      if (isBroken) return 'failed'
      return pagination ? 'ready' : 'idle'
    },
    isLoading,
    isLastPage,
    isFailed: (state: AppState) => getResults(state).failed,
    getMessage: (state: AppState) => getResults(state).message ?? null,
    // Without pagination this is 1; after page 2 it is 3.
    nextPage: (state: AppState) => (getResults(state).pagination?.current_page ?? 0) + 1,
    canLoadMore: (state: AppState) => !isLoading(state) && !isLastPage(state),
  }
}

/**
 * A medium is hidden by its own id or through its author, who is looked up in the held media.
 */
const isMediumHidden: IsHidden = (id, { blockedMedia, blockedUsers, deletedMedia, media }) =>
  get(blockedMedia, id) ||
  get(deletedMedia.byId, id) ||
  get(blockedUsers, find(media, id)?.user ?? '')

export const photoResults = createSelectors('photos', isMediumHidden)
export const videoResults = createSelectors('videos', isMediumHidden)
const userResults = createSelectors('users', (id, { blockedUsers }) => get(blockedUsers, id))

export const results = { photos: photoResults, videos: videoResults, users: userResults }
