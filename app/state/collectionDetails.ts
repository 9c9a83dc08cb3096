import { compact } from 'es-toolkit'
import {
  AUTH_OUT,
  COLLECTION_INFO_LOAD,
  COLLECTION_MEDIA_ADD,
  COLLECTION_MEDIA_REMOVE,
  COLLECTIONS_LOAD,
  MY_COLLECTIONS_ADD,
  MY_COLLECTIONS_EDIT,
  MY_COLLECTIONS_LOAD,
  REHYDRATE,
  USER_COLLECTIONS_LOAD,
} from '../core/actions'
import type { Collection, Id } from '../core/api'
import type { AppState } from '.'
import {
  change,
  changeAll,
  type Entities,
  expireIn,
  find,
  noEntities,
  restore,
  store,
} from './entities'
import { slice } from './slice'

export type CollectionRecord = Readonly<Collection['attributes']>
export type CollectionDetails = Entities<CollectionRecord>

/** Some answers lack the figure and pictures of a collection without media, or have a number as its name. */
const toRecord = ({ attributes }: Pick<Collection, 'attributes'>): CollectionRecord => ({
  ...attributes,
  title: String(attributes.title ?? ''),
  collection_media_count: attributes.collection_media_count ?? 0,
  preview_images: compact(attributes.preview_images ?? []),
})

const addPage = (
  collections: CollectionDetails,
  { payload }: { payload: { data: readonly Collection[] } },
) => expireIn(store(collections, payload.data, toRecord), 12)

const count = (collections: CollectionDetails, id: Id, more: 1 | -1) =>
  change(collections, id, (collection) => ({
    ...collection,
    collection_media_count: collection.collection_media_count + more,
  }))

export const collectionDetails = slice<CollectionDetails>(noEntities, {
  [COLLECTIONS_LOAD]: addPage,
  [MY_COLLECTIONS_LOAD]: addPage,
  [USER_COLLECTIONS_LOAD]: addPage,
  [COLLECTION_INFO_LOAD]: (state, { payload }) => store(state, [payload.data], toRecord),
  [MY_COLLECTIONS_ADD]: (state, { id, payload }) =>
    store(state, [{ id, attributes: payload }], toRecord),
  [MY_COLLECTIONS_EDIT]: (state, { id, field, value }) =>
    change(state, id, (collection) => ({ ...collection, [field]: value })),
  [COLLECTION_MEDIA_ADD]: (state, { meta }) => count(state, meta.id, 1),
  [COLLECTION_MEDIA_REMOVE]: (state, { meta }) => count(state, meta.id, -1),
  [AUTH_OUT]: (state) =>
    changeAll(state, (collection) => (collection.private ? undefined : collection)),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.collectionDetails),
})

export const getCollectionById = (state: AppState, id: Id) => find(state.collectionDetails, id)
