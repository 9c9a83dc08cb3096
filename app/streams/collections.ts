import { isEqual } from 'es-toolkit'
import { buffer, debounceTime, groupBy } from 'rxjs'
import {
  type Action,
  COLLECTION_INFO_GET,
  COLLECTION_MEDIA_ADD,
  COLLECTION_MEDIA_INTEREST,
  COLLECTION_MEDIA_REMOVE,
  MY_COLLECTIONS_ADD,
  MY_COLLECTIONS_CREATE,
  MY_COLLECTIONS_EDIT,
  MY_COLLECTIONS_ERROR,
  MY_COLLECTIONS_REMOVE,
  MY_COLLECTIONS_UPDATE,
  openToggle,
} from '../core/actions'
import type { Collection, Id } from '../core/api'
import { createAsk, createSwitch } from '../core/requests/ask'
import { one } from '../core/requests/bodies'
import { alertFailure, type Failure } from '../core/requests/failure'
import { path } from '../core/requests/template'
import { ofType, type Stream } from '../core/stream'
import { getCollectionById } from '../state/collectionDetails'
import { lists } from '../state/lists/lists'
import { isSignedIn } from '../state/users/auth'
import { createPublish } from './publish'
import { getRefetches, getRefill } from './refetches'

export const API = '/api/v2/collections'
export const API_MEDIA = '/api/v3/collections/:id/media/:media_id'

/** The debounce of edits to a collection, in milliseconds. */
const BATCH_DELAY = 1000

/** Keeps the user's own collections, and what is in them, in step with the back end. */
const collectionsStream: Stream = (actionStream, store, request) => {
  const ask = createAsk(store, request)
  const publish = createPublish<Collection>(store, request, getCollectionById)
  const change = createSwitch(actionStream, store)
  const fail = ({ error }: Failure) =>
    store.dispatch({ type: MY_COLLECTIONS_ERROR, payload: error })

  async function onCreate({ payload, meta }: Action<typeof MY_COLLECTIONS_CREATE>) {
    const collection = {
      body: payload,
      read: one<Collection>,
      newest: lists.myCollections.path,
      isSame: ({ attributes }: Collection) =>
        attributes.title.trim() === payload.title.trim() && attributes.private === payload.private,
    }
    const { toggles } = store.getState()
    const answer = await publish(API, collection, (failure) => {
      // The form says why, unless its sheet was closed meanwhile.
      if (store.getState().toggles === toggles) fail(failure)
      else store.dispatch(alertFailure(failure))
      meta?.onReject?.()
    })
    if (!answer) return
    const { id, attributes } = answer.data
    store.dispatch({ type: MY_COLLECTIONS_ADD, id, payload: attributes })
    meta?.onSuccess?.({ id })
  }

  /** Sends the whole record. A load may have replaced the edits meanwhile, so they are laid over it again. */
  async function onEdit(id: Id, edits: readonly Action<typeof MY_COLLECTIONS_EDIT>[]) {
    const held = getCollectionById(store.getState(), id)
    if (!held) return
    const fields = Object.fromEntries(edits.map(({ field, value }) => [field, value]))
    const edited = { ...held, ...fields }
    const isStored = await ask(API, { method: 'PATCH', body: { ...edited, id } }, fail)
    if (isStored && !isEqual(held, edited)) store.dispatch({ type: COLLECTION_INFO_GET, id })
  }

  async function onRemove({ id }: Action<typeof MY_COLLECTIONS_REMOVE>) {
    const refetches = getRefetches(store.getState(), 'myCollections', [id])
    const bringBack = (failure: Failure) => {
      store.dispatch(alertFailure(failure))
      refetches.forEach(store.dispatch)
    }
    if (!(await ask(API, { method: 'DELETE', body: { id } }, bringBack))) return
    getRefill(store.getState(), 'myCollections').forEach(store.dispatch)
  }

  type Change = Action<typeof COLLECTION_MEDIA_ADD | typeof COLLECTION_MEDIA_REMOVE>

  async function onChange({ type, id, meta, undo }: Change) {
    if (undo) return
    const address = path(API_MEDIA, { id: meta.id, media_id: id })
    const send = (isIn: boolean) => request.json(address, { method: isIn ? 'PUT' : 'DELETE' })
    const takeBack = (isIn: boolean) =>
      store.dispatch({
        type: isIn ? COLLECTION_MEDIA_ADD : COLLECTION_MEDIA_REMOVE,
        id,
        meta,
        undo: true,
      })
    const answer = await change(address, type === COLLECTION_MEDIA_ADD, send, takeBack)
    if (!answer) return
    store.dispatch({ type: COLLECTION_INFO_GET, id: meta.id })
    store.dispatch({ type: MY_COLLECTIONS_UPDATE, payload: answer })
    if (type === COLLECTION_MEDIA_REMOVE) {
      getRefill(store.getState(), 'collectionMedia', meta.id).forEach(store.dispatch)
    }
  }

  const onInterest = () =>
    store.dispatch(
      isSignedIn(store.getState())
        ? openToggle('collect', { icon: null })
        : openToggle('likeCTA', { icon: 'collection' }),
    )

  actionStream.pipe(ofType(MY_COLLECTIONS_CREATE)).subscribe(onCreate)
  actionStream
    .pipe(
      ofType(MY_COLLECTIONS_EDIT),
      groupBy(({ id }) => id),
    )
    .subscribe((same) =>
      same
        .pipe(buffer(same.pipe(debounceTime(BATCH_DELAY))))
        .subscribe((edits) => onEdit(same.key, edits)),
    )
  actionStream.pipe(ofType(MY_COLLECTIONS_REMOVE)).subscribe(onRemove)
  actionStream.pipe(ofType(COLLECTION_MEDIA_ADD, COLLECTION_MEDIA_REMOVE)).subscribe(onChange)
  actionStream.pipe(ofType(COLLECTION_MEDIA_INTEREST)).subscribe(onInterest)
}

export default collectionsStream
