import {
  type Action,
  toAction,
  USERSTATS_GRAPHS_FAIL,
  USERSTATS_GRAPHS_GET,
  USERSTATS_GRAPHS_LOADED,
  USERSTATS_LEADERBOARD_FAIL,
  USERSTATS_LEADERBOARD_GET,
  USERSTATS_LEADERBOARD_LOADED,
  USERSTATS_LIVEVIEWS_FAIL,
  USERSTATS_LIVEVIEWS_GET,
  USERSTATS_LIVEVIEWS_LOADED,
  USERSTATS_OVERVIEW_FAIL,
  USERSTATS_OVERVIEW_GET,
  USERSTATS_OVERVIEW_LOADED,
  USERSTATS_TOPICS_FAIL,
  USERSTATS_TOPICS_GET,
  USERSTATS_TOPICS_LOADED,
} from '../../core/actions'
import type { Span } from '../../core/api'
import { one } from '../../core/requests/bodies'
import { path } from '../../core/requests/template'
import type { Stream } from '../../core/stream'
import { createDetailStream, type ResultOf } from '../detailStream'

export const API = '/api/v3/users/:id/stats'

type Total = typeof USERSTATS_LIVEVIEWS_GET | typeof USERSTATS_TOPICS_GET
type Spanned =
  typeof USERSTATS_GRAPHS_GET | typeof USERSTATS_LEADERBOARD_GET | typeof USERSTATS_OVERVIEW_GET

const figures = <Get extends Total | Spanned>(
  get: Get,
  load: ResultOf<Get, 'loaded'>,
  fail: ResultOf<Get, 'fail'>,
  getPath: (action: Action<Get>) => string,
) =>
  createDetailStream({
    get,
    read: one,
    getPath,
    onLoad: (payload) => toAction(load, { payload }),
    onFail: ({ noAuth }) => toAction(fail, { redirect: noAuth ? 'Auth' : null }),
  })

const ofUser =
  (template: string) =>
  ({ id }: Action<Total>) =>
    path(API + template, { id })

/** Without a span, for the usual one. */
const ofSpan =
  (template: string, usual: Span) =>
  ({ meta: { id, span = usual } }: Action<Spanned>) =>
    path(`${API}${template}?span=:span`, { id, span })

const stats = [
  figures(
    USERSTATS_GRAPHS_GET,
    USERSTATS_GRAPHS_LOADED,
    USERSTATS_GRAPHS_FAIL,
    ofSpan('/graphs', 'last_30_days'),
  ),
  figures(
    USERSTATS_LEADERBOARD_GET,
    USERSTATS_LEADERBOARD_LOADED,
    USERSTATS_LEADERBOARD_FAIL,
    ofSpan('/leaderboard', 'all_time'),
  ),
  figures(
    USERSTATS_LIVEVIEWS_GET,
    USERSTATS_LIVEVIEWS_LOADED,
    USERSTATS_LIVEVIEWS_FAIL,
    ofUser('/live_views'),
  ),
  figures(
    USERSTATS_OVERVIEW_GET,
    USERSTATS_OVERVIEW_LOADED,
    USERSTATS_OVERVIEW_FAIL,
    ofSpan('', 'last_30_days'),
  ),
  figures(
    USERSTATS_TOPICS_GET,
    USERSTATS_TOPICS_LOADED,
    USERSTATS_TOPICS_FAIL,
    ofUser('/popular_topics'),
  ),
]

/** Loads the figures of one person, anew each time. */
const userStatsStream: Stream = (...app) => {
  for (const load of stats) load(...app)
}

export default userStatsStream
