import {
  type SpanPanel,
  USERSTATS_GRAPHS_FAIL,
  USERSTATS_GRAPHS_LOADED,
  USERSTATS_LEADERBOARD_FAIL,
  USERSTATS_LEADERBOARD_LOADED,
  USERSTATS_LIVEVIEWS_LOADED,
  USERSTATS_OVERVIEW_FAIL,
  USERSTATS_OVERVIEW_LOADED,
  USERSTATS_SPAN_CHANGE,
  USERSTATS_TOPICS_LOADED,
} from '../../core/actions'
import type {
  Id,
  Leaderboard,
  LiveViews,
  One,
  PopularTopics,
  Span,
  StatsGraphs,
  StatsOverview,
} from '../../core/api'
import type { AppState } from '..'
import { type Entities, find, noEntities, store } from '../entities'
import { slice } from '../slice'

/** Figures are kept by span, so that a late answer can't replace those of another span. */
type BySpan<Figures> = { readonly [S in Span]?: Figures }

/** Which span a panel shows. */
export type SpanChoice = {
  readonly span: Span
  /** The span that was chosen. It replaces `span` as soon as all of its figures are there. */
  readonly next?: Span
  /** The last request for figures failed. */
  readonly hasFailed?: boolean
}

/** The figures of one person, as far as they were asked for. */
export type UserStatsRecord = {
  readonly liveviews?: LiveViews['attributes']
  readonly topics?: PopularTopics['attributes']
  readonly overview?: BySpan<StatsOverview['attributes']>
  readonly graphs?: BySpan<StatsGraphs['attributes']>
  readonly leaderboard?: BySpan<Leaderboard['attributes']>
  readonly choices?: { readonly [P in SpanPanel]?: SpanChoice }
}
export type UserStats = Entities<UserStatsRecord>

const panels = { overview: ['overview', 'graphs'], leaderboard: ['leaderboard'] } as const
type Spanned = (typeof panels)[SpanPanel][number]

const panelOf = (part: Spanned): SpanPanel => (part === 'leaderboard' ? part : 'overview')

const usual: Readonly<Record<SpanPanel, SpanChoice>> = {
  overview: { span: 'last_30_days' },
  leaderboard: { span: 'all_time' },
}
const choiceOf = (record: UserStatsRecord | undefined, panel: SpanPanel) =>
  record?.choices?.[panel] ?? usual[panel]

const choose = (record: UserStatsRecord, panel: SpanPanel, choice: SpanChoice) => ({
  ...record,
  choices: { ...record.choices, [panel]: choice },
})

/** Shows the span `latest` if all of its figures are there, and it is the chosen one or the chosen one has failed. */
function settle(record: UserStatsRecord, panel: SpanPanel, latest: Span): UserStatsRecord {
  const { span, next = span, hasFailed } = choiceOf(record, panel)
  const isDue = latest === next || hasFailed
  const isComplete = panels[panel].every((part) => record[part]?.[latest])
  return isDue && isComplete ? choose(record, panel, { span: latest }) : record
}

const load =
  <Part extends 'liveviews' | 'topics'>(part: Part) =>
  (
    stats: UserStats,
    { payload }: { payload: One<{ id: Id; attributes: NonNullable<UserStatsRecord[Part]> }> },
  ): UserStats =>
    store(stats, [payload.data], ({ attributes }, held) => ({ ...held, [part]: attributes }))

type Figures<Part extends Spanned> = NonNullable<NonNullable<UserStatsRecord[Part]>[Span]>

const loadSpan =
  <Part extends Spanned>(part: Part) =>
  (
    stats: UserStats,
    { payload, span }: { payload: One<{ id: Id; attributes: Figures<Part> }>; span: Span },
  ): UserStats =>
    store(stats, [payload.data], ({ attributes }, held) =>
      settle({ ...held, [part]: { ...held?.[part], [span]: attributes } }, panelOf(part), span),
    )

/** What is held stays, and so does the span that shows. */
const fail =
  (part: Spanned) =>
  (stats: UserStats, { id, span: failed }: { id: Id; span: Span }): UserStats =>
    store(stats, [{ id }], (_, held = {}) => {
      const panel = panelOf(part)
      const choice = choiceOf(held, panel)
      const isAwaited = failed === (choice.next ?? choice.span) && !held[part]?.[failed]
      return isAwaited ? choose(held, panel, { ...choice, hasFailed: true }) : held
    })

export const userStats = slice<UserStats>(noEntities, {
  [USERSTATS_LIVEVIEWS_LOADED]: load('liveviews'),
  [USERSTATS_TOPICS_LOADED]: load('topics'),
  [USERSTATS_OVERVIEW_LOADED]: loadSpan('overview'),
  [USERSTATS_OVERVIEW_FAIL]: fail('overview'),
  [USERSTATS_GRAPHS_LOADED]: loadSpan('graphs'),
  [USERSTATS_GRAPHS_FAIL]: fail('graphs'),
  [USERSTATS_LEADERBOARD_LOADED]: loadSpan('leaderboard'),
  [USERSTATS_LEADERBOARD_FAIL]: fail('leaderboard'),
  [USERSTATS_SPAN_CHANGE]: (stats, { id, panel, span: next }) =>
    store(stats, [{ id }], (_, held = {}) => {
      const { span } = choiceOf(held, panel)
      return settle(choose(held, panel, { span, next }), panel, next)
    }),
})

export const getUserStatsById = (state: AppState, id: Id) => find(state.userStats, id)

export const getSpanChoice = (state: AppState, id: Id, panel: SpanPanel) =>
  choiceOf(getUserStatsById(state, id), panel)
