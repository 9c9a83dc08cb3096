/*
 * Loads the stats of one user, some as totals and some for a span of time. `total` and `ofSpan`
 * turn a request type, its two result types and the end of an address into a detail stream. These
 * streams are built once with the module, and `userStatsStream` starts them all with the same
 * arguments. After that it turns a change of span into new requests of the kinds that `ofSpan`
 * serves.
 */
import {
  type Action,
  getUserStatsGraphs,
  getUserStatsLeaderboard,
  getUserStatsOverview,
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
  USERSTATS_SPAN_CHANGE,
  USERSTATS_TOPICS_FAIL,
  USERSTATS_TOPICS_GET,
  USERSTATS_TOPICS_LOADED,
} from '../../core/actions'
import type { Span } from '../../core/api'
import { one } from '../../core/requests/bodies'
import { signOutIfRefused } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { createDetailStream, type ResultOf } from '../detailStream'

export const API = '/api/v3/users/:id/stats'

type Total = typeof USERSTATS_LIVEVIEWS_GET | typeof USERSTATS_TOPICS_GET
type Spanned =
  typeof USERSTATS_GRAPHS_GET | typeof USERSTATS_LEADERBOARD_GET | typeof USERSTATS_OVERVIEW_GET

const total = <Get extends Total>(
  get: Get,
  load: ResultOf<Get, 'loaded'>,
  fail: ResultOf<Get, 'fail'>,
  template: string,
) =>
  createDetailStream({
    get,
    read: one,
    // These actions carry `id` at the top, while those with a span carry it in `meta`, so the two
    // builders need their own paths.
    getPath: ({ id }: Action<Total>) => path(API + template, { id }),
    onLoad: (payload) => toAction(load, { payload }),
    // `signOutIfRefused` runs while the fail action is being built, thus before that action is
    // dispatched, and its result goes along as `redirect`.
    onFail: (failure, _, store) => toAction(fail, { redirect: signOutIfRefused(store, failure) }),
  })

/** For figures of a span. Requests without one get the `usual` span. */
const ofSpan = <Get extends Spanned>(
  get: Get,
  load: ResultOf<Get, 'loaded'>,
  fail: ResultOf<Get, 'fail'>,
  template: string,
  usual: Span,
) => {
  // Path, success and failure all take the span from here, so an answer is labelled with the span
  // that was really asked for. A leaderboard request without a span asks for `?span=all_time`, and
  // its loaded action says `all_time` too.
  const spanOf = ({ meta: { span = usual } }: Action<Spanned>) => span
  return createDetailStream({
    get,
    read: one,
    getPath: (action: Action<Spanned>) =>
      path(`${API}${template}?span=:span`, { id: action.meta.id, span: spanOf(action) }),
    onLoad: (payload, action) => toAction(load, { payload, span: spanOf(action) }),
    // The id and the span tell which request failed, as requests for other users or spans may be
    // under way.
    onFail: (failure, action, store) =>
      toAction(fail, {
        id: action.meta.id,
        span: spanOf(action),
        redirect: signOutIfRefused(store, failure),
      }),
  })
}

/**
 * The overview has an empty template because its address is `API` itself: for id 7 it becomes
 * `/api/v3/users/7/stats?span=last_30_days`.
 */
const loads = [
  total(
    USERSTATS_LIVEVIEWS_GET,
    USERSTATS_LIVEVIEWS_LOADED,
    USERSTATS_LIVEVIEWS_FAIL,
    '/live_views',
  ),
  total(USERSTATS_TOPICS_GET, USERSTATS_TOPICS_LOADED, USERSTATS_TOPICS_FAIL, '/popular_topics'),
  ofSpan(
    USERSTATS_OVERVIEW_GET,
    USERSTATS_OVERVIEW_LOADED,
    USERSTATS_OVERVIEW_FAIL,
    '',
    'last_30_days',
  ),
  ofSpan(
    USERSTATS_GRAPHS_GET,
    USERSTATS_GRAPHS_LOADED,
    USERSTATS_GRAPHS_FAIL,
    '/graphs',
    'last_30_days',
  ),
  ofSpan(
    USERSTATS_LEADERBOARD_GET,
    USERSTATS_LEADERBOARD_LOADED,
    USERSTATS_LEADERBOARD_FAIL,
    '/leaderboard',
    'all_time',
  ),
]

/** Loads the figures of one person, anew each time. */
const userStatsStream: Stream = (...app) => {
  for (const load of loads) load(...app)

  const [actionStream, { dispatch }] = app
  actionStream.pipe(ofType(USERSTATS_SPAN_CHANGE)).subscribe(({ id, panel, span }) => {
    // The leaderboard has a span of its own. A change in any other panel reloads overview and
    // graphs together, so both show the same span.
    if (panel === 'leaderboard') return dispatch(getUserStatsLeaderboard(id, { span }))
    dispatch(getUserStatsOverview(id, { span }))
    dispatch(getUserStatsGraphs(id, { span }))
  })
}

export default userStatsStream
