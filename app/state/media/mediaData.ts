import { MEDIA_DATA_LOADED, MEDIA_EDIT_LOCATION } from '../../core/actions'
import type { Id, MediumDetails } from '../../core/api'
import type { AppState } from '..'
import { change, type Entities, find, noEntities, store } from '../entities'
import { slice } from '../slice'

/** What only the page of a medium tells: camera, place, size. Has the ids of the media. */
export type MediaDetailsRecord = Readonly<MediumDetails['attributes']>
export type MediaData = Entities<MediaDetailsRecord>

export const mediaData = slice<MediaData>(noEntities, {
  [MEDIA_DATA_LOADED]: (state, { payload }) =>
    store(state, [payload], ({ attributes }) => attributes),
  [MEDIA_EDIT_LOCATION]: (state, { medias }) =>
    medias.reduce(
      (all, { id, ...edited }) => change(all, id, (details) => ({ ...details, ...edited })),
      state,
    ),
})

export const getMediaDataById = (state: AppState, id: Id) => find(state.mediaData, id)
