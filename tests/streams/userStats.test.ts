import {
  changeStatsSpan,
  getUserStatsGraphs,
  getUserStatsOverview,
  getUserWithAll,
} from '../../app/core/actions'
import type { Span } from '../../app/core/api'
import { getSpanChoice, getUserStatsById } from '../../app/state/stats/userStats'
import { startApp } from '../app'

const PATH = 'GET /api/v3/users/7/stats'

/** What the service counts: `views` in each span. */
const figures = (request: string) => {
  const views = request.endsWith('all_time') ? 900 : 30
  const attributes = request.includes('graphs')
    ? { views: [{ date: '2026-05', value: views }] }
    : { views }
  return { data: { id: '7', type: 'user_stats', attributes } }
}

/** A profile whose figures of the last 30 days are there. */
async function openProfile(answer: (request: string) => object | number | Promise<object>) {
  let isOpen = false
  const app = startApp({ answer: (request) => (isOpen ? answer(request) : figures(request)) })
  app.dispatch(getUserStatsOverview('7'))
  app.dispatch(getUserStatsGraphs('7'))
  await app.settle()
  isOpen = true
  app.requests.length = 0

  const choose = (span: Span) => void app.dispatch(changeStatsSpan('7', 'overview', span))
  /** The span that shows, with the totals and the graph that stand under it. */
  const look = () => {
    const { span, hasFailed = false } = getSpanChoice(app.getState(), '7', 'overview')
    const { overview, graphs } = getUserStatsById(app.getState(), '7') ?? {}
    return [span, overview?.[span]?.views, graphs?.[span]?.views[0]?.value, hasFailed]
  }
  return { ...app, choose, look }
}
const month = ['last_30_days', 30, 30, false]
const allTime = ['all_time', 900, 900, false]

test.each([
  { lost: 'nothing', shown: allTime },
  { lost: `${PATH}?span=all_time`, shown: ['last_30_days', 30, 30, true] },
  { lost: `${PATH}/graphs?span=all_time`, shown: ['last_30_days', 30, 30, true] },
])(
  'another span shows once all of it is there, and never when $lost is lost',
  async ({ lost, shown }) => {
    const app = await openProfile((request) => (request === lost ? 500 : figures(request)))
    app.choose('all_time')
    expect(app.look()).toEqual(month)
    await app.settle()
    expect(app.requests).toEqual([`${PATH}?span=all_time`, `${PATH}/graphs?span=all_time`])
    expect(app.look()).toEqual(shown)
  },
)

test('an answer that comes after another choice does not show', async () => {
  const answers: (() => void)[] = []
  const app = await openProfile(
    (request) => new Promise((resolve) => answers.push(() => resolve(figures(request)))),
  )
  app.choose('all_time')
  app.choose('last_30_days')
  for (const answer of answers.reverse()) answer()
  await app.settle()
  expect(app.look()).toEqual(month)
})

test('a profile that is loaded again asks for the spans that show', async () => {
  const app = await openProfile(figures)
  app.choose('all_time')
  await app.settle()
  app.requests.length = 0
  app.dispatch(getUserWithAll('7'))
  await app.settle()
  expect(app.requests).toEqual(
    expect.arrayContaining([`${PATH}?span=all_time`, `${PATH}/graphs?span=all_time`]),
  )
  expect(app.requests.join()).not.toContain('last_30_days')
  expect(app.look()).toEqual(allTime)
})
