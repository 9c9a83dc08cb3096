import {
  AUTH_OUT,
  MEDIA_BLOCK,
  MEDIA_UNBLOCK,
  MY_MEDIA_DELETED,
  REHYDRATE,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set } from '../records'
import { slice, stay } from '../slice'

/** The media that no list shows on this device: the user chose to hide them, or has deleted them. */
export type BlockedMedia = ByKey<boolean>

export const blockedMedia = slice<BlockedMedia>(
  {},
  {
    [MEDIA_BLOCK]: (state, { id }) => set(state, id, true),
    [MEDIA_UNBLOCK]: (state, { id }) => set(state, id, false),
    [MY_MEDIA_DELETED]: (state, { ids }) => ids.reduce((all, id) => set(all, id, true), state),
    [REHYDRATE]: (state, { payload }) => payload.blockedMedia ?? state,
    [AUTH_OUT]: stay,
  },
)

export const isMediumBlocked = (state: AppState, id: Id) => get(state.blockedMedia, id) ?? false
