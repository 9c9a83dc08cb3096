import { isEqual } from 'es-toolkit'
import { createSelector } from 'reselect'
import {
  UPLOAD_CANCEL,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_EDIT_OPEN,
} from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { get } from '../state/records'
import { getDailyUploadLimits } from '../state/users/me'

const getIds = createSelector(
  (state: AppState) => state.uploads.statusById,
  (statuses) => Object.keys(statuses),
  // The statuses change with each step of an upload, but the list of ids must stay the same.
  { memoizeOptions: { resultEqualityCheck: isEqual } },
)

/** Where the form for the details begins: with what was picked last, which it waits for, and not with a failed one. */
function getFirst({ uploads: { media, statusById, latest } }: AppState) {
  if (media.length > 0) return undefined
  const ids = Object.keys(statusById).filter((id) => !get(statusById, id)?.error)
  return ids.find((id) => latest.includes(id)) ?? ids[0]
}

const mapState = (state: AppState) => ({
  ...state.window,
  /** Files that wait for their upload targets. */
  pending: state.uploads.media,
  uploads: getIds(state),
  first: getFirst(state),
  isEditing: state.uploads.isEditing,
  uploadLimits: getDailyUploadLimits(state),
})

const dispatchers = {
  onOpen: () => ({ type: UPLOAD_EDIT_OPEN }) as const,
  onClose: () => ({ type: UPLOAD_EDIT_CLOSE }) as const,
  onCancelUpload: ({ id }: { id: Id }) => ({ type: UPLOAD_CANCEL, id }) as const,
  onCancelWaiting: () => ({ type: UPLOAD_CANCEL_WAITING }) as const,
}

export type UploadsProps = ReturnType<typeof mapState> & typeof dispatchers

/** For what shows all uploads under way. */
export const connectUploads = connect(mapState, dispatchers)
