import {
  USERSTATS_GRAPHS_LOADED,
  USERSTATS_LEADERBOARD_LOADED,
  USERSTATS_LIVEVIEWS_LOADED,
  USERSTATS_OVERVIEW_LOADED,
  USERSTATS_TOPICS_LOADED,
} from '../../core/actions'
import type {
  Id,
  Leaderboard,
  LiveViews,
  One,
  PopularTopics,
  StatsGraphs,
  StatsOverview,
} from '../../core/api'
import type { AppState } from '..'
import { type Entities, find, noEntities, store } from '../entities'
import { slice } from '../slice'

/** The figures of one person, as far as they were asked for. */
export type UserStatsRecord = {
  readonly liveviews?: LiveViews['attributes']
  readonly overview?: StatsOverview['attributes']
  readonly graphs?: StatsGraphs['attributes']
  readonly topics?: PopularTopics['attributes']
  readonly leaderboard?: Leaderboard['attributes']
}
export type UserStats = Entities<UserStatsRecord>

const load =
  <Part extends keyof UserStatsRecord>(part: Part) =>
  (
    stats: UserStats,
    { payload }: { payload: One<{ id: Id; attributes: NonNullable<UserStatsRecord[Part]> }> },
  ): UserStats =>
    store(stats, [payload.data], ({ attributes }, held) => ({ ...held, [part]: attributes }))

export const userStats = slice<UserStats>(noEntities, {
  [USERSTATS_LIVEVIEWS_LOADED]: load('liveviews'),
  [USERSTATS_OVERVIEW_LOADED]: load('overview'),
  [USERSTATS_GRAPHS_LOADED]: load('graphs'),
  [USERSTATS_TOPICS_LOADED]: load('topics'),
  [USERSTATS_LEADERBOARD_LOADED]: load('leaderboard'),
})

export const getUserStatsById = (state: AppState, id: Id) => find(state.userStats, id)
