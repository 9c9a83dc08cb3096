import type { ScreenProps } from '../../../core/navigation/screen'
import {
  connectMonthlyStats,
  type MonthlyStatsProps,
} from '../../../state/stats/connectMonthlyStats'
import { StoriesViewer } from '../StoriesViewer'
import { StoryLoading, StoryScreen } from '../StoryScreen'
import { tellMonth } from './pages'

/** The story of the last month. */
export const MonthlyStatsFeature = ({ route, ...stats }: ScreenProps & MonthlyStatsProps) => (
  <StoryScreen>
    {stats.hasMonthlyStats ? (
      <StoriesViewer route={route} items={tellMonth(stats)} />
    ) : (
      <StoryLoading route={route} />
    )}
  </StoryScreen>
)

export default connectMonthlyStats(MonthlyStatsFeature)
