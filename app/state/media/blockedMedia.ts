import { AUTH_OUT, MEDIA_BLOCK, MEDIA_UNBLOCK, REHYDRATE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set } from '../records'
import { slice, stay } from '../slice'

/** The media that the user chose to hide: no list shows them on this device. */
export type BlockedMedia = ByKey<boolean>

export const blockedMedia = slice<BlockedMedia>(
  {},
  {
    [MEDIA_BLOCK]: (state, { id }) => set(state, id, true),
    [MEDIA_UNBLOCK]: (state, { id }) => set(state, id, false),
    [REHYDRATE]: (state, { payload }) => payload.blockedMedia ?? state,
    [AUTH_OUT]: stay,
  },
)

export const isMediumBlocked = (state: AppState, id: Id) => get(state.blockedMedia, id) ?? false
