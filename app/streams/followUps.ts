// The requests that answers call for. What a screen asks for by itself is one action of `core/requests/preloads`, which
// `fanOuts` turns into its requests.

import { isNotNil } from 'es-toolkit'
import {
  type Action,
  type ActionType,
  BLOG_INFO_LOAD,
  BLOG_LOAD,
  CHALLENGE_INFO_LOAD,
  getUser,
  getUsers,
  ME_NOTIFICATIONS_COMMUNITY_LOAD,
  ME_NOTIFICATIONS_LOAD,
  MEDIA_GET_MULTI,
  MEETUPEVENTS_INFO_LOAD,
  MEETUPEVENTS_LOAD,
  MEETUPEVENTS_USERS_LOAD,
} from '../core/actions'
import type { Id, Notification, Page } from '../core/api'
import { ofType, type Stream } from '../core/stream'
import type { AppState } from '../state'
import { getMediaById } from '../state/media/media'
import { isSignedIn } from '../state/users/auth'
import { getUserById } from '../state/users/users'
import { getStories } from './challengeStories'

const idOf = ({ id }: { id: Id }) => id

const people = (ids: readonly Id[]) => (ids.length ? [getUsers(ids)] : [])
/** Not every record has a cover. */
function media(covers: readonly (Id | null | undefined)[]): Action[] {
  const ids = covers.filter(isNotNil)
  return ids.length ? [{ type: MEDIA_GET_MULTI, ids }] : []
}

const followers = ({ payload }: { payload: Page<Notification> }) =>
  people(
    payload.data
      .filter(({ attributes }) => attributes.kind === 'follow')
      .map(({ meta }) => meta?.actors?.data?.[0]?.id)
      .filter(isNotNil),
  )

/** Records refer to people and media that the app shows with them. Those of a whole page are requested in one go. */
const followUpsStream: Stream = (actionStream, { dispatch, getState }) => {
  function follow<T extends ActionType>(
    type: T,
    toRequests: (action: Action<T>, state: AppState) => readonly Action[],
  ) {
    actionStream.pipe(ofType(type)).subscribe((action) => {
      for (const request of toRequests(action, getState())) dispatch(request)
    })
  }

  follow(BLOG_LOAD, ({ payload }) => media(payload.data.map((post) => post.attributes.medium_id)))
  follow(BLOG_INFO_LOAD, ({ payload }, state) => {
    const author = payload.data.attributes.user?.id
    return author && !getUserById(state, author) ? [getUser(author)] : []
  })

  // Visitors see stories of people who have taken part.
  follow(CHALLENGE_INFO_LOAD, (_, state) => {
    if (isSignedIn(state)) return []
    const stories = getStories()
    const shown = stories.filter(({ type }) => type === 'medium')
    return [
      ...people(stories.map(({ userId }) => userId)),
      ...media(shown.map(({ value }) => value)),
    ]
  })

  follow(ME_NOTIFICATIONS_LOAD, followers)
  follow(ME_NOTIFICATIONS_COMMUNITY_LOAD, followers)

  follow(MEETUPEVENTS_LOAD, ({ payload }) =>
    media(payload.data.map((meetup) => meetup.attributes.medium_id)),
  )
  follow(MEETUPEVENTS_INFO_LOAD, ({ payload }, state) => {
    const { attributes, relationships } = payload.data
    return [
      ...people(relationships?.organizers?.data?.map(idOf) ?? []),
      ...(getMediaById(state, attributes.medium_id) ? [] : media([attributes.medium_id])),
    ]
  })
  follow(MEETUPEVENTS_USERS_LOAD, ({ payload }) => people(payload.data.map(idOf)))
}

export default followUpsStream
