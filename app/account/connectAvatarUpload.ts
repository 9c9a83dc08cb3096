import {
  alertError,
  ME_AVATAR_OUT,
  ME_AVATAR_UP,
  openToggle,
  type PickedFile,
  type ToggleMeta,
} from '../core/actions'
import { t } from '../core/texts/translation'
import { getFileName } from '../platform/fileName'
import { connect } from '../state/connect'

const actions = {
  acceptFiles: (payload: readonly PickedFile[]) => ({ type: ME_AVATAR_UP, payload }) as const,
  rejectFiles: (files: readonly PickedFile[]) => {
    const tell = (file: PickedFile) => ({
      text: t('upload.refused.invalid', { name: getFileName(file) }),
    })
    return { type: ME_AVATAR_OUT, payload: files.map(tell) } as const
  },
  onFailure: () => alertError('me', t('streams.search.sorry_error')),
  signInPrompt: (meta?: ToggleMeta) => openToggle('likeCTA', meta),
}
export type AvatarUpload = typeof actions

/** Gives a component the callbacks that upload a chosen picture as the user's avatar. */
export const connectAvatarUpload = connect(null, actions)
