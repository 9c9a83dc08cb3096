import {
  back,
  navigate,
  search,
  searchChange,
  searchClearSuggestions,
  searchGetSuggestions,
  searchHistoryPop,
  searchRun,
  searchUser,
  searchUserRun,
  searchVideo,
  searchVideoRun,
} from '../../core/actions'
import type { AppState } from '..'
import { connect } from '../connect'

const handlers = {
  back,
  navigate,
  pop: searchHistoryPop,
  search,
  searchChange,
  searchClearSuggestions,
  searchGetSuggestions,
  searchRun,
  searchUser,
  searchUserRun,
  searchVideo,
  searchVideoRun,
}

export type SearchHandlers = typeof handlers

/** Leaves out the typed words, so that the buttons around the input aren't drawn again for each letter. */
const readField = ({ search: { terms, history } }: AppState) => ({
  isEmpty: terms === '',
  previousKey: history.at(-1)?.key,
  historyLength: history.length,
})

export type SearchFieldProps = ReturnType<typeof readField> & SearchHandlers

export const connectSearchField = connect(readField, handlers)

/** For what starts a search without showing one. */
export const connectLink = connect(null, handlers)
