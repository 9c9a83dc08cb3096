import { BehaviorSubject } from 'rxjs'
import {
  AUTH_OUT,
  ME_DOWNLOADS_ADD,
  ME_DOWNLOADS_REMOVE,
  MEDIA_DOWNLOAD,
  REHYDRATE,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set, without } from '../records'
import { slice } from '../slice'

/** 0 to 100, or `FAILED`. */
export class Progress extends BehaviorSubject<number> {
  static readonly FAILED = -999

  /** This isn't saved with the state: a download ends with the process, and its listeners can't be serialised. */
  toJSON() {
    return undefined
  }
}

export type Downloads = {
  /** Where the device keeps the file of a medium. */
  readonly filesById: ByKey<string>
  readonly progressById: ByKey<Progress>
}

export const downloads = slice<Downloads>(
  { filesById: {}, progressById: {} },
  {
    [MEDIA_DOWNLOAD]: (state, { id }) => ({
      ...state,
      progressById: set(state.progressById, id, new Progress(0)),
    }),
    [ME_DOWNLOADS_ADD]: (state, { id, payload }) => ({
      filesById: set(state.filesById, id, payload),
      progressById: without(state.progressById, [id]),
    }),
    [ME_DOWNLOADS_REMOVE]: (state, { id }) => ({
      filesById: without(state.filesById, [id]),
      progressById: without(state.progressById, [id]),
    }),
    [REHYDRATE]: (state, { payload }) => ({
      ...state,
      filesById: { ...payload.downloads?.filesById, ...state.filesById },
    }),
    // The files stay on the device. The next person must not see how the downloads of this one go on.
    [AUTH_OUT]: (state) => ({ ...state, progressById: {} }),
  },
)

export const getDownloadedFile = (state: AppState, id: Id) => get(state.downloads.filesById, id)
export const getDownloadProgress = (state: AppState, id: Id) =>
  get(state.downloads.progressById, id)
