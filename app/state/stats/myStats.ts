import { MY_STATS_LOADED } from '../../core/actions'
import { slice } from '../slice'

/** Figures about the signed-in user. */
export type MyStats = { readonly downloads: unknown; readonly views: unknown }

export const myStats = slice<MyStats>(
  { downloads: null, views: null },
  {
    [MY_STATS_LOADED]: (state, { meta, payload }) => ({ ...state, [meta.metric]: payload }),
  },
)
