import type { CurrentUser, Id, Medium } from '../api'
import type { FormError } from './auth'
import { listGetter, listRefresher } from './requests'
import type {
  Callbacks,
  Keyed,
  ListFailure,
  ListRequest,
  ListResult,
  None,
  Redirect,
  Retry,
} from './shapes'
import type { PickedFile } from './uploads'

export const ME_OK = '@@me/ok'
export const ME_GET = '@@me/get'
export const ME_FAIL = '@@me/fail'
export const ME_SAVE = '@@me/save'
export const ME_SAVED = '@@me/saved'
export const ME_CHANGE = '@@me/change'
export const ME_UNDO = '@@me/undo'
export const ME_KEEP = '@@me/keep'
export const ME_LOADED = '@@me/loaded'
export const ME_PASSWORD = '@@me/password'
export const ME_ACCEPT_HERO_INVITE = '@@me/accept_hero_invite'
export const ME_ACCEPTED_HERO_INVITE = '@@me/accepted_hero_invite'
export const ME_DELETE_REQUEST = '@@me/delete_request'
export const ME_ACKNOWLEDGEMENT_SAVE = '@@me/acknowledgement/save'
export const ME_ACKNOWLEDGEMENT_SAVED = '@@me/acknowledgement/saved'
export const ME_OK_MULTI = '@@me/ok/multi'
export const ME_GET_MULTI = '@@me/get/multi'
export const ME_FAIL_MULTI = '@@me/fail/multi'
export const ME_AVATAR_UP = '@@me/avatar/upload'
export const ME_AVATAR_OUT = '@@me/avatar/reject'
export const ME_AVATAR_REMOVE = '@@me/avatar/remove'
export const ME_LIKES_GET = '@@me/likes/get'
export const ME_LIKES_FAIL = '@@me/likes/fail'
export const ME_LIKES_LOAD = '@@me/likes/load'
export const ME_LIKES_ADD = '@@me/likes/add'
export const ME_LIKES_REMOVE = '@@me/likes/remove'
export const ME_DOWNLOADS_GET = '@@me/downloads/get'
export const ME_DOWNLOADS_FAIL = '@@me/downloads/fail'
export const ME_DOWNLOADS_LOAD = '@@me/downloads/load'
export const ME_DOWNLOADS_ADD = '@@me/downloads/add'
export const ME_DOWNLOADS_REMOVE = '@@me/downloads/remove'
export const ME_FEATUREDUPLOADS_GET = '@@me/featureduploads/get'
export const ME_FEATUREDUPLOADS_FAIL = '@@me/featureduploads/fail'
export const ME_FEATUREDUPLOADS_LOAD = '@@me/featureduploads/load'

type Attributes = CurrentUser['attributes']
/** New values of some attributes. */
export type ProfileEdits = Readonly<Partial<Attributes>>
/** One attribute and its new value. */
export type ProfileEdit = {
  [K in keyof Attributes]: { field: K; value: Attributes[K] }
}[keyof Attributes]

export interface MeActions {
  /** A request about the profile ended well. */
  [ME_OK]: None
  /** Does nothing while the profile is fresh, unless `refresh`. */
  [ME_GET]: { meta?: Retry; refresh?: true }
  /** `isChange`: only a change was refused, and an avatar that is being uploaded isn't concerned. */
  [ME_FAIL]: Partial<Redirect> & { payload: FormError; isChange?: boolean }
  /** Stores what `ME_CHANGE` has edited. */
  [ME_SAVE]: Callbacks
  /** `sent`: the edits that this save sent to the service. */
  [ME_SAVED]: { payload: CurrentUser; sent: ProfileEdits }
  [ME_CHANGE]: ProfileEdit
  /** Reverts unsaved edits: all of them, or only those of `fields`. */
  [ME_UNDO]: { fields?: readonly string[] }
  /** Replaces the edits that are kept until their editor shows again. */
  [ME_KEEP]: { edits: ProfileEdits }
  [ME_LOADED]: { payload: CurrentUser }
  /** No screen sends it yet. */
  [ME_PASSWORD]: { current_password: string; password: string; onSuccess?: () => void }
  [ME_ACCEPT_HERO_INVITE]: None
  [ME_ACCEPTED_HERO_INVITE]: None
  [ME_DELETE_REQUEST]: Callbacks
  [ME_ACKNOWLEDGEMENT_SAVE]: { key: string }
  [ME_ACKNOWLEDGEMENT_SAVED]: { payload: CurrentUser }
  /** Everything that the own profile shows. */
  [ME_GET_MULTI]: None
  [ME_OK_MULTI]: None
  [ME_FAIL_MULTI]: Redirect
  /** Uploads the first of the files. */
  [ME_AVATAR_UP]: { payload: readonly PickedFile[] }
  /** Why the chosen files can't be an avatar, as texts for the user. */
  [ME_AVATAR_OUT]: { payload: readonly { text: string }[] }
  /** No screen sends it yet. */
  [ME_AVATAR_REMOVE]: None
  [ME_LIKES_GET]: ListRequest
  [ME_LIKES_FAIL]: ListFailure
  [ME_LIKES_LOAD]: ListResult<Medium>
  [ME_LIKES_ADD]: Keyed
  [ME_LIKES_REMOVE]: Keyed
  [ME_DOWNLOADS_GET]: ListRequest
  [ME_DOWNLOADS_FAIL]: ListFailure
  [ME_DOWNLOADS_LOAD]: ListResult<Medium>
  /** A medium was saved on the device, at the path `payload`. */
  [ME_DOWNLOADS_ADD]: Keyed & { payload: string }
  /** The saved file is gone; the medium stays in the list. */
  [ME_DOWNLOADS_REMOVE]: Keyed
  [ME_FEATUREDUPLOADS_GET]: ListRequest
  [ME_FEATUREDUPLOADS_FAIL]: ListFailure
  [ME_FEATUREDUPLOADS_LOAD]: ListResult<Medium>
}

export const undoMe = (fields?: readonly string[]) => ({ type: ME_UNDO, fields }) as const
export const keepEdits = (edits: ProfileEdits) => ({ type: ME_KEEP, edits }) as const
export const getMe = () => ({ type: ME_GET, meta: { retry: true } }) as const
export const refreshMe = () => ({ type: ME_GET, refresh: true }) as const
export const getMeWithEverything = () => ({ type: ME_GET_MULTI }) as const
export const getMeLikes = listGetter(ME_LIKES_GET)
export const refreshMeLikes = listRefresher(ME_LIKES_GET)
export const getMeDownloads = listGetter(ME_DOWNLOADS_GET)
export const refreshMeDownloads = listRefresher(ME_DOWNLOADS_GET)
export const getMeFeaturedUploads = listGetter(ME_FEATUREDUPLOADS_GET)
export const refreshMeFeaturedUploads = listRefresher(ME_FEATUREDUPLOADS_GET)
export const forgetDownload = (id: Id) => ({ type: ME_DOWNLOADS_REMOVE, id }) as const
