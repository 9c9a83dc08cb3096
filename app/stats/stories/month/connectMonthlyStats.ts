import { lastMonth } from '../../../core/actions'
import type { AppState } from '../../../state'
import { connect } from '../../../state/connect'
import { getItems } from '../../../state/lists/listView'
import { getMonthlyStatsEntry, type MonthlyStatsEntry } from '../../../state/stats/monthlyStats'
import { isSignedIn } from '../../../state/users/auth'
import { getCurrentUserId } from '../../../state/users/me'

/** What the story of the last month tells about the signed-in user. */
export const mapMonthlyStats = (state: AppState) => {
  const currentUserId = getCurrentUserId(state)
  const monthlyStats = currentUserId
    ? getMonthlyStatsEntry(state, lastMonth(), currentUserId)
    : undefined
  return {
    currentUserId,
    attrs: state.me.attributes,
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
