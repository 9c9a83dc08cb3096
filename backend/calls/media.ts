import type { Feed, Medium } from '../../app/core/api'
import { notFound } from '../answer'
import type { Call, Routes } from '../call'
import { isVisible, showDetails, showMedium } from '../records/medium'
import { found, toTime } from '../records/viewer'

export const media: Routes = {
  'GET /api/v2/feed': readFeed,
  'GET /api/v3/media/bulk': (call) => {
    const ids = call.query.get('ids')?.split(',') ?? []
    const visible = found(call.world.media, ids).filter((medium) => isVisible(call, medium))
    return { data: visible.map((medium) => showMedium(call, medium)) }
  },
  'GET /api/v3/media/:id': (call) => {
    const medium = findMedium(call)
    return { data: showMedium(call, medium), included: [showDetails(medium)] }
  },
  'GET /api/v3/media/:id/details': (call) => ({ data: showDetails(findMedium(call)) }),
}

const FEED_PAGE = 15

/** Pages and their cursors are fixed at the start: a deleted medium leaves its page shorter. */
function readFeed(call: Call): Feed<Medium> {
  const { world, query } = call
  const before = Date.parse(query.get('seed') ?? '') || Number.POSITIVE_INFINITY
  const rest = world.feed.filter(({ at }) => at < before)
  const items = rest.slice(0, FEED_PAGE)
  const last = items.at(-1) ?? world.feed.at(-1)
  const shown = found(
    world.media,
    items.map(({ id }) => id),
  )
  return {
    data: shown.map((medium) => showMedium(call, medium)),
    pagination: {
      cursor: toTime(last?.at ?? Date.now()),
      more_data: rest.length > FEED_PAGE,
    },
  }
}

export function findMedium(call: Call) {
  const medium = call.world.media.get(call.params['id'] ?? '')
  if (!medium || !isVisible(call, medium)) throw notFound()
  return medium
}
