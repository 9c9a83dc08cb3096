/*
 * Lists a person's notifications, if asked only those about comments, reactions and replies, and
 * marks them as seen up to a given time.
 */
import { invalid } from '../answer'
import { page, type Routes, signedIn, text } from '../call'
import { showNotification } from '../records/notification'

const COMMUNITY = ['comment', 'reaction', 'reply']

export const notifications: Routes = {
  'GET /api/v2/me/notifications': signedIn((call) => {
    const { world, me, query } = call
    const community = query.get('category') === 'community'
    // filter makes a new array, so reverse doesn't turn world.notices itself around.
    const notices = world.notices
      .filter(({ to, kind }) => to === me.id && (!community || COMMUNITY.includes(kind)))
      .reverse()
    return page(call, notices, (notice) => showNotification(call, notice))
  }),
  'PUT /api/v2/me/notifications/seen': signedIn(({ world, me, body }) => {
    // A last_seen_at of 12:00:05 also covers a notice at 12:00:05.700, as the limit below is
    // 12:00:06.
    const until = Date.parse(text(body['last_seen_at']))
    if (Number.isNaN(until)) throw invalid('Until when have they been seen?')
    for (const notice of world.notices) {
      // The app knows times to the second only.
      if (notice.to === me.id && notice.at < until + 1000) notice.seen = true
    }
  }),
}
