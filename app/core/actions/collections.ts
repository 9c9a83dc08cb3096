import type { Collection, Id, Medium } from '../api'
import type { FormError } from './auth'
import { keyedListGetter, listGetter, listRefresher } from './requests'
import type {
  DetailResult,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  ListFailure,
  ListRequest,
  ListResult,
  None,
  Optimistic,
  RecordFailure,
  Redirect,
  Retry,
} from './shapes'

export const COLLECTIONS_GET = '@@collections/get'
export const COLLECTIONS_FAIL = '@@collections/fail'
export const COLLECTIONS_LOAD = '@@collections/load'
export const MY_COLLECTIONS_GET = '@@collections/my/get'
export const MY_COLLECTIONS_FAIL = '@@collections/my/fail'
export const MY_COLLECTIONS_LOAD = '@@collections/my/load'
export const MY_COLLECTIONS_GET_ALL = '@@collections/my/get/all'
export const MY_COLLECTIONS_FAIL_ALL = '@@collections/my/fail/all'
export const MY_COLLECTIONS_LOAD_ALL = '@@collections/my/load/all'
export const MY_COLLECTIONS_REFRESH_ALL = '@@collections/my/refresh/all'
export const MY_COLLECTIONS_ADD = '@@collections/my/add'
export const MY_COLLECTIONS_CREATE = '@@collections/my/create'
export const MY_COLLECTIONS_EDIT = '@@collections/my/edit'
export const MY_COLLECTIONS_ERROR = '@@collections/my/error'
export const MY_COLLECTIONS_REMOVE = '@@collections/my/remove'
export const MY_COLLECTIONS_UPDATE = '@@collections/my/update'
export const COLLECTION_INFO_GET = '@@collections/info/get'
export const COLLECTION_INFO_FAIL = '@@collections/info/fail'
export const COLLECTION_INFO_LOAD = '@@collections/info/load'
export const COLLECTION_PAGE_GET = '@@collections/page/get'
export const COLLECTION_PAGE_FAIL = '@@collections/page/fail'
export const COLLECTION_PAGE_LOAD = '@@collections/page/load'
export const COLLECTION_MEDIA_GET = '@@collections/media/get'
export const COLLECTION_MEDIA_FAIL = '@@collections/media/fail'
export const COLLECTION_MEDIA_LOAD = '@@collections/media/load'
export const COLLECTION_MEDIA_ADD = '@@collections/media/add'
export const COLLECTION_MEDIA_REMOVE = '@@collections/media/remove'
export const COLLECTION_MEDIA_INTEREST = '@@collections/media/interested'

type Attributes = Collection['attributes']
type Edit = { [K in keyof Attributes]: { field: K; value: Attributes[K] } }[keyof Attributes]

/** `id` is the medium, `meta.id` the collection. Each action undoes the other when `undo` is true. */
type Membership = Keyed & Optimistic & { meta: Keyed }

export interface CollectionActions {
  [COLLECTIONS_GET]: ListRequest
  [COLLECTIONS_FAIL]: ListFailure
  [COLLECTIONS_LOAD]: ListResult<Collection>
  [MY_COLLECTIONS_GET]: ListRequest
  [MY_COLLECTIONS_FAIL]: ListFailure
  [MY_COLLECTIONS_LOAD]: ListResult<Collection>
  /** The own collections, downloads, likes and featured uploads. */
  [MY_COLLECTIONS_GET_ALL]: None
  [MY_COLLECTIONS_FAIL_ALL]: Redirect
  [MY_COLLECTIONS_LOAD_ALL]: None
  [MY_COLLECTIONS_REFRESH_ALL]: { meta: Retry }
  /** The service has made a collection. */
  [MY_COLLECTIONS_ADD]: Keyed & { payload: Attributes }
  [MY_COLLECTIONS_CREATE]: {
    payload: Pick<Attributes, 'title' | 'description' | 'private'>
    meta?: { onSuccess?: (made: Keyed) => void; onReject?: () => void }
  }
  /** No screen sends it yet. */
  [MY_COLLECTIONS_EDIT]: Keyed & Edit
  [MY_COLLECTIONS_ERROR]: { payload: FormError }
  /** No screen sends it yet. */
  [MY_COLLECTIONS_REMOVE]: Keyed
  /** The service has stored what changed in a collection. */
  [MY_COLLECTIONS_UPDATE]: { payload: unknown }
  [COLLECTION_INFO_GET]: Keyed & { meta?: Retry }
  [COLLECTION_INFO_FAIL]: RecordFailure
  [COLLECTION_INFO_LOAD]: DetailResult<Collection>
  /** No screen sends it yet. */
  [COLLECTION_PAGE_GET]: { params: Keyed }
  [COLLECTION_PAGE_FAIL]: { params: Keyed } & Redirect
  [COLLECTION_PAGE_LOAD]: { params: Keyed }
  [COLLECTION_MEDIA_GET]: KeyedListRequest
  [COLLECTION_MEDIA_FAIL]: KeyedListFailure
  [COLLECTION_MEDIA_LOAD]: KeyedListResult<Medium>
  [COLLECTION_MEDIA_ADD]: Membership
  [COLLECTION_MEDIA_REMOVE]: Membership
  /** Opens the sheet of collections for a medium. */
  [COLLECTION_MEDIA_INTEREST]: Keyed
}

export const getCollections = listGetter(COLLECTIONS_GET)
export const getMyCollections = listGetter(MY_COLLECTIONS_GET)
export const refreshMyCollections = listRefresher(MY_COLLECTIONS_GET)
export const getCollectionMedia = keyedListGetter(COLLECTION_MEDIA_GET)
export const addToCollection = (id: Id, collectionId: Id) =>
  ({ type: COLLECTION_MEDIA_ADD, id, meta: { id: collectionId } }) as const
export const removeFromCollection = (id: Id, collectionId: Id) =>
  ({ type: COLLECTION_MEDIA_REMOVE, id, meta: { id: collectionId } }) as const
