import {
  type Action,
  AUTH_FAIL,
  AUTH_OK,
  ERROR_CLEAR,
  type ErrorSection,
  type FormError,
  ME_AVATAR_OUT,
  ME_FAIL,
  ME_OK,
  ME_UNDO,
  MY_COLLECTIONS_CREATE,
  MY_COLLECTIONS_ERROR,
  UPLOAD_FAIL,
} from '../core/actions'
import type { AppState } from '.'
import { withoutIndex } from './records'
import { slice } from './slice'

export type Refusals = Action<typeof UPLOAD_FAIL>['payload']

/** Why the service refused what a form sent last, and which files were refused. They stay until dealt with. */
export type Errors = Readonly<Record<Exclude<ErrorSection, 'uploads'>, Partial<FormError>>> & {
  readonly uploads: Refusals
}

const initial: Errors = { auth: {}, me: {}, collections: {}, uploads: [] }

export const errors = slice<Errors>(initial, {
  [AUTH_FAIL]: (state, { payload }) => ({ ...state, auth: payload }),
  [AUTH_OK]: (state) => ({ ...state, auth: {}, me: {} }),
  [ME_FAIL]: (state, { payload }) => ({ ...state, me: payload }),
  [ME_OK]: (state) => ({ ...state, me: {} }),
  [ME_UNDO]: (state, { fields }) => (fields ? state : { ...state, me: {} }),
  [ME_AVATAR_OUT]: (state, { payload }) => ({
    ...state,
    me: { error_messages: payload.map(({ text }) => text) },
  }),
  [MY_COLLECTIONS_CREATE]: (state) => ({ ...state, collections: {} }),
  [MY_COLLECTIONS_ERROR]: (state, { payload }) => ({ ...state, collections: payload }),
  [UPLOAD_FAIL]: (state, { payload }) => ({ ...state, uploads: [...state.uploads, ...payload] }),
  [ERROR_CLEAR]: (state, { section, index }) => {
    if (index === undefined) return { ...state, [section]: initial[section] }
    if (section === 'uploads') return { ...state, uploads: withoutIndex(state.uploads, index) }
    const error = state[section]
    const error_messages = withoutIndex(error.error_messages ?? [], index)
    return { ...state, [section]: { ...error, error_messages } }
  },
})

export const getFormError = (state: AppState, section: Exclude<ErrorSection, 'uploads'>) =>
  state.errors[section]
export const getUploadErrors = (state: AppState) => state.errors.uploads
