import type { ScreenProps } from '../../../core/navigation/screen'
import { StoriesViewer } from '../StoriesViewer'
import { StoryLoading, StoryScreen } from '../StoryScreen'
import { connectMonthlyStats, type MonthlyStatsProps } from './connectMonthlyStats'
import { tellMonth } from './tellMonth'

/** The story of the last month. */
export const MonthlyStatsFeature = ({ route, ...stats }: ScreenProps & MonthlyStatsProps) => (
  <StoryScreen>
    {stats.isSignedIn && stats.hasMonthlyStats ? (
      <StoriesViewer route={route} items={tellMonth(stats)} />
    ) : (
      <StoryLoading route={route} />
    )}
  </StoryScreen>
)

export default connectMonthlyStats(MonthlyStatsFeature)
