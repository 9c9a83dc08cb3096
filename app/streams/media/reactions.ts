import {
  type Action,
  COMMUNITY_REACTION_INTEREST,
  MEDIA_REACTION_CHANGE,
  openToggle,
} from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Id, ReactionType } from '../../core/api'
import { createSwitch } from '../../core/requests/ask'
import { anything } from '../../core/requests/bodies'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import type { AppState } from '../../state'
import { getFeedFilter } from '../../state/community/home'
import { getMediaById } from '../../state/media/media'
import { isSignedIn } from '../../state/users/auth'

export const API = '/api/v3/media'

/** Stores reactions on the back end, and takes back on screen what it refuses. */
const reactionsStream: Stream = (actionStream, store, request) => {
  const change = createSwitch(actionStream, store)

  async function onChange({ id, variant, undo }: Action<typeof MEDIA_REACTION_CHANGE>) {
    if (undo) return
    const takeBack = () => store.dispatch({ type: MEDIA_REACTION_CHANGE, id, variant, undo: true })

    // Streams run before reducers, so this is still the state before the tap.
    const state = store.getState()
    if (!isSignedIn(state)) {
      store.dispatch(openToggle('likeCTA', { mediaId: id, icon: 'heart' }))
      takeBack()
      return
    }

    const reacted = !getMediaById(state, id)?.reactions?.[variant]?.reacted
    const options = { method: 'POST', body: { id, type: variant }, read: anything }
    const send = (isOn: boolean) =>
      request.json(path(`${API}/:id/${isOn ? 'react' : 'unreact'}`, { id }), options)
    const isStored = await change(`${id} ${variant}`, reacted, send, takeBack)
    if (isStored) logReaction(id, variant, reacted, store.getState())
  }

  /** Who reacted is for members: for a visitor the sheet would open only after the next sign-in. */
  function onInterest({ meta }: Action<typeof COMMUNITY_REACTION_INTEREST>) {
    if (isSignedIn(store.getState())) store.dispatch(openToggle('reactions', meta))
  }

  actionStream.pipe(ofType(MEDIA_REACTION_CHANGE)).subscribe(onChange)
  actionStream.pipe(ofType(COMMUNITY_REACTION_INTEREST)).subscribe(onInterest)
}

function logReaction(id: Id, type: ReactionType, reacted: boolean, state: AppState) {
  const location = getSourceScreen(state)
  const isFeed = location === CommunityEventLocation.FEED
  const label = {
    community_id: state.settings.myCommunityId,
    medium_id: id,
    type,
    ...(isFeed && { feed_filter: getFeedFilter(state) }),
  }
  const { REACTION_ADD, REACTION_REMOVE } = CommunityEventCategory
  trackCommunityClick(reacted ? REACTION_ADD : REACTION_REMOVE, label, location)
}

export default reactionsStream
