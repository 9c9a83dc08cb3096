import { lruMemoize } from 'reselect'
import {
  type Place,
  TAGS_AUTOCOMPLETE_GET,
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
} from '../core/actions'
import type { Id, Tag } from '../core/api'
import { getGooglePlacesApiKey } from '../core/config'
import type { Dispatch } from '../core/store'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { toTags } from '../state/uploads/tags'
import { getUploadMeta, getUploadStatus } from '../state/uploads/uploads'

// What people tell about the upload `id`. Every edit is stored at once, and sent when the upload is published.

type Own = { id: Id }

/** Binds handlers to the upload of a component. They are memoised, and stay the same while it shows the same one. */
const bind =
  <Handlers>(create: (dispatch: Dispatch, id: Id) => Handlers) =>
  () => {
    const getHandlers = lruMemoize(create)
    return (dispatch: Dispatch, { id }: Own) => getHandlers(dispatch, id)
  }

/** Whether all other uploads have these values too. */
function isOnAll(state: AppState, id: Id, field: 'tags' | 'challenges') {
  const values = getUploadMeta(state, id)[field]
  return Object.keys(state.uploads.statusById)
    .filter((other) => other !== id)
    .map((other) => getUploadMeta(state, other)[field])
    .every((held) => values.every((value) => held.includes(value)))
}

export const connectUploadItemError = connect((state: AppState, { id }: Own) => ({
  error: getUploadStatus(state, id)?.error,
}))

export const connectUploadTitle = connect(
  (state: AppState, { id }: Own) => ({ title: getUploadMeta(state, id).title }),
  bind((dispatch, id) => ({
    changeTitle: (payload: string | null) =>
      dispatch({ type: UPLOAD_META_TITLE_CHANGE, id, payload }),
  })),
)

export const connectUploadLocation = connect(
  (state: AppState, { id }: Own) => ({
    location: getUploadMeta(state, id).location,
    apiKey: getGooglePlacesApiKey(),
  }),
  bind((dispatch, id) => ({
    changeLocation: (payload: Place | null) =>
      dispatch({ type: UPLOAD_META_LOCATION_CHANGE, id, payload }),
  })),
)

export const connectUploadTags = connect(
  (state: AppState, { id }: Own) => ({
    tags: getUploadMeta(state, id).tags,
    autocomplete: state.tags.autocomplete,
    hasConsistentTags: isOnAll(state, id, 'tags'),
  }),
  bind((dispatch, id) => ({
    addTags(texts: readonly string[]) {
      const tags = toTags(texts)
      if (tags.length) dispatch({ type: UPLOAD_META_TAGS_ADD, id, tags })
    },
    removeTag: (tag: Tag) => dispatch({ type: UPLOAD_META_TAGS_REMOVE, id, tags: [tag] }),
    addAllTags: (ids: readonly Id[], tags: readonly Tag[]) =>
      dispatch({ type: UPLOAD_META_TAGS_ADD_ALL, ids, tags }),
    removeAllTags: (ids: readonly Id[], tags: readonly Tag[]) =>
      dispatch({ type: UPLOAD_META_TAGS_REMOVE_ALL, ids, tags }),
    loadAutocomplete: () => dispatch({ type: TAGS_AUTOCOMPLETE_GET }),
  })),
)

export const connectUploadChallenges = connect(
  (state: AppState, { id }: Own) => ({
    challenges: getUploadMeta(state, id).challenges,
    hasConsistentChallenges: isOnAll(state, id, 'challenges'),
  }),
  bind((dispatch, id) => ({
    addChallenge: (challenge: Id) => dispatch({ type: UPLOAD_META_CHALLENGE_ADD, id, challenge }),
    removeChallenge: (challenge: Id) =>
      dispatch({ type: UPLOAD_META_CHALLENGE_REMOVE, id, challenge }),
    addAllChallenges: (ids: readonly Id[], challenges: readonly Id[]) =>
      dispatch({ type: UPLOAD_META_CHALLENGE_ADD_ALL, ids, challenges }),
    removeAllChallenges: (ids: readonly Id[], challenges: readonly Id[]) =>
      dispatch({ type: UPLOAD_META_CHALLENGE_REMOVE_ALL, ids, challenges }),
  })),
)
