/*
 * Answers the calls for figures about users and media. The calls for one user look up the id in
 * the path and hand that user to a function of the records, some of them with a time span from the
 * query. The mentions and the figures of single media are gathered here, from the world's own maps
 * and lists.
 */
import type { Span } from '../../app/core/api'
import { type Call, page, type Routes } from '../call'
import { isVisible } from '../records/medium'
import {
  showGraphs,
  showLeaderboard,
  showLiveViews,
  showMention,
  showOverview,
  showTopics,
} from '../records/stats'
import { found } from '../records/viewer'
import { findUser } from './lookUp'

export const stats: Routes = {
  'GET /api/v3/users/:id/stats': (call) => ({
    data: showOverview(call, findUser(call), readSpan(call)),
  }),
  'GET /api/v3/users/:id/stats/graphs': (call) => ({
    data: showGraphs(call, findUser(call), readSpan(call)),
  }),
  'GET /api/v3/users/:id/stats/leaderboard': (call) => ({
    data: showLeaderboard(call, findUser(call), readSpan(call)),
  }),
  'GET /api/v3/users/:id/stats/live_views': (call) => ({
    data: showLiveViews(call, findUser(call)),
  }),
  'GET /api/v3/users/:id/stats/popular_topics': (call) => ({
    data: showTopics(call, findUser(call)),
  }),
  'GET /api/v3/users/:id/stats/featured_externally': (call) => {
    const { id } = findUser(call)
    // Joins and filters in one step: a mention whose medium is gone or belongs to someone else
    // yields an empty list, which `flatMap` drops.
    const mentions = call.world.mentions.flatMap((mention) => {
      const medium = call.world.media.get(mention.mediumId)
      return medium?.userId === id ? [{ mention, medium }] : []
    })
    return page(call, mentions, ({ mention, medium }) => showMention(call, mention, medium), 5)
  },
  'GET /api/v3/stats/media': (call) => {
    const ids = call.query.getAll('ids[]')
    // Media that the caller may not see are left out without an error, so the answer can hold
    // fewer entries than ids were asked for.
    const media = found(call.world.media, ids).filter((medium) => isVisible(call, medium))
    const figures = media.map(({ id, views, downloads }) => [id, { views, downloads }])
    return {
      data: {
        id: 'media',
        type: 'media_stats',
        attributes: { stats: Object.fromEntries(figures) },
      },
    }
  },
}

/**
 * Any other value, and a missing one, means the last 30 days.
 */
const readSpan = ({ query }: Call): Span =>
  query.get('span') === 'all_time' ? 'all_time' : 'last_30_days'
