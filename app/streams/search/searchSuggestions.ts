/*
 * Fetches suggestions for the words in the search field and passes them on only while they still
 * fit. `typed` follows the field: `SEARCH_CHANGE` sets it, and submitting, stepping back, clearing
 * or signing out empties it. `onGet` compares it with its own words once the answer is there, so
 * `SEARCH_CHANGE` must have brought the same words by then.
 */
import {
  type Action,
  AUTH_OUT,
  SEARCH_CHANGE,
  SEARCH_CHANGE_AND_RUN,
  SEARCH_HISTORY_POP,
  SEARCH_SUGGESTIONS_CLEAR,
  SEARCH_SUGGESTIONS_GET,
  SEARCH_SUGGESTIONS_LOADED,
  SEARCH_USER_CHANGE_AND_RUN,
  SEARCH_VIDEO_CHANGE_AND_RUN,
} from '../../core/actions'
import { one } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { isSegment, path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'

export const API = '/api/v3/search/suggestions'

type Suggestions = Action<typeof SEARCH_SUGGESTIONS_LOADED>['payload']

/** Asks for completions of the typed words. */
const searchSuggestionsStream: Stream = (actionStream, { dispatch }, request) => {
  /** What the field holds; undefined once it was submitted or left. */
  let typed: string | undefined

  async function onGet({ payload: { terms } }: Action<typeof SEARCH_SUGGESTIONS_GET>) {
    // Words that are empty or that `isSegment` refuses are not put into the address, so nothing is
    // sent.
    if (!terms || !isSegment(terms)) return
    const answer = await request.json(path(`${API}/:terms`, { terms }), { read: one<Suggestions> })
    // Late suggestions would lie over the results.
    if (terms !== typed || answer instanceof Failure) return
    // If `ca` became `cat` during the wait, the answer for `ca` does not get here.
    dispatch({ type: SEARCH_SUGGESTIONS_LOADED, payload: answer.data })
  }

  actionStream.pipe(ofType(SEARCH_SUGGESTIONS_GET)).subscribe(onGet)
  actionStream.pipe(ofType(SEARCH_CHANGE)).subscribe(({ payload }) => {
    typed = payload.terms
  })
  actionStream
    .pipe(
      ofType(
        AUTH_OUT,
        SEARCH_CHANGE_AND_RUN,
        SEARCH_HISTORY_POP,
        SEARCH_SUGGESTIONS_CLEAR,
        SEARCH_USER_CHANGE_AND_RUN,
        SEARCH_VIDEO_CHANGE_AND_RUN,
      ),
    )
    .subscribe(() => {
      typed = undefined
    })
}

export default searchSuggestionsStream
