import { type FeedFilter, HOME_FILTER_CHANGE } from '../../core/actions'
import type { AppState } from '..'
import { overlay } from '../records'
import { slice } from '../slice'

/** Whose posts the community feed of the home screen shows. */
export type Home = { readonly feedFilter: FeedFilter }

export const home = slice<Home>(
  { feedFilter: 'all' },
  { [HOME_FILTER_CHANGE]: (state, { feedFilter }) => overlay(state, { feedFilter }) },
)

export const getFeedFilter = (state: AppState) => state.home.feedFilter
