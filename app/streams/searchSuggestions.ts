/*
 * Fetches suggestions for the typed words and lets only the latest request deliver. `onGet` keeps
 * its action in `asked`, and typing, submitting, clearing or stepping back empties it, so an
 * answer that comes after that is dropped. `SEARCH_SUGGESTIONS_GET` must therefore follow the
 * `SEARCH_CHANGE` for the same words: in the other order the change would cancel it.
 */
import {
  type Action,
  SEARCH_CHANGE,
  SEARCH_CHANGE_AND_RUN,
  SEARCH_HISTORY_POP,
  SEARCH_SUGGESTIONS_CLEAR,
  SEARCH_SUGGESTIONS_GET,
  SEARCH_SUGGESTIONS_LOADED,
  SEARCH_USER_CHANGE_AND_RUN,
  SEARCH_VIDEO_CHANGE_AND_RUN,
} from '../core/actions'
import type { One } from '../core/api'
import { Failure } from '../core/requests/failure'
import { ofType, type Stream } from '../core/stream'

export const API = '/api/v3/search/suggestions'

type Suggestions = Action<typeof SEARCH_SUGGESTIONS_LOADED>['payload']

/** Asks how the typed words may go on. */
const searchSuggestionsStream: Stream = (actionStream, { dispatch }, request) => {
  /** What the field holds; undefined once it was submitted or left. */
  let asked: object | undefined

  async function onGet(action: Action<typeof SEARCH_SUGGESTIONS_GET>) {
    const { terms } = action.payload
    if (!terms) return
    // Compared as an object, not by its words: of two requests for `cat`, only the second may show
    // its answer.
    asked = action
    const answer = await request.json<Partial<One<Suggestions>>>(
      `${API}/${encodeURIComponent(terms)}`,
    )
    // Late suggestions would lie over the results.
    if (asked !== action || answer instanceof Failure || !answer.data) return
    dispatch({ type: SEARCH_SUGGESTIONS_LOADED, payload: answer.data })
  }

  actionStream.pipe(ofType(SEARCH_SUGGESTIONS_GET)).subscribe(onGet)
  actionStream
    .pipe(
      ofType(
        SEARCH_CHANGE,
        SEARCH_CHANGE_AND_RUN,
        SEARCH_HISTORY_POP,
        SEARCH_SUGGESTIONS_CLEAR,
        SEARCH_USER_CHANGE_AND_RUN,
        SEARCH_VIDEO_CHANGE_AND_RUN,
      ),
    )
    .subscribe(() => {
      asked = undefined
    })
}

export default searchSuggestionsStream
