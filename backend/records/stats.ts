/*
 * Shapes the figures of a user into the answers of the statistics pages: totals, graphs, live
 * views, topics and the leaderboard, and besides them mentions on other sites. The numbers are
 * read from `world.figures` at the time of the call, while topics are added up from the user's
 * media. The leaderboard takes its order from `rankingOf` and cuts the podium and the user's
 * surroundings out of one list.
 */
import type {
  FeaturedExternally,
  Figure,
  Id,
  Leaderboard,
  LeaderboardPlace,
  LiveViews,
  PopularTopics,
  Span,
  StatsGraphs,
  StatsOverview,
} from '../../app/core/api'
import { VIEW_EVERY } from '../world/figures'
import { isApproved, type MediumRecord, type Mention, type UserRecord } from '../world/world'
import { faceOf, pictureOf } from './links'
import { mediaOf, rankingOf } from './user'
import { toTime, type Viewer } from './viewer'

const TOPICS = 6

/**
 * Calls `read` once for each figure. The `Record` type makes the compiler demand an entry here for
 * a figure added to the API.
 */
const ofEach = <T>(read: (figure: Figure) => T): Record<Figure, T> => ({
  views: read('views'),
  downloads: read('downloads'),
  likes: read('likes'),
  followers: read('followers'),
})

export const showOverview = ({ world }: Viewer, { id }: UserRecord, span: Span): StatsOverview => ({
  id,
  type: 'user_stats',
  attributes: { ...ofEach((figure) => world.figures.sum(id, figure, span)), span },
})

/**
 * The whole time has one point a month, dated like "2026-01". Other spans have 30 daily points,
 * dated like "2026-01-31" in UTC, since `toTime` is cut after ten characters.
 */
export const showGraphs = ({ world }: Viewer, { id }: UserRecord, span: Span): StatsGraphs => ({
  id,
  type: 'user_stats',
  attributes: ofEach((figure) =>
    span === 'all_time'
      ? world.figures.byMonth(id, figure).map(({ month, value }) => ({ date: month, value }))
      : world.figures
          .lastDays(id, figure, 30)
          .map(({ time, value }) => ({ date: toTime(time).slice(0, 10), value })),
  ),
})

/**
 * One view every 10,000 ms makes 1000 / 10,000 = 0.1 views per second. `last_update` is in
 * seconds, not milliseconds.
 */
export const showLiveViews = ({ world }: Viewer, { id }: UserRecord): LiveViews => ({
  id,
  type: 'user_stats',
  attributes: {
    total: world.figures.sum(id, 'views', 'all_time'),
    per_second: world.figures.live.has(id) ? 1000 / VIEW_EVERY : 0,
    last_update: Math.floor(Date.now() / 1000),
  },
})

/** What the most viewed media are about. */
export function showTopics(viewer: Viewer, user: UserRecord): PopularTopics {
  const views = new Map<string, number>()
  for (const medium of mediaOf(viewer, user).filter(isApproved)) {
    // A medium gives its full views to each of its tags: 100 views on "sea" and "sky" and 50 on
    // "sea" make 150 and 100.
    for (const tag of medium.tags) views.set(tag, (views.get(tag) ?? 0) + medium.views)
  }
  const topics = [...views].sort(([, a], [, b]) => b - a).map(([tag]) => tag)
  return {
    id: user.id,
    type: 'user_stats',
    attributes: { popular_topics: topics.slice(0, TOPICS) },
  }
}

export function showLeaderboard(viewer: Viewer, { id }: UserRecord, span: Span): Leaderboard {
  // The ranking is a map filled from place 1 on, so index 0 holds place 1. The slices below rely
  // on that order.
  const places = [...rankingOf(viewer.world, span)].map(([user, position]) =>
    showPlace(viewer, user, position, span),
  )
  // 0 means no place: the user is off the leaderboard or has no views in this span.
  const position = places.find(({ user }) => user.id === id)?.position ?? 0
  // There are always three places, also around the first and the last one. A user without a place sees the last ones.
  const above = (position || places.length) - 2
  // With ten places, place 5 starts at index 3 and shows 4 to 6; place 1 is raised from -1 to 0,
  // and place 10 is lowered from 8 to 7. With fewer than three places the start is 0 and the list
  // is shorter.
  const start = Math.max(0, Math.min(above, places.length - 3))
  return {
    id,
    type: 'user_stats',
    attributes: {
      podium: places.slice(0, 3),
      context: places.slice(start, start + 3),
      user_in_podium: position > 0 && position <= 3,
      user_position: position,
      span,
    },
  }
}

function showPlace(viewer: Viewer, id: Id, position: number, span: Span): LeaderboardPlace {
  const { world } = viewer
  const user = world.users.get(id)
  return {
    position,
    user: {
      id,
      first_name: user?.profile.first_name ?? '',
      last_name: user?.profile.last_name ?? '',
      views: world.figures.sum(id, 'views', span),
      avatar: { medium: faceOf(viewer, user) },
    },
  }
}

/**
 * Pages are appended directly to the site, so each has to begin with a slash.
 */
export const showMention = (
  viewer: Viewer,
  { site, logo, pages }: Mention,
  medium: MediumRecord,
): FeaturedExternally => ({
  id: `${medium.userId}-${site}`,
  type: 'featured_externally',
  attributes: {
    domain: {
      site,
      logo: logo ? `${viewer.origin}/files/avatars/${logo}.jpg?w=80&h=80` : null,
      urls: pages.map((page) => `https://${site}${page}`),
    },
    medium: { image: { medium: pictureOf(viewer, medium, 'h=350') } },
  },
})
