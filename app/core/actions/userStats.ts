/*
 * Declares the actions behind a user's statistics and the creators that request them. The requests
 * come in three shapes: single records with the user's id at the top of the action, figures for a
 * span with id and span inside `meta`, and one paged list keyed by `meta.id`. Each shape has its
 * own factory. Choosing a span is an action apart from these requests and names the user, the
 * panel and the choice.
 */
import type {
  FeaturedExternally,
  Id,
  Leaderboard,
  LiveViews,
  One,
  PopularTopics,
  Span,
  StatsGraphs,
  StatsOverview,
} from '../api'
import { keyedListGetter, recordGetter } from './requests'
import type {
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  RecordRequest,
  Redirect,
  Retry,
} from './shapes'

export const USERSTATS_LIVEVIEWS_GET = '@@userstats/liveviews/get'
export const USERSTATS_LIVEVIEWS_FAIL = '@@userstats/liveviews/fail'
export const USERSTATS_LIVEVIEWS_LOADED = '@@userstats/liveviews/loaded'
export const USERSTATS_OVERVIEW_GET = '@@userstats/overview/get'
export const USERSTATS_OVERVIEW_FAIL = '@@userstats/overview/fail'
export const USERSTATS_OVERVIEW_LOADED = '@@userstats/overview/loaded'
export const USERSTATS_GRAPHS_GET = '@@userstats/graphs/get'
export const USERSTATS_GRAPHS_FAIL = '@@userstats/graphs/fail'
export const USERSTATS_GRAPHS_LOADED = '@@userstats/graphs/loaded'
export const USERSTATS_FEATURED_GET = '@@userstats/featured/get'
export const USERSTATS_FEATURED_FAIL = '@@userstats/featured/fail'
export const USERSTATS_FEATURED_LOADED = '@@userstats/featured/loaded'
export const USERSTATS_TOPICS_GET = '@@userstats/topics/get'
export const USERSTATS_TOPICS_FAIL = '@@userstats/topics/fail'
export const USERSTATS_TOPICS_LOADED = '@@userstats/topics/loaded'
export const USERSTATS_LEADERBOARD_GET = '@@userstats/leaderboard/get'
export const USERSTATS_LEADERBOARD_FAIL = '@@userstats/leaderboard/fail'
export const USERSTATS_LEADERBOARD_LOADED = '@@userstats/leaderboard/loaded'
export const USERSTATS_SPAN_CHANGE = '@@userstats/span/change'

/** The panels on which people choose a span. */
export type SpanPanel = 'overview' | 'leaderboard'

/**
 * Without a span the request doesn't name one, yet `SpanFailure` and `SpanResult` must. Whatever
 * serves the request has to settle on a span before it answers.
 */
type Options = { span?: Span }
type SpanRequest = { meta: Keyed & Retry & Options }
/**
 * Id and span stand at the top of the action here, not in `meta` as in the request. Code that
 * handles both has to read them from different places.
 */
type SpanFailure = Redirect & Keyed & { span: Span }
type SpanResult<R> = { payload: One<R>; span: Span }

/** The figures of one user. A result has the id of its user (`payload.data.id`). */
export interface UserStatsActions {
  [USERSTATS_LIVEVIEWS_GET]: RecordRequest
  /**
   * Has no id, so the action alone doesn't tell whose request failed. The span failures below do.
   */
  [USERSTATS_LIVEVIEWS_FAIL]: Redirect
  [USERSTATS_LIVEVIEWS_LOADED]: { payload: One<LiveViews> }
  [USERSTATS_OVERVIEW_GET]: SpanRequest
  [USERSTATS_OVERVIEW_FAIL]: SpanFailure
  [USERSTATS_OVERVIEW_LOADED]: SpanResult<StatsOverview>
  /**
   * Graphs are requested by span like the overview, but `SpanPanel` has no entry for them, so no
   * change of span can be announced for graphs alone.
   */
  [USERSTATS_GRAPHS_GET]: SpanRequest
  [USERSTATS_GRAPHS_FAIL]: SpanFailure
  [USERSTATS_GRAPHS_LOADED]: SpanResult<StatsGraphs>
  /** Outside sites that show the user's media. */
  [USERSTATS_FEATURED_GET]: KeyedListRequest
  [USERSTATS_FEATURED_FAIL]: KeyedListFailure
  [USERSTATS_FEATURED_LOADED]: KeyedListResult<FeaturedExternally>
  [USERSTATS_TOPICS_GET]: RecordRequest
  [USERSTATS_TOPICS_FAIL]: Redirect
  [USERSTATS_TOPICS_LOADED]: { payload: One<PopularTopics> }
  [USERSTATS_LEADERBOARD_GET]: SpanRequest
  [USERSTATS_LEADERBOARD_FAIL]: SpanFailure
  [USERSTATS_LEADERBOARD_LOADED]: SpanResult<Leaderboard>
  /** The user chose another span. It shows once all of its figures have loaded. */
  [USERSTATS_SPAN_CHANGE]: Keyed & { panel: SpanPanel; span: Span }
}

/**
 * `retry` comes after the spread, so nothing in `options` can switch it off. Spreading undefined
 * adds nothing: id "7" without options gives `meta: { id: "7", retry: true }`, with no `span` key.
 */
const spanGetter =
  <T extends string>(type: T) =>
  (id: Id, options?: Options) =>
    ({ type, meta: { id, ...options, retry: true } }) as const

/**
 * `recordGetter` puts the id at the top of the action, where `RecordRequest` wants it; the span
 * and list getters below put it in `meta`.
 */
export const getUserStatsLiveViews = recordGetter(USERSTATS_LIVEVIEWS_GET)
export const getUserStatsTopics = recordGetter(USERSTATS_TOPICS_GET)
export const getUserStatsOverview = spanGetter(USERSTATS_OVERVIEW_GET)
export const getUserStatsGraphs = spanGetter(USERSTATS_GRAPHS_GET)
export const getUserStatsLeaderboard = spanGetter(USERSTATS_LEADERBOARD_GET)
export const getUserStatsFeatured = keyedListGetter(USERSTATS_FEATURED_GET)

export const changeStatsSpan = (id: Id, panel: SpanPanel, span: Span) =>
  ({ type: USERSTATS_SPAN_CHANGE, id, panel, span }) as const
