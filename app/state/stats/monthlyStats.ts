import { mapValues, omit } from 'es-toolkit'
import {
  MONTHLYSTATS_DATA_ALLTIME_LOAD,
  MONTHLYSTATS_DATA_RECENT_LOAD,
  MONTHLYSTATS_LEADERBOARD_LOAD,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  type Month,
  REHYDRATE,
} from '../../core/actions'
import type { Id, Leaderboard, LeaderboardPlace, Medium, StatsOverview, Time } from '../../core/api'
import type { AppState } from '..'
import { holdsAll } from '../entities'
import { getExpireKey } from '../expiry'
import type { Media } from '../media/media'
import { type ByKey, get, set } from '../records'
import { slice } from '../slice'

/** What the story of one month tells one user. */
export type MonthlyStatsEntry = {
  readonly month: number
  readonly year: number
  readonly user_id: Id
  readonly all_time?: StatsOverview['attributes']
  readonly recent?: StatsOverview['attributes']
  readonly leaderboard?: Leaderboard['attributes']
  readonly top_media?: readonly Id[]
  /** The story is offered until then. */
  readonly expiry_date?: Time
}

/** By year, month and user, such as "2026_11_4815". */
export type MonthlyStats = ByKey<MonthlyStatsEntry>

const keyOf = ({ yearNum, monthNum }: Month, userId: Id) => `${yearNum}_${monthNum}_${userId}`

function fill(
  stats: MonthlyStats,
  month: Month,
  user_id: Id,
  figures: Partial<MonthlyStatsEntry>,
): MonthlyStats {
  const key = keyOf(month, user_id)
  const entry = { ...get(stats, key), month: month.monthNum, year: month.yearNum, user_id }
  return set(stats, key, { ...entry, ...figures })
}

/** The first three; only featured ones if there are enough of them. */
function selectTop(media: readonly Medium[]): Id[] {
  const featured = media.filter(
    ({ attributes: { starred, status } }) => starred && status === 'approved',
  )
  return (featured.length < 3 ? media : featured).slice(0, 3).map(({ id }) => id)
}

/** The service may send a place without its user. */
const keepPeople = (places: readonly (LeaderboardPlace | null)[] | null) =>
  (places ?? []).filter((place): place is LeaderboardPlace => Boolean(place?.user))

/** The story lasts longer than the media that it shows. If these are gone, it drops their ids, and loads them again. */
const restoreEntry = (entry: MonthlyStatsEntry, media?: Partial<Media>): MonthlyStatsEntry =>
  holdsAll(media, entry.top_media ?? []) ? entry : omit(entry, ['top_media'])

export const monthlyStats = slice<MonthlyStats>(
  {},
  {
    [MONTHLYSTATS_DATA_ALLTIME_LOAD]: (state, { payload, ...month }) =>
      fill(state, month, payload.id, {
        all_time: payload.attributes,
        expiry_date: getExpireKey(7, 'days'),
      }),
    [MONTHLYSTATS_DATA_RECENT_LOAD]: (state, { payload, ...month }) =>
      fill(state, month, payload.id, { recent: payload.attributes }),
    [MONTHLYSTATS_LEADERBOARD_LOAD]: (state, { payload, ...month }) =>
      fill(state, month, payload.id, {
        leaderboard: { ...payload.attributes, context: keepPeople(payload.attributes.context) },
      }),
    [MONTHLYSTATS_TOPMEDIA_LOAD]: (state, { payload, id, ...month }) =>
      fill(state, month, id, { top_media: selectTop(payload.data) }),
    [REHYDRATE]: (state, { payload: { monthlyStats, media } }) =>
      monthlyStats ? mapValues(monthlyStats, (entry) => restoreEntry(entry, media)) : state,
  },
)

export const getMonthlyStatsEntry = (state: AppState, month: Month, userId: Id) =>
  get(state.monthlyStats, keyOf(month, userId))
