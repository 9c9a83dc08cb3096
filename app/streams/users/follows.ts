import { type Action, followingMedia, openToggle, USER_FOLLOW_CHANGE } from '../../core/actions'
import { createSend } from '../../core/requests/ask'
import { ofType, type Stream } from '../../core/stream'
import { getItems, isLastPage } from '../../state/lists/listView'
import { getSetting } from '../../state/settings'
import { isSignedIn } from '../../state/users/auth'
import { getCurrentUserId } from '../../state/users/me'
import { getUserById } from '../../state/users/users'
import { refetch } from '../refetches'

export const API = '/api/v2/users/follow'

/** Stores whom the user follows, and takes back on screen what the back end refuses. */
const followsStream: Stream = (actionStream, store, request) => {
  const send = createSend(actionStream, store, request)
  /** Pending requests, by the ids of the user and of the person to follow. */
  const pending = new Set<string>()

  async function onChange({ id, undo }: Action<typeof USER_FOLLOW_CHANGE>) {
    if (undo) return
    const takeBack = () => store.dispatch({ type: USER_FOLLOW_CHANGE, id, undo: true })

    // Streams run before reducers, so this is still the state before the tap.
    const state = store.getState()
    if (!isSignedIn(state)) {
      store.dispatch(openToggle('likeCTA', { userId: id, icon: 'plus' }))
      takeBack()
      return
    }

    const key = `${getCurrentUserId(state)} ${id}`
    // A second change could overtake the first.
    if (pending.has(key)) return takeBack()
    pending.add(key)
    const method = getUserById(state, id)?.following ? 'DELETE' : 'POST'
    const refuse = () => {
      takeBack()
      readFeeds()
    }
    const isStored = await send(API, { method, body: { user_id: id } }, refuse)
    pending.delete(key)
    if (isStored) readFeeds()
  }

  function readFeeds() {
    // Each change empties the feed of followed people, even one that is taken back.
    store.dispatch({ ...followingMedia(), refetch: true })
    // An empty feed of a community tells to follow people. Others stay as they are: people also follow from there.
    const state = store.getState()
    const list = 'communityPostsFollowed'
    const id = getSetting(state, 'myCommunityId') ?? ''
    if (isLastPage(state, list, id) && getItems(state, list, id).length === 0)
      store.dispatch(refetch(list, 1, id))
  }

  actionStream.pipe(ofType(USER_FOLLOW_CHANGE)).subscribe(onChange)
}

export default followsStream
