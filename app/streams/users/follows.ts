import { type Action, followingMedia, openToggle, USER_FOLLOW_CHANGE } from '../../core/actions'
import { createSwitch } from '../../core/requests/ask'
import { anything } from '../../core/requests/bodies'
import { ofType, type Stream } from '../../core/stream'
import { getItems, isLastPage } from '../../state/lists/listView'
import { getSetting } from '../../state/settings'
import { isSignedIn } from '../../state/users/auth'
import { getUserById } from '../../state/users/users'
import { refetch } from '../refetches'

export const API = '/api/v2/users/follow'

/** Stores whom the user follows, and takes back on screen what the back end refuses. */
const followsStream: Stream = (actionStream, store, request) => {
  const change = createSwitch(actionStream, store)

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

    const follow = !getUserById(state, id)?.following
    const body = { user_id: id }
    const send = (isFollowed: boolean) =>
      request.json(API, { method: isFollowed ? 'POST' : 'DELETE', body, read: anything })
    const isStored = await change(id, follow, send, takeBack)
    if (isStored !== undefined) readFeeds()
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
