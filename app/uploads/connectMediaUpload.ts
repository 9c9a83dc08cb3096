import {
  alertError,
  clearError,
  openToggle,
  type PickedFile,
  type ToggleMeta,
  UPLOAD_ACCEPT,
  UPLOAD_FAIL,
  UPLOAD_PENDING_CANCEL,
} from '../core/actions'
import type { Id } from '../core/api'
import { t } from '../core/texts/translation'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { isSignedIn } from '../state/users/auth'
import { getDailyUploadLimits } from '../state/users/me'

/** What holds for all files of one pick. */
export type UploadEntry = { challenge_id?: Id }

const mapState = (state: AppState) => ({
  isSignedIn: isSignedIn(state),
  uploadLimits: getDailyUploadLimits(state),
})

const dispatchers = {
  acceptFiles: (payload: readonly PickedFile[], meta?: UploadEntry) =>
    ({ type: UPLOAD_ACCEPT, payload, ...(meta && { meta }) }) as const,
  clearRefusals: () => clearError('uploads'),
  /** Without a preview when the file has none. */
  rejectFile: (text: string, image?: string) =>
    ({
      type: UPLOAD_FAIL,
      payload: [image ? { image, text } : text],
      meta: { errors: [text] },
    }) as const,
  removePendingUploads: () => ({ type: UPLOAD_PENDING_CANCEL }) as const,
  signInPrompt: (meta?: ToggleMeta) => openToggle('likeCTA', meta),
  onFailure: () => alertError('global', t('streams.search.sorry_error')),
}

export type MediaUpload = ReturnType<typeof mapState> & typeof dispatchers

/** Gives a component what it needs to upload the files that were chosen. */
export const connectMediaUpload = connect(mapState, dispatchers)
