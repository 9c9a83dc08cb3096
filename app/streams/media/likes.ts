import {
  type Action,
  ME_LIKES_ADD,
  ME_LIKES_REMOVE,
  MEDIA_LIKE_CHANGE,
  openToggle,
} from '../../core/actions'
import { createSwitch } from '../../core/requests/ask'
import { anything } from '../../core/requests/bodies'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { getMediaById } from '../../state/media/media'
import { isSignedIn } from '../../state/users/auth'
import { getRefill } from '../refetches'

export const API = '/api/v3/media'

/** Stores likes on the back end, and takes back on screen what it refuses. */
const likesStream: Stream = (actionStream, store, request) => {
  const change = createSwitch(actionStream, store)

  async function onChange({ id, undo }: Action<typeof MEDIA_LIKE_CHANGE>) {
    if (undo) return
    const takeBack = () => store.dispatch({ type: MEDIA_LIKE_CHANGE, id, undo: true })

    // Streams run before reducers, so this is still the state before the tap.
    const state = store.getState()
    if (!isSignedIn(state)) {
      store.dispatch(openToggle('likeCTA', { mediaId: id, icon: 'heart' }))
      takeBack()
      return
    }

    const wasLiked = getMediaById(state, id)?.liked
    const address = path(`${API}/:id/like`, { id })
    const send = (isLiked: boolean) =>
      request.json(address, { method: isLiked ? 'POST' : 'DELETE', read: anything })
    const isStored = await change(id, !wasLiked, send, takeBack)
    if (!isStored) return
    store.dispatch({ type: wasLiked ? ME_LIKES_REMOVE : ME_LIKES_ADD, id })
    if (wasLiked) getRefill(store.getState(), 'myLikes').forEach(store.dispatch)
  }

  actionStream.pipe(ofType(MEDIA_LIKE_CHANGE)).subscribe(onChange)
}

export default likesStream
