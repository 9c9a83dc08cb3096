import { isEmptyObject, pickBy } from 'es-toolkit'
import {
  type Action,
  AUTH_OK,
  AUTH_OUT,
  COLLECTION_MEDIA_INTEREST,
  COMMUNITY_REACTION_INTEREST,
  ME_ACCEPTED_HERO_INVITE,
  ME_ACKNOWLEDGEMENT_SAVED,
  ME_AVATAR_REMOVE,
  ME_AVATAR_UP,
  ME_CHANGE,
  ME_FAIL,
  ME_KEEP,
  ME_LOADED,
  ME_SAVED,
  ME_UNDO,
  MEDIA_INTERESTED,
  MY_COLLECTIONS_REFRESH_ALL,
  MY_MEDIA_DELETED,
  type ProfileEdits,
  refreshMe,
  refreshMyMedia,
  refreshUserPosts,
  UPLOAD_DONE,
} from '../../core/actions'
import type { CurrentUser, Id } from '../../core/api'
import type { AppState } from '..'
import { connect } from '../connect'
import { type Participation, participation } from '../events/participation'
import { type ByKey, get, set, without } from '../records'
import { slice } from '../slice'
import { isSignedIn } from './auth'

/** The signed-in user's own profile, and what a visitor was about to do before signing in. */
export type Me = Participation & {
  readonly id: Id | null
  readonly type: CurrentUser['type']
  readonly attributes: ProfileEdits
  readonly meta: CurrentUser['meta'] | null
  /** The profile is as the service last sent it, without unsaved edits. */
  readonly fresh: boolean
  /** What the service last sent for the attributes that have unsaved edits. */
  readonly before: ProfileEdits
  /** By person: what was left unsaved in an editor, or refused with the session. The editor restores it. */
  readonly unsaved: ByKey<ProfileEdits>
  /** A new avatar is on its way. */
  readonly uploading?: boolean
  /** The medium that the last prompt was about. */
  readonly interested?: Id
}

const initial: Me = {
  id: null,
  type: 'users',
  attributes: {},
  meta: null,
  fresh: false,
  before: {},
  unsaved: {},
}

const nothing: ProfileEdits = {}

type Told = { payload: CurrentUser; sent?: ProfileEdits }

const withoutStored = (edits: ProfileEdits, sent: ProfileEdits): ProfileEdits =>
  pickBy(edits, (value, field) => value !== sent[field])

/** What the user has edited stays over what the service tells, unless it has just been stored. */
function load(state: Me, { payload, sent = {} }: Told): Me {
  const edits = withoutStored(getEdits(state), sent)
  return {
    ...state,
    ...payload,
    attributes: { ...payload.attributes, ...edits },
    // The service may leave out what is empty.
    before: pickBy({ ...state.before, ...payload.attributes }, (_, field) => field in edits),
    fresh: isEmptyObject(edits),
  }
}

/** The editor may have been left before the service answered: what it has stored needn't be restored there. */
const save = (state: Me, saved: Action<typeof ME_SAVED>): Me => ({
  ...load(state, saved),
  unsaved: set(state.unsaved, saved.payload.id, withoutStored(getUnsaved(state), saved.sent)),
})

const endUpload = (state: Me): Me => (state.uploading ? { ...state, uploading: false } : state)

const change = (state: Me, { field, value }: Action<typeof ME_CHANGE>): Me => ({
  ...state,
  attributes: { ...state.attributes, [field]: value },
  before: { [field]: state.attributes[field], ...state.before },
  fresh: false,
})

function undo(state: Me, { fields }: { fields?: readonly string[] }): Me {
  const isMeant = (field: string) => !fields || fields.includes(field)
  return {
    ...state,
    attributes: { ...state.attributes, ...pickBy(state.before, (_, field) => isMeant(field)) },
    before: pickBy(state.before, (_, field) => !isMeant(field)),
  }
}

const countMedia = (state: Me, more: number): Me => {
  const { media_count } = state.attributes
  if (media_count === undefined) return state
  return { ...state, attributes: { ...state.attributes, media_count: media_count + more } }
}

const remember = (state: Me, { id }: { id: Id }) => ({ ...state, interested: id })

export const me = slice<Me>(initial, {
  ...participation,
  [AUTH_OK]: (state, action) => ({ ...endUpload(load(state, action)), fresh: state.fresh }),
  [ME_LOADED]: (state, action) => endUpload(load(state, action)),
  [ME_SAVED]: save,
  [ME_ACKNOWLEDGEMENT_SAVED]: load,
  [ME_CHANGE]: change,
  [ME_KEEP]: (state, { edits }) =>
    state.id ? { ...state, unsaved: set(state.unsaved, state.id, edits) } : state,
  [ME_UNDO]: (state, action) => (isEdited(state) ? undo(state, action) : state),
  // Only people who sign out themselves give up their unsaved edits.
  [AUTH_OUT]: ({ id, unsaved }, { noReq }) => ({
    ...initial,
    unsaved: noReq || !id ? unsaved : without(unsaved, [id]),
  }),
  [ME_ACCEPTED_HERO_INVITE]: (state) => ({
    ...state,
    attributes: { ...state.attributes, hero_status: 'accepted' },
  }),
  [ME_AVATAR_UP]: (state) => ({ ...state, uploading: true }),
  [ME_AVATAR_REMOVE]: (state) => ({ ...state, uploading: true }),
  [ME_FAIL]: (state, { isChange }) => (isChange ? state : endUpload(state)),
  [UPLOAD_DONE]: (state) => countMedia(state, 1),
  [MY_MEDIA_DELETED]: (state, { ids }) => countMedia(state, -ids.length),

  [COLLECTION_MEDIA_INTEREST]: remember,
  [COMMUNITY_REACTION_INTEREST]: remember,
  [MEDIA_INTERESTED]: remember,
})

/** What the user has edited, and the service doesn't know yet. */
export const getEdits = ({ attributes, before }: Me): ProfileEdits =>
  pickBy(attributes, (_, field) => field in before)
export const isEdited = ({ before }: Me) => !isEmptyObject(before)
/** Which edits wait for their editor to show again. */
export const getUnsaved = ({ id, unsaved }: Me): ProfileEdits => get(unsaved, id ?? '') ?? nothing
/** Whether edits would be lost with the page, be they of somebody who has to sign in again. */
export const hasUnsaved = (me: Me): boolean =>
  isEdited(me) || Object.values(me.unsaved).some((edits) => !isEmptyObject(edits ?? nothing))

/** Until the profile has loaded, the rights of the user are unknown. */
export const hasProfile = (state: AppState) => state.me.id !== null
/** After a restart the session is there before the profile. */
export const getCurrentUserId = (state: AppState) => state.me.id ?? state.auth?.id ?? null
/** Whether `id` is the signed-in user. A medium without an author counts as somebody else's. */
export const isMe = (state: AppState, id?: Id | null) => !!id && id === getCurrentUserId(state)
export const getInterest = (state: AppState) => state.me.interested

export const isPhotographer = (state: AppState) =>
  state.me.attributes.photographer_status === 'approved'
export const isConfirmed = (state: AppState) => state.me.attributes.confirmed === true

// What the service grants. A right that it doesn't name is refused.
const getPolicy = (state: AppState) => state.me.meta?.policy
export const canUpload = (state: AppState) => getPolicy(state)?.media?.upload === true
export const canViewPosts = (state: AppState) => getPolicy(state)?.can_view_posts === true
export const canDeleteAccount = (state: AppState) => getPolicy(state)?.delete === true

type Limits = { readonly max?: number; readonly remaining?: number }
const noLimits: Limits = {}
export function getDailyUploadLimits(state: AppState): Limits {
  const limits = getPolicy(state)?.media?.daily_upload_limit
  // Where there is none, the service may send null for both.
  return limits && limits.max !== null && limits.remaining !== null ? limits : noLimits
}

/** What many components ask about the signed-in user. */
export const mapState = (state: AppState) => ({
  isSignedIn: isSignedIn(state),
  isConfirmed: isConfirmed(state),
  isPhotographer: isPhotographer(state),
  canUpload: canUpload(state),
  currentUserId: getCurrentUserId(state),
})

export const connectCurrentUser = connect(mapState, {
  onRefreshMe: refreshMe,
  onRefreshMedia: refreshMyMedia,
  onRefreshPosts: refreshUserPosts,
  onRefreshCollections: () =>
    ({ type: MY_COLLECTIONS_REFRESH_ALL, meta: { retry: true } }) as const,
})

export const connectInterest = connect((state: AppState) => ({ interest: getInterest(state) }))
