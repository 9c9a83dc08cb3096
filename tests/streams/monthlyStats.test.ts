import { getMonthlyStats } from '../../app/core/actions'
import { startApp } from '../app'
import { page } from '../state/samples'

test('the story of the month asks only for what it lacks', async () => {
  const figures = { id: '1', type: 'user_stats', attributes: { views: 3 } }
  let isLeaderboardDown = true
  const app = startApp({
    answer: (request) => {
      if (request.includes('/leaderboard')) return isLeaderboardDown ? 500 : { data: figures }
      return request.includes('?span') ? { data: figures } : page([])
    },
    token: 'a',
  })
  const visit = async () => {
    app.requests.length = 0
    app.dispatch(getMonthlyStats())
    await app.settle()
    return app.requests.filter((request) => /span|popular/.test(request))
  }

  const stats = 'GET /api/v3/users/1/stats'
  expect(await visit()).toEqual([
    `${stats}?span=all_time`,
    `${stats}?span=last_30_days`,
    `${stats}/leaderboard?span=last_30_days`,
    'GET /api/v3/users/1/media/popular',
    'GET /api/v3/users/1/media/popular',
  ])
  isLeaderboardDown = false
  expect(await visit()).toEqual([`${stats}/leaderboard?span=last_30_days`])
  expect(await visit()).toEqual([])
})
