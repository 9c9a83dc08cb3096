import type { Id } from '../core/api'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getMediaById } from '../state/media/media'
import { getUploadStatus } from '../state/uploads/uploads'

/** A file that waits for its upload target has no id yet, and nothing to show. */
export function mapUploadingState(state: AppState, { id }: { id?: Id }) {
  const status = id === undefined ? undefined : getUploadStatus(state, id)
  return {
    status,
    /** Until the service has made its renditions, the medium shows the file itself. */
    media: id === undefined ? undefined : getMediaById(state, id),
    progress: status?.uploaded$,
  }
}

/** Gives a tile the upload that it shows. */
export const connectItem = connect(mapUploadingState)
