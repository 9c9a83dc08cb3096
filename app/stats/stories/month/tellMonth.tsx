import type { ReactElement } from 'react'
import { EXPERIMENTAL } from '../../../core/config'
import type { StoryItemRecord } from '../StoriesViewer'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { MonthlyStatsDownloads } from './MonthlyStatsDownloads'
import { MonthlyStatsFollowers } from './MonthlyStatsFollowers'
import { MonthlyStatsIntro } from './MonthlyStatsIntro'
import { MonthlyStatsLeaderboard } from './MonthlyStatsLeaderboard'
import { MonthlyStatsTopMedia } from './MonthlyStatsTopMedia'
import { MonthlyStatsViews } from './MonthlyStatsViews'

/** The pages of the story of the month. Figures only have a page if they are good news. */
export function tellMonth(stats: MonthlyStatsProps): readonly StoryItemRecord[] {
  const { attrs, currentUserId, monthlyStats } = stats
  const { views = 0, downloads = 0, followers = 0 } = monthlyStats?.recent ?? {}
  const { followers_count = 0, leaderboard_last_30_days_position: place = 0 } = attrs
  const page = (tracking_label: string, component: ReactElement): StoryItemRecord => ({
    type: 'component',
    component,
    tracking_category: 'monthly_stats',
    tracking_label,
    tracking_property: currentUserId ?? '0',
  })
  const isTold = (isGoodNews: boolean) => EXPERIMENTAL || isGoodNews

  return [
    page('intro', <MonthlyStatsIntro {...stats} />),
    isTold(views > 0) && page('views', <MonthlyStatsViews {...stats} />),
    isTold(downloads > 0) && page('downloads', <MonthlyStatsDownloads {...stats} />),
    isTold(followers > 0 && followers_count > 100) &&
      page('followers', <MonthlyStatsFollowers {...stats} />),
    isTold(place > 0 && place <= 100) &&
      page('leaderboard', <MonthlyStatsLeaderboard {...stats} />),
    page('top_media', <MonthlyStatsTopMedia {...stats} />),
  ].filter((item) => item !== false)
}
