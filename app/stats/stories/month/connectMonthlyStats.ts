import { lastMonth } from '../../../core/actions'
import type { AppState } from '../../../state'
import { connect } from '../../../state/connect'
import { getItems } from '../../../state/lists/listView'
import { getMonthlyStatsEntry, type MonthlyStatsEntry } from '../../../state/stats/monthlyStats'
import { isSignedIn } from '../../../state/users/auth'

/** What the story of the last month tells about the signed-in user. */
export const mapMonthlyStats = (state: AppState) => {
  const { id: currentUserId, attributes: attrs } = state.me
  const monthlyStats = currentUserId
    ? getMonthlyStatsEntry(state, lastMonth(), currentUserId)
    : undefined
  return {
    currentUserId,
    attrs,
    monthlyStats,
    hasMonthlyStats: isComplete(monthlyStats),
    myFollowers: getItems(state, 'myFollowers'),
    myMedia: getItems(state, 'myMedia'),
    isSignedIn: isSignedIn(state),
  }
}

const isComplete = ({
  all_time,
  recent,
  leaderboard,
  top_media,
}: Partial<MonthlyStatsEntry> = {}) => Boolean(all_time && recent && leaderboard && top_media)

export type MonthlyStatsProps = ReturnType<typeof mapMonthlyStats>

export const connectMonthlyStats = connect(mapMonthlyStats)
