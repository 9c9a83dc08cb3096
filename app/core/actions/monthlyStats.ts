/*
 * Describes the requests and answers for a user's monthly figures: two overviews, a leaderboard
 * and the top media, plus a group request for the whole story. The getters for single figures join
 * the caller's id with the month that `lastMonth` works out, so their callers pass no month. The
 * answers repeat the month beside the payload, which lets a receiver tell which month they are
 * for.
 */
import type { Id, Leaderboard, Medium, Page, Span, StatsOverview } from '../api'
import type { Keyed, None, Redirect, Retry } from './shapes'

export const MONTHLYSTATS_DATA_ALLTIME_GET = '@@monthlystats/data/alltime/get'
export const MONTHLYSTATS_DATA_ALLTIME_LOAD = '@@monthlystats/data/alltime/load'
export const MONTHLYSTATS_DATA_RECENT_GET = '@@monthlystats/data/recent/get'
export const MONTHLYSTATS_DATA_RECENT_LOAD = '@@monthlystats/data/recent/load'
export const MONTHLYSTATS_LEADERBOARD_GET = '@@monthlystats/leaderboard/get'
export const MONTHLYSTATS_LEADERBOARD_LOAD = '@@monthlystats/leaderboard/load'
export const MONTHLYSTATS_TOPMEDIA_GET = '@@monthlystats/topmedia/get'
export const MONTHLYSTATS_TOPMEDIA_LOAD = '@@monthlystats/topmedia/load'
export const MONTHLYSTATS_OK_MULTI = '@@monthlystats/ok/multi'
export const MONTHLYSTATS_GET_MULTI = '@@monthlystats/get/multi'
export const MONTHLYSTATS_FAIL_MULTI = '@@monthlystats/fail/multi'

/** The month that the figures are for, January being 1. */
export type Month = { monthNum: number; yearNum: number }

/**
 * `S` ties each request type to one span, so the compiler rejects a recent request that asks for
 * 'all_time'.
 */
type Request<S extends Span> = Month & { meta: Keyed & Retry & { span: S }; refresh?: true }
type Result<R> = Month & { payload: R }

export interface MonthlyStatsActions {
  [MONTHLYSTATS_DATA_ALLTIME_GET]: Request<'all_time'>
  [MONTHLYSTATS_DATA_ALLTIME_LOAD]: Result<StatsOverview>
  [MONTHLYSTATS_DATA_RECENT_GET]: Request<'last_30_days'>
  [MONTHLYSTATS_DATA_RECENT_LOAD]: Result<StatsOverview>
  [MONTHLYSTATS_LEADERBOARD_GET]: Request<'last_30_days'>
  [MONTHLYSTATS_LEADERBOARD_LOAD]: Result<Leaderboard>
  [MONTHLYSTATS_TOPMEDIA_GET]: Month & { page: 1; meta: Keyed & Retry; refresh?: true }
  [MONTHLYSTATS_TOPMEDIA_LOAD]: Result<Page<Medium>> & Keyed
  /** Everything that the story of the month tells. */
  [MONTHLYSTATS_GET_MULTI]: None
  [MONTHLYSTATS_OK_MULTI]: None
  [MONTHLYSTATS_FAIL_MULTI]: Redirect
}

/** The month before this one: a month's story is told when it is over. */
export function lastMonth(): Month {
  const today = new Date()
  // Day 0 of a month is the last day of the month before. On 15 January 2024 this is `new
  // Date(2024, 0, 0)`, 31 December 2023, so the result is month 12 of 2023 and the turn of the
  // year needs no case of its own.
  const itsEnd = new Date(today.getFullYear(), today.getMonth(), 0)
  return { monthNum: itsEnd.getMonth() + 1, yearNum: itsEnd.getFullYear() }
}

/**
 * Calls `lastMonth` for each request, not once at load, so an app left open past the end of a
 * month asks for the right one.
 */
const figuresGetter =
  <T extends string, S extends Span>(type: T, span: S) =>
  (id: Id) =>
    ({ type, meta: { id, span, retry: true }, ...lastMonth() }) as const

export const getMonthlyStatsDataAllTime = figuresGetter(MONTHLYSTATS_DATA_ALLTIME_GET, 'all_time')
export const getMonthlyStatsDataRecent = figuresGetter(MONTHLYSTATS_DATA_RECENT_GET, 'last_30_days')
export const getMonthlyStatsLeaderboard = figuresGetter(
  MONTHLYSTATS_LEADERBOARD_GET,
  'last_30_days',
)
export const getMonthlyStatsTopMedia = (id: Id) =>
  ({
    type: MONTHLYSTATS_TOPMEDIA_GET,
    page: 1,
    meta: { id, retry: true },
    ...lastMonth(),
  }) as const
export const getMonthlyStats = () => ({ type: MONTHLYSTATS_GET_MULTI }) as const
