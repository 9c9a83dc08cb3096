import {
  type Action,
  getNotifications,
  getNotificationsCommunity,
  ME_NOTIFICATIONS_COMMUNITY_SEEN,
  ME_NOTIFICATIONS_SEEN,
} from '../../core/actions'
import { createSend } from '../../core/requests/ask'
import { ofType, type Stream } from '../../core/stream'

export const API = '/api/v2/me/notifications/seen'

/** Tells the service what the user has seen, and reads the lists in which that shows again. */
const notificationsStream: Stream = (actionStream, store, request) => {
  const send = createSend(actionStream, store, request)

  async function onSeen({
    type,
    payload,
  }: Action<typeof ME_NOTIFICATIONS_SEEN | typeof ME_NOTIFICATIONS_COMMUNITY_SEEN>) {
    const last_seen_at = payload ?? new Date().toISOString()
    const isTold = await send(API, { method: 'PUT', body: { last_seen_at } }, () => {
      // They will be new once more at the next visit.
    })
    if (!isTold) return
    if (type === ME_NOTIFICATIONS_SEEN) store.dispatch(getNotifications(1))
    store.dispatch(getNotificationsCommunity(1))
  }

  actionStream
    .pipe(ofType(ME_NOTIFICATIONS_SEEN, ME_NOTIFICATIONS_COMMUNITY_SEEN))
    .subscribe(onSeen)
}

export default notificationsStream
