import type { ComponentType } from 'react'
import { EXPERIMENTAL } from '../../../core/config'
import type { StoryItemRecord } from '../StoriesViewer'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import MonthlyStatsDownloads from './MonthlyStatsDownloads'
import MonthlyStatsFollowers from './MonthlyStatsFollowers'
import MonthlyStatsIntro from './MonthlyStatsIntro'
import MonthlyStatsLeaderboard from './MonthlyStatsLeaderboard'
import MonthlyStatsTopMedia from './MonthlyStatsTopMedia'
import MonthlyStatsViews from './MonthlyStatsViews'

type Facts = Pick<MonthlyStatsProps, 'attrs' | 'currentUserId' | 'monthlyStats'>

type Page = readonly [label: string, Slide: ComponentType, isTold?: (facts: Facts) => boolean]

/** Good news only. */
const pages: readonly Page[] = [
  ['intro', MonthlyStatsIntro],
  ['views', MonthlyStatsViews, ({ monthlyStats }) => has(monthlyStats?.recent?.views)],
  ['downloads', MonthlyStatsDownloads, ({ monthlyStats }) => has(monthlyStats?.recent?.downloads)],
  [
    'followers',
    MonthlyStatsFollowers,
    ({ monthlyStats, attrs }) =>
      has(monthlyStats?.recent?.followers) && (attrs.followers_count ?? 0) > 100,
  ],
  [
    'leaderboard',
    MonthlyStatsLeaderboard,
    ({ attrs: { leaderboard_last_30_days_position: place } }) => has(place) && place <= 100,
  ],
  ['top_media', MonthlyStatsTopMedia],
]

const has = (count: number | undefined): count is number => count !== undefined && count > 0

/** The pages that the month has something to say on. */
export const tellMonth = (facts: Facts): StoryItemRecord[] =>
  pages
    .filter(([, , isTold]) => EXPERIMENTAL || !isTold || isTold(facts))
    .map(([label, Slide]) => ({
      type: 'component',
      component: <Slide />,
      tracking_category: 'monthly_stats',
      tracking_label: label,
      tracking_property: facts.currentUserId ?? '0',
    }))
