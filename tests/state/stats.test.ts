import {
  MONTHLYSTATS_DATA_RECENT_LOAD,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  REHYDRATE,
  setMilestone,
  USERSTATS_GRAPHS_LOADED,
  USERSTATS_TOPICS_LOADED,
  YEARINREVIEW_DATA_LOAD,
} from '../../app/core/actions'
import type { PopularTopics, StatsGraphs } from '../../app/core/api'
import type { AppState } from '../../app/state'
import { getMonthlyStatsEntry } from '../../app/state/stats/monthlyStats'
import { getYearInReviewEntry } from '../../app/state/stats/myYearInReview'
import { getUserStatsById } from '../../app/state/stats/userStats'
import { after, medium, page } from './samples'

const graphs: StatsGraphs = {
  id: '1',
  type: 'user_stats',
  attributes: {
    views: [
      { date: '2024-12', value: 5 },
      { date: '2025-01', value: 1 },
      { date: '2025-02', value: 2 },
    ],
    downloads: [],
    likes: [],
    followers: [],
  },
}

test.each([
  { starred: [2, 5], top: ['1', '2', '3'] },
  { starred: [2, 3, 5, 6], top: ['2', '3', '5'] },
])('with $starred featured, the story of the month shows $top', ({ starred, top }) => {
  const media = [1, 2, 3, 4, 5, 6].map((id) =>
    medium(String(id), { starred: starred.includes(id) }),
  )
  const month = { monthNum: 11, yearNum: 2026 }
  const overview = { views: 1, downloads: 0, likes: 0, followers: 0, span: 'last_30_days' } as const
  const state = after([
    { type: MONTHLYSTATS_TOPMEDIA_LOAD, payload: page(media), id: '1', ...month },
    {
      type: MONTHLYSTATS_DATA_RECENT_LOAD,
      payload: { id: '1', type: 'user_stats', attributes: overview },
      ...month,
    },
  ])
  expect(getMonthlyStatsEntry(state, month, '1')).toEqual({
    month: 11,
    year: 2026,
    user_id: '1',
    recent: overview,
    top_media: top,
  })

  const restart = (media?: object) =>
    after([{ type: REHYDRATE, payload: { ...state, media: media as AppState['media'] } }])
  expect(getMonthlyStatsEntry(restart(state.media), month, '1')?.top_media).toEqual(top)
  // Saved media expire. Without them, the story refetches its top media.
  expect(getMonthlyStatsEntry(restart({}), month, '1')).toMatchObject({ recent: overview })
  expect(getMonthlyStatsEntry(restart({}), month, '1')?.top_media).toBeUndefined()
})

test.each([
  { answer: graphs.attributes, views_total: 3 },
  { answer: {}, views_total: 0 },
  {
    answer: { views: [null, { value: 5 }, { date: '2025-01', value: '3' }], downloads: null },
    views_total: 3,
  },
])('the story of a year counts $views_total views in $answer', ({ answer, views_total }) => {
  const payload = { ...graphs, attributes: answer as StatsGraphs['attributes'] }
  const state = after([{ type: YEARINREVIEW_DATA_LOAD, payload, yearNum: '2025' }])
  expect(getYearInReviewEntry(state, '2025')).toMatchObject({ views_total, downloads_total: 0 })
})

test('each load fills its own part of the figures', () => {
  const topics: PopularTopics = {
    id: '1',
    type: 'user_stats',
    attributes: { popular_topics: ['sea'] },
  }
  const state = after([
    { type: USERSTATS_GRAPHS_LOADED, payload: { data: graphs }, span: 'all_time' },
    { type: USERSTATS_TOPICS_LOADED, payload: { data: topics } },
  ])
  expect(getUserStatsById(state, '1')).toEqual({
    graphs: { all_time: graphs.attributes },
    topics: topics.attributes,
  })
})

test('a milestone takes the place of the one before, and a value of 0 counts', () => {
  const state = after([
    setMilestone(1000, 'views'),
    setMilestone(0, 'timetovalue'),
    setMilestone(5),
  ])
  expect(state.myMilestones).toEqual({ timetovalue: expect.objectContaining({ value: 0 }) })
})
