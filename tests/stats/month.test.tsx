import {
  type Action,
  AUTH_UPDATE,
  ME_LOADED,
  MONTHLYSTATS_DATA_ALLTIME_LOAD,
  MONTHLYSTATS_DATA_RECENT_LOAD,
  MONTHLYSTATS_LEADERBOARD_LOAD,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  setMilestone,
  YEARINREVIEW_DATA_LOAD,
} from '../../app/core/actions'
import type { CurrentUser, Figure } from '../../app/core/api'
import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { fitFrame } from '../../app/stats/stories/frame'
import { mapMonthlyStats } from '../../app/stats/stories/month/connectMonthlyStats'
import { tellMonth } from '../../app/stats/stories/month/tellMonth'
import { isMilestoneOffered, isMonthOffered, isYearOffered } from '../../app/stats/stories/offers'
import { findZone } from '../../app/stats/stories/zones'
import { after, currentUser, page } from '../state/samples'

type Attributes = Partial<CurrentUser['attributes']>

const me = (attributes: Attributes = {}) => {
  const payload = currentUser({ max: 1, remaining: 1 })
  return {
    type: ME_LOADED,
    payload: { ...payload, attributes: { ...payload.attributes, ...attributes } },
  } as const
}
const session = { token: 'a', id: '1', email: '', providerId: -1, expires: '2100-01-01T00:00:00Z' }
const signIn = { type: AUTH_UPDATE, auth: session } as const

const november = { monthNum: 11, yearNum: 2026 }
const figures = (span: 'all_time' | 'last_30_days', known: Partial<Record<Figure, number>>) => ({
  payload: {
    id: '1',
    type: 'user_stats' as const,
    attributes: { views: 0, downloads: 0, likes: 0, followers: 0, span, ...known },
  },
  ...november,
})
const allTime = (known: Partial<Record<Figure, number>>) =>
  ({ type: MONTHLYSTATS_DATA_ALLTIME_LOAD, ...figures('all_time', known) }) as const
const recent = (known: Partial<Record<Figure, number>>) =>
  ({ type: MONTHLYSTATS_DATA_RECENT_LOAD, ...figures('last_30_days', known) }) as const
const leaderboard: Action<typeof MONTHLYSTATS_LEADERBOARD_LOAD> = {
  type: MONTHLYSTATS_LEADERBOARD_LOAD,
  payload: {
    id: '1',
    type: 'user_stats',
    attributes: {
      podium: [],
      context: [],
      user_in_podium: false,
      user_position: 4,
      span: 'last_30_days',
    },
  },
  ...november,
}
const topMedia = {
  type: MONTHLYSTATS_TOPMEDIA_LOAD,
  id: '1',
  payload: page([]),
  ...november,
} as const

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 11, 9) })
  configStream.next(remoteConfigDefaults)
})

test('the month is complete with its four parts, and gives way to the next one', () => {
  const parts = [allTime({}), recent({}), leaderboard]
  expect(mapMonthlyStats(after([me(), ...parts])).hasMonthlyStats).toBe(false)
  // The profile itself may fail to come.
  const state = after([signIn, ...parts, topMedia])
  expect(mapMonthlyStats(state).hasMonthlyStats).toBe(true)
  jest.setSystemTime(new Date(2027, 0, 1))
  expect(mapMonthlyStats(state).monthlyStats).toBeUndefined()
})

test('a place that nobody has is no place', () => {
  const place = { position: 4, user: { id: '1' } }
  const context = [null, { position: 3, user: null }, place] as never
  const payload = { ...leaderboard.payload, attributes: { context } } as never
  const { monthlyStats } = mapMonthlyStats(after([me(), { ...leaderboard, payload }]))
  expect(monthlyStats?.leaderboard?.context).toEqual([place])
})

test.each<[Partial<Record<Figure, number>>, Attributes, told: string]>([
  [{}, {}, ''],
  [{ views: 1, downloads: 1 }, {}, 'views downloads'],
  [{ followers: 1 }, { followers_count: 100, leaderboard_last_30_days_position: 101 }, ''],
  [
    { followers: 1 },
    { followers_count: 101, leaderboard_last_30_days_position: 100 },
    'followers leaderboard',
  ],
])('of %o and %o the month tells "%s"', (known, attributes, told) => {
  const pages = tellMonth(mapMonthlyStats(after([me(attributes), recent(known)])))
  const labels = ['intro', ...told.split(' ').filter(Boolean), 'top_media']
  expect(pages.map(({ tracking_label }) => tracking_label)).toEqual(labels)
})

test.each<[day: number, mode: string, views: number, Attributes, stored: number | null, boolean]>([
  [7, 'any', 1000, {}, null, true],
  [8, 'any', 1000, {}, null, false],
  [7, 'any', 999, {}, 999, false],
  [7, 'any', 999, {}, 1000, true],
  [8, 'something new', 1000, {}, 0, true],
  [7, 'none', 1000, {}, null, false],
  [7, 'HEROES', 1000, { hero: true, active_hero: true }, null, true],
  [7, 'heroes', 1000, { hero: true, active_hero: false }, null, false],
])(
  'on day %i, in mode "%s", with %i views, as %o and with %s stored, the month is offered: %s',
  (...row) => {
    const [day, mode, image_views_all_time, attributes, stored, isOffered] = row
    jest.setSystemTime(new Date(2026, 11, day))
    configStream.next({ ...remoteConfigDefaults, base_feature_monthly_stats: mode })
    const told = stored === null ? [] : [allTime({ views: stored })]
    const state = after([signIn, me({ image_views_all_time, ...attributes }), ...told])
    expect(isMonthOffered(state)).toBe(isOffered)
  },
)

test.each([
  [new Date(2024, 11, 17), false],
  [new Date(2024, 11, 18), true],
  [new Date(2025, 0, 3, 23), true],
  [new Date(2025, 0, 4), false],
])('before it was told, the year is offered on %s: %s', (today, isOffered) => {
  jest.setSystemTime(today)
  expect(isYearOffered(after([signIn, me()]))).toBe(isOffered)
})

test('for a week a year that was told and a milestone are offered again', () => {
  const year = remoteConfigDefaults.base_feature_year_in_review
  const graphs = { views: [], downloads: [], likes: [], followers: [] }
  const payload = { id: '1', type: 'user_stats', attributes: graphs } as const
  const state = after([
    signIn,
    me(),
    { type: YEARINREVIEW_DATA_LOAD, payload, yearNum: year },
    setMilestone(1000, 'views'),
  ])
  const offers = () => [isYearOffered(state), isMilestoneOffered(state)]
  jest.setSystemTime(new Date(2026, 11, 15))
  expect(offers()).toEqual([true, true])
  jest.setSystemTime(new Date(2026, 11, 17))
  expect(offers()).toEqual([false, false])
})

test.each([
  ['a phone', [390, 844], [390, 844, 1, 0]],
  ['a small phone', [375, 667], [475, 844, 0.8, 0]],
  ['a tablet', [768, 1024], [720, 960, 1.07, 0]],
  ['a desktop', [1280, 844], [390, 844, 1, 445]],
  ['a phone on its side', [844, 422], [390, 844, 0.5, 325]],
])('a story fits %s', (_, [width = 0, height = 0], [frameWidth, frameHeight, scale = 0, left]) => {
  const frame = fitFrame({ width, height })
  expect(Math.round(frame.width)).toBe(frameWidth)
  expect(frame.height).toBe(frameHeight)
  expect(frame.scale).toBeCloseTo(scale, 1)
  expect(Math.round(frame.left)).toBe(left)
})

test.each([
  [0.33, 0.5, 'back'],
  [1 / 3, 0.5, 'pause'],
  [2 / 3, 0.5, 'pause'],
  [0.67, 0.5, 'next'],
  [0.5, 0.1, undefined],
  [0.5, 0.8, undefined],
  [1.2, 0.5, undefined],
])('a tap at %d, %d means %s', (x, y, zone) => {
  expect(findZone({ x, y })).toBe(zone)
})
