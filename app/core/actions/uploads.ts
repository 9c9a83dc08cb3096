import type { BehaviorSubject } from 'rxjs'
import type { PickedMedia } from '../../platform/mediaPicker'
import type { Id, Tag, UploadTarget, Url } from '../api'
import type { Keyed, None } from './shapes'

export const UPLOAD_ACCEPT = '@@upload/accept'
export const UPLOADS_READY = '@@upload/ready/multi'
export const UPLOAD_READY = '@@upload/ready'
export const UPLOAD_CANCEL = '@@upload/cancel'
export const UPLOAD_CANCEL_WAITING = '@@upload/cancel/waiting'
export const UPLOAD_CANCEL_REGISTER = '@@upload/cancel/reg'
export const UPLOAD_DONE = '@@upload/done'
export const UPLOAD_EDIT_OPEN = '@@upload/edit/open'
export const UPLOAD_EDIT_CLOSE = '@@upload/edit/close'
export const UPLOAD_ERROR = '@@upload/error'
export const UPLOAD_FAIL = '@@upload/fail'
export const UPLOAD_LIMIT_CHECK = '@@upload/limit/check'
export const UPLOAD_REMOVE = '@@upload/remove'
export const UPLOAD_REQUEST = '@@upload/request'
export const UPLOAD_RETRY = '@@upload/retry'
export const UPLOAD_PENDING = '@@upload/pending'
export const UPLOAD_PENDING_CANCEL = '@@upload/pendingcancel'
export const UPLOAD_META_TAGS_ADD = '@@upload/meta/tags/add'
export const UPLOAD_META_TAGS_REMOVE = '@@upload/meta/tags/remove'
export const UPLOAD_META_TAGS_ADD_ALL = '@@upload/meta/tags/add/all'
export const UPLOAD_META_TAGS_REMOVE_ALL = '@@upload/meta/tags/remove/all'
export const UPLOAD_META_LOCATION_CHANGE = '@@upload/meta/location'
export const UPLOAD_META_CHALLENGE_ADD = '@@upload/meta/challenge/add'
export const UPLOAD_META_CHALLENGE_ADD_ALL = '@@upload/meta/challenge/add/all'
export const UPLOAD_META_CHALLENGE_REMOVE = '@@upload/meta/challenge/remove'
export const UPLOAD_META_CHALLENGE_REMOVE_ALL = '@@upload/meta/challenge/remove/all'
export const UPLOAD_META_TITLE_CHANGE = '@@upload/meta/title'

/** A photo or video chosen on the device. */
export type PickedFile = PickedMedia & {
  exif?: Readonly<Record<string, unknown>> | null
  sourceURL?: string
}

/** A file shared in from another app. */
export type SharedFile = {
  url: string
  filename?: string
  mimeType: string
  width: number
  height: number
  /** PNG in Base64. */
  thumbnail?: string
  preview_url?: Url
  approved: boolean
  validFileType: boolean
}

/** One upload under way. */
export type UploadStatus = UploadTarget & {
  id: Id
  name: string
  /** 0 to 100. */
  uploaded$: BehaviorSubject<number>
  /** Starts the transfer. */
  request: () => Promise<unknown>
  size?: number
  task?: Promise<unknown>
  cancel?: () => void
  error?: string
}

export type Place = {
  google_place_id: string
  /** The name that was picked. It isn't sent: the service names places by itself. */
  name?: string
  longitude: number
  latitude: number
  city?: string | null
  state_code?: string | null
  country?: string | null
}

type Refusal = {
  payload: readonly (string | { image: string; text: string })[]
  meta?: {
    errors?: readonly string[]
    errorMessage?: string
    errorName?: string
    errorCause?: unknown
    errorStatus?: number
  }
}
type Ended = { ids: readonly [Id]; payload: { id: Id; name: string } }
/** Without `ids`, every upload under way. */
type Some = { ids?: readonly Id[] }

export interface UploadActions {
  /** `meta` applies to files whose upload target names no challenge. */
  [UPLOAD_ACCEPT]: { payload: readonly PickedFile[]; meta?: { challenge_id?: Id } }
  [UPLOADS_READY]: { payload: readonly UploadStatus[] }
  /** Shows the file itself until the service has made its renditions. */
  [UPLOAD_READY]: { payload: Placeholder; meta: { size?: number } }
  [UPLOAD_CANCEL]: Keyed
  /** Gives up the files that have no upload target yet. */
  [UPLOAD_CANCEL_WAITING]: None
  [UPLOAD_CANCEL_REGISTER]: Keyed & { payload: () => void }
  [UPLOAD_DONE]: Ended & { payload: { challenge_id?: Id } }
  [UPLOAD_EDIT_OPEN]: None
  [UPLOAD_EDIT_CLOSE]: None
  [UPLOAD_ERROR]: Keyed & { payload: string }
  [UPLOAD_FAIL]: Refusal
  /** A member wants to upload, though none seems to be left today: asks the service again. */
  [UPLOAD_LIMIT_CHECK]: None
  [UPLOAD_REMOVE]: Ended
  [UPLOAD_REQUEST]: Keyed & { payload: Promise<unknown> }
  /** The new status may have another id, to which the details move. */
  [UPLOAD_RETRY]: Keyed & { payload: UploadStatus }
  [UPLOAD_PENDING]: { pendingUploads: readonly SharedFile[] }
  [UPLOAD_PENDING_CANCEL]: None
  [UPLOAD_META_TAGS_ADD]: Keyed & { tags: readonly Tag[] }
  [UPLOAD_META_TAGS_REMOVE]: Keyed & { tags: readonly Tag[] }
  [UPLOAD_META_TAGS_ADD_ALL]: Some & { tags: readonly Tag[] }
  [UPLOAD_META_TAGS_REMOVE_ALL]: Some & { tags: readonly Tag[] }
  [UPLOAD_META_LOCATION_CHANGE]: Keyed & { payload: Place | null }
  [UPLOAD_META_CHALLENGE_ADD]: Keyed & { challenge: Id }
  [UPLOAD_META_CHALLENGE_ADD_ALL]: Some & { challenges: readonly Id[] }
  [UPLOAD_META_CHALLENGE_REMOVE]: Keyed & { challenge: Id }
  [UPLOAD_META_CHALLENGE_REMOVE_ALL]: Some & { challenges: readonly Id[] }
  /** Null: the user wants none. */
  [UPLOAD_META_TITLE_CHANGE]: Keyed & { payload: string | null }
}

export type Placeholder = {
  id: Id
  attributes: {
    image?: { preview: Url; small: Url; medium: Url; large: Url; download: null }
    video?: { src: Url; download: null; thumbnail: { small: Url; medium: Url; large: Url } }
    main_color: [number, number, number]
    width: number
    height: number
    tags: readonly Tag[]
    original_filename: string
    status: 'uploading' | 'uploaded'
    pending: true
    liked: false
    user: { id: Id } | null
  }
}
