import { maxBy, uniq } from 'es-toolkit'
import {
  type Action,
  ME_NOTIFICATIONS_COMMUNITY_SEEN,
  ME_NOTIFICATIONS_SEEN,
} from '../../core/actions'
import { anything } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { watchPerson } from '../../core/requests/session'
import { ofType, type Stream } from '../../core/stream'
import { getPage } from '../../state/lists/list'
import { getList } from '../../state/lists/listView'
import { refetch } from '../refetches'

export const API = '/api/v2/me/notifications/seen'

const lists = ['myNotifications', 'myNotificationsCommunity'] as const

/** Tells the service what the user has seen, and reads the lists in which that shows again. */
const notificationsStream: Stream = (actionStream, store, request) => {
  async function onSeen({
    type,
    payload,
  }: Action<typeof ME_NOTIFICATIONS_SEEN | typeof ME_NOTIFICATIONS_COMMUNITY_SEEN>) {
    const shown = lists.flatMap((key) => getPage(1, store.getState()[key].pages))
    const times = shown.map(({ attributes }) => attributes.created_at)
    // By a clock that is slow, the newest ones would stay new.
    const last_seen_at = maxBy([payload ?? new Date().toISOString(), ...times], Date.parse)
    const isSamePerson = watchPerson(store)
    const options = { method: 'PUT', body: { last_seen_at }, read: anything }
    const answer = await request.json(API, options)
    // After a failure, the notifications only count as new again at the next visit. Nobody has pressed anything, so an
    // ended session doesn't open the sign-in here.
    if (answer instanceof Failure || !isSamePerson()) return
    const told = type === ME_NOTIFICATIONS_SEEN ? lists : (['myNotificationsCommunity'] as const)
    for (const key of told) {
      // Older notifications on later pages were unseen until now, too.
      const held = Object.keys(getList(store.getState(), key).pages).map(Number)
      for (const page of uniq([1, ...held])) store.dispatch(refetch(key, page))
    }
  }

  actionStream
    .pipe(ofType(ME_NOTIFICATIONS_SEEN, ME_NOTIFICATIONS_COMMUNITY_SEEN))
    .subscribe(onSeen)
}

export default notificationsStream
