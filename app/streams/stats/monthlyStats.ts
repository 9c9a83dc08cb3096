/*
 * Answers requests for the figures of a month or a year: it looks in the state first, asks the API
 * about the user in `meta.id` when the part is missing, and dispatches a load action with the
 * body. `serve` holds this common path, and each call to it supplies the address, the reader, the
 * test for held data and the builder of the load action. The load action repeats the month or year
 * of the request, so a late answer still tells what it belongs to.
 */
import {
  type Action,
  MONTHLYSTATS_DATA_ALLTIME_GET,
  MONTHLYSTATS_DATA_ALLTIME_LOAD,
  MONTHLYSTATS_DATA_RECENT_GET,
  MONTHLYSTATS_DATA_RECENT_LOAD,
  MONTHLYSTATS_LEADERBOARD_GET,
  MONTHLYSTATS_LEADERBOARD_LOAD,
  MONTHLYSTATS_TOPMEDIA_GET,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  YEARINREVIEW_DATA_GET,
  YEARINREVIEW_DATA_LOAD,
} from '../../core/actions'
import type { Leaderboard, Medium, StatsGraphs, StatsOverview } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { many, one, type Read } from '../../core/requests/bodies'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import type { AppState } from '../../state'
import { getMonthlyStatsEntry, type MonthlyStatsEntry } from '../../state/stats/monthlyStats'
import { getYearInReviewEntry } from '../../state/stats/myYearInReview'

export const API = '/api/v3/users/:id'

type MonthGet =
  | typeof MONTHLYSTATS_DATA_ALLTIME_GET
  | typeof MONTHLYSTATS_DATA_RECENT_GET
  | typeof MONTHLYSTATS_LEADERBOARD_GET
  | typeof MONTHLYSTATS_TOPMEDIA_GET
type Get = MonthGet | typeof YEARINREVIEW_DATA_GET

/**
 * Only undefined counts as missing, so a held 0 or empty list is not asked for again. With
 * `refresh` the part counts as missing even when it is there.
 */
const holds =
  (part: keyof MonthlyStatsEntry) =>
  (state: AppState, { refresh, meta, ...month }: Action<MonthGet>) =>
    !refresh && getMonthlyStatsEntry(state, month, meta.id)?.[part] !== undefined

/** Loads what the stories of the last month and of the year tell, unless it is held already. */
const monthlyStatsStream: Stream = (actionStream, store, request) => {
  const ask = createAsk(store, request)

  // `G` ties the request type to the action that `isHeld` and `onLoad` receive. `Body` must be an
  // object, so that the plain truth test on the answer below cannot drop an empty list.
  function serve<G extends Get, Body extends object>(
    get: G,
    template: string,
    read: Read<Body>,
    isHeld: (state: AppState, action: Action<G>) => boolean,
    onLoad: (body: Body, action: Action<G>) => Action,
  ) {
    actionStream.pipe(ofType(get)).subscribe(async (action) => {
      if (isHeld(store.getState(), action)) return
      const answer = await ask(path(API + template, { id: action.meta.id }), { read }, () => {
        // A story leaves out what failed, and the next visit asks again.
      })
      // Without an answer the state stays as it was, so a part that was missing still fails
      // `isHeld` next time.
      if (answer) store.dispatch(onLoad(answer, action))
    })
  }

  serve(
    MONTHLYSTATS_DATA_ALLTIME_GET,
    '/stats?span=all_time',
    one<StatsOverview>,
    holds('all_time'),
    ({ data: payload }, { monthNum, yearNum }) => ({
      type: MONTHLYSTATS_DATA_ALLTIME_LOAD,
      payload,
      monthNum,
      yearNum,
    }),
  )
  // The address names no month: `monthNum` and `yearNum` only choose the entry to check and label
  // the answer.
  serve(
    MONTHLYSTATS_DATA_RECENT_GET,
    '/stats?span=last_30_days',
    one<StatsOverview>,
    holds('recent'),
    ({ data: payload }, { monthNum, yearNum }) => ({
      type: MONTHLYSTATS_DATA_RECENT_LOAD,
      payload,
      monthNum,
      yearNum,
    }),
  )
  serve(
    MONTHLYSTATS_LEADERBOARD_GET,
    '/stats/leaderboard?span=last_30_days',
    one<Leaderboard>,
    holds('leaderboard'),
    ({ data: payload }, { monthNum, yearNum }) => ({
      type: MONTHLYSTATS_LEADERBOARD_LOAD,
      payload,
      monthNum,
      yearNum,
    }),
  )
  // Here the body goes on whole instead of its `data`, together with the user's id.
  serve(
    MONTHLYSTATS_TOPMEDIA_GET,
    '/media/popular',
    many<Medium>,
    holds('top_media'),
    (payload, { monthNum, yearNum, meta: { id } }) => ({
      type: MONTHLYSTATS_TOPMEDIA_LOAD,
      id,
      payload,
      monthNum,
      yearNum,
    }),
  )
  // A year has no `refresh`: once `views_total` is held, even as 0, it is not asked for again.
  serve(
    YEARINREVIEW_DATA_GET,
    '/stats/graphs?span=all_time',
    one<StatsGraphs>,
    (state, { yearNum }) => getYearInReviewEntry(state, yearNum)?.views_total !== undefined,
    ({ data: payload }, { yearNum }) => ({
      type: YEARINREVIEW_DATA_LOAD,
      payload,
      yearNum,
    }),
  )
}

export default monthlyStatsStream
