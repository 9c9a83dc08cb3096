import { difference, union } from 'es-toolkit'
import {
  type Place,
  type SharedFile,
  UPLOAD_ACCEPT,
  UPLOAD_CANCEL_REGISTER,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_DONE,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_EDIT_OPEN,
  UPLOAD_ERROR,
  UPLOAD_META_CHALLENGE_ADD,
  UPLOAD_META_CHALLENGE_ADD_ALL,
  UPLOAD_META_CHALLENGE_REMOVE,
  UPLOAD_META_CHALLENGE_REMOVE_ALL,
  UPLOAD_META_LOCATION_CHANGE,
  UPLOAD_META_TAGS_ADD,
  UPLOAD_META_TAGS_ADD_ALL,
  UPLOAD_META_TAGS_REMOVE,
  UPLOAD_META_TAGS_REMOVE_ALL,
  UPLOAD_META_TITLE_CHANGE,
  UPLOAD_PENDING,
  UPLOAD_PENDING_CANCEL,
  UPLOAD_READY,
  UPLOAD_REMOVE,
  UPLOAD_REQUEST,
  UPLOAD_RETRY,
  UPLOADS_READY,
  type UploadStatus,
} from '../../core/actions'
import type { Id, Tag } from '../../core/api'
import { MEDIA_TAG_LIMIT } from '../../core/config'
import { getFileName } from '../../platform/fileName'
import type { AppState } from '..'
import { type ByKey, get, rename, set, without, withoutIndex } from '../records'
import { lasting, slice } from '../slice'

/** What the user tells about an upload. */
export type UploadMeta = {
  readonly title?: string | null
  readonly tags: readonly Tag[]
  readonly location: Place | null
  readonly challenges: readonly Id[]
}

export type Uploads = {
  /**
   * The names of files that wait for their upload target, in the order in which they were picked. Names may repeat:
   * cameras give different photos the same one.
   */
  readonly media: readonly string[]
  /** The uploads under way, by the id that the medium will have, or one that stands in for it. */
  readonly statusById: ByKey<UploadStatus>
  readonly metaById: ByKey<UploadMeta>
  /** The uploads of the last pick, by id. */
  readonly latest: readonly Id[]
  /** Shared in from other apps; the user hasn't decided about them. */
  readonly pendingUploads: readonly SharedFile[]
  /** The form for the details is open. */
  readonly isEditing: boolean
}

const noMeta: UploadMeta = { tags: [], location: null, challenges: [] }

/** Ignores changes of an upload that was removed. */
function changeStatus(state: Uploads, id: Id, fields: Partial<UploadStatus>): Uploads {
  const held = get(state.statusById, id)
  return held ? { ...state, statusById: set(state.statusById, id, { ...held, ...fields }) } : state
}

/** Another upload target has another id, to which the upload moves. */
const moveTo = (next: Id, state: Uploads, id: Id): Uploads =>
  next === id
    ? state
    : {
        ...state,
        statusById: rename(state.statusById, id, next),
        metaById: rename(state.metaById, id, next),
        latest: state.latest.map((held) => (held === id ? next : held)),
      }

const remove = (state: Uploads, { ids }: { ids: readonly Id[] }): Uploads => ({
  ...state,
  statusById: without(state.statusById, ids),
  metaById: without(state.metaById, ids),
})

type Change = (held: UploadMeta) => Partial<UploadMeta>

/** Without ids, changes the details of every upload under way. */
const changeMeta = (state: Uploads, ids: readonly Id[] | undefined, toFields: Change): Uploads => ({
  ...state,
  metaById: (ids ?? Object.keys(state.statusById)).reduce((all, id) => {
    const held = get(all, id) ?? noMeta
    return set(all, id, { ...held, ...toFields(held) })
  }, state.metaById),
})

const addTags =
  (added: readonly Tag[]): Change =>
  ({ tags }) => ({ tags: union(tags, added).slice(0, MEDIA_TAG_LIMIT) })
const removeTags =
  (removed: readonly Tag[]): Change =>
  ({ tags }) => ({ tags: difference(tags, removed) })
const enter =
  (added: readonly Id[]): Change =>
  ({ challenges }) => ({ challenges: union(challenges, added) })
const withdraw =
  (removed: readonly Id[]): Change =>
  ({ challenges }) => ({ challenges: difference(challenges, removed) })

export const uploads = slice<Uploads>(
  {
    media: [],
    statusById: {},
    metaById: {},
    latest: [],
    pendingUploads: [],
    isEditing: false,
  },
  {
    ...lasting,
    [UPLOAD_ACCEPT]: (state, { payload }) => ({
      ...state,
      media: [...state.media, ...payload.map(getFileName)],
    }),
    [UPLOAD_CANCEL_WAITING]: (state) => ({ ...state, media: [] }),
    [UPLOADS_READY]: (state, { payload }) => ({
      ...state,
      // Names may repeat: each file takes away only one of them.
      media: payload.reduce(
        (media, { name }) => withoutIndex(media, media.indexOf(name)),
        state.media,
      ),
      statusById: payload.reduce(
        (statuses, status) => set(statuses, status.medium_id, status),
        state.statusById,
      ),
      latest: payload.map(({ medium_id }) => medium_id),
    }),

    [UPLOAD_READY]: (state, { payload, meta }) => changeStatus(state, payload.id, meta),
    [UPLOAD_REQUEST]: (state, { id, payload }) =>
      changeStatus(state, id, { task: payload, error: undefined }),
    [UPLOAD_CANCEL_REGISTER]: (state, { id, payload }) =>
      changeStatus(state, id, { cancel: payload }),
    [UPLOAD_ERROR]: (state, { id, payload }) => changeStatus(state, id, { error: payload }),
    [UPLOAD_RETRY]: (state, { id, payload }) =>
      changeStatus(moveTo(payload.id, state, id), payload.id, { ...payload, error: undefined }),
    [UPLOAD_DONE]: remove,
    [UPLOAD_REMOVE]: remove,

    [UPLOAD_PENDING]: (state, { pendingUploads }) => ({ ...state, pendingUploads }),
    [UPLOAD_PENDING_CANCEL]: (state) => ({ ...state, pendingUploads: [] }),

    [UPLOAD_META_TITLE_CHANGE]: (state, { id, payload }) =>
      changeMeta(state, [id], () => ({ title: payload })),
    [UPLOAD_META_LOCATION_CHANGE]: (state, { id, payload }) =>
      changeMeta(state, [id], () => ({ location: payload })),
    [UPLOAD_META_TAGS_ADD]: (state, { id, tags }) => changeMeta(state, [id], addTags(tags)),
    [UPLOAD_META_TAGS_REMOVE]: (state, { id, tags }) => changeMeta(state, [id], removeTags(tags)),
    [UPLOAD_META_TAGS_ADD_ALL]: (state, { ids, tags }) => changeMeta(state, ids, addTags(tags)),
    [UPLOAD_META_TAGS_REMOVE_ALL]: (state, { ids, tags }) =>
      changeMeta(state, ids, removeTags(tags)),
    [UPLOAD_META_CHALLENGE_ADD]: (state, { id, challenge }) =>
      changeMeta(state, [id], enter([challenge])),
    [UPLOAD_META_CHALLENGE_REMOVE]: (state, { id, challenge }) =>
      changeMeta(state, [id], withdraw([challenge])),
    [UPLOAD_META_CHALLENGE_ADD_ALL]: (state, { ids, challenges }) =>
      changeMeta(state, ids, enter(challenges)),
    [UPLOAD_META_CHALLENGE_REMOVE_ALL]: (state, { ids, challenges }) =>
      changeMeta(state, ids, withdraw(challenges)),

    [UPLOAD_EDIT_OPEN]: (state) => ({ ...state, isEditing: true }),
    // Closing the form retries the uploads that were given up, so their errors go.
    [UPLOAD_EDIT_CLOSE]: (state) =>
      Object.keys(state.statusById).reduce<Uploads>(
        (all, id) => changeStatus(all, id, { error: undefined }),
        { ...state, isEditing: false },
      ),
  },
)

export const getUploadStatus = (state: AppState, id: Id) => get(state.uploads.statusById, id)
export const getUploadMeta = (state: AppState, id: Id) => get(state.uploads.metaById, id) ?? noMeta
export const isUploading = (state: AppState) =>
  state.uploads.media.length > 0 || Object.keys(state.uploads.statusById).length > 0
/** How many were given up. Those that are tried again don't count. */
export const getFailedUploads = (state: AppState) =>
  Object.values(state.uploads.statusById).filter((status) => status?.error).length
/** Those that are on their way. */
export const countUploads = (state: AppState) =>
  state.uploads.media.length +
  Object.keys(state.uploads.statusById).length -
  getFailedUploads(state)
