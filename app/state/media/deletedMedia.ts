import { AUTH_OUT, MY_MEDIA_DELETED, REHYDRATE } from '../../core/actions'
import type { Id, Time } from '../../core/api'
import type { AppState } from '..'
import { getExpireKey } from '../expiry'
import { type ByKey, get, set } from '../records'
import { slice, stay } from '../slice'

/** The media that the user has deleted. Lists that were loaded before leave them out. */
export type DeletedMedia = {
  readonly byId: ByKey<boolean>
  /** No saved list lives longer than this. */
  readonly expires?: Time
}

const none: DeletedMedia = { byId: {} }

export const deletedMedia = slice<DeletedMedia>(none, {
  [MY_MEDIA_DELETED]: ({ byId }, { ids }) => ({
    byId: ids.reduce((all, id) => set(all, id, true), byId),
    expires: getExpireKey(12),
  }),
  [REHYDRATE]: (state, { payload: { deletedMedia } }) =>
    deletedMedia ? { ...none, ...deletedMedia } : state,
  // Lists that anyone may see outlast the session too, and must still leave these media out.
  [AUTH_OUT]: stay,
})

export const isMediumDeleted = (state: AppState, id: Id) =>
  get(state.deletedMedia.byId, id) ?? false
