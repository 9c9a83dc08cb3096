import { MEDIA_STATS_LOADED, MEDIA_STATS_LOADED_MULTI } from '../../core/actions'
import type { Id, MediumStats } from '../../core/api'
import type { AppState } from '..'
import { type Entities, find, noEntities, store } from '../entities'
import { slice } from '../slice'

/** How often media were seen and downloaded. Has the ids of the media. */
export type MediaStats = Entities<Readonly<MediumStats>>

export const mediaStats = slice<MediaStats>(noEntities, {
  [MEDIA_STATS_LOADED]: (state, { payload }) =>
    store(state, [payload], ({ attributes }) => attributes),
  [MEDIA_STATS_LOADED_MULTI]: (state, { payload }) => {
    const loaded = Object.entries(payload.attributes?.stats ?? {})
    return store(
      state,
      loaded.map(([id, stats]) => ({ id, stats })),
      ({ stats }, held) => ({ ...held, ...stats }),
    )
  },
})

export const getMediaStatsById = (state: AppState, id: Id) => find(state.mediaStats, id)
