import { NEW, startService } from './service'

// The clock stands still, or live views would come between two requests.
const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now())
const { ask } = startService()

type Point = { date: string; value: number }
const stats = async (path: string) => (await ask(`GET /api/v3/users/${path}`)).json.data.attributes
const sum = (points: Point[]) => points.reduce((total, { value }) => total + value, 0)

test.each(['last_30_days', 'all_time'])('the points of %s add up to its figures', async (span) => {
  const graphs = await stats(`1/stats/graphs?span=${span}`)
  const { views, downloads, likes, followers } = await stats(`1/stats?span=${span}`)
  expect([graphs.views, graphs.downloads, graphs.likes, graphs.followers].map(sum)).toEqual([
    views,
    downloads,
    likes,
    followers,
  ])
  expect(graphs.views.filter(({ value }: Point) => value === 0)).toEqual([])
  const dates = graphs.views.map(({ date }: Point) => date)
  expect(dates).toEqual([...new Set(dates)].sort())
  expect(dates.length).toBeGreaterThanOrEqual(span === 'all_time' ? 26 : 30)
})

test('what others do counts today', async () => {
  const today = async () => {
    const { views, downloads, likes, followers } = await stats('1/stats/graphs')
    return [views, downloads, likes, followers].map((points) => points.at(-1).value)
  }
  const before = await today()
  const live = (await stats('1/stats/live_views')).total
  await ask('GET /api/v3/media/10001')
  await ask('POST /api/v3/media/10001/track_download', NEW)
  await ask('POST /api/v3/media/10001/like', NEW)
  await ask('POST /api/v2/users/follow', NEW, { user_id: '1' })
  expect(await today()).toEqual(before.map((value) => value + 1))
  expect((await stats('1/stats/live_views')).total).toBeGreaterThan(live)

  await ask('DELETE /api/v3/media/10001/like', NEW)
  await ask('DELETE /api/v2/users/follow', NEW, { user_id: '1' })
  expect((await today()).slice(2)).toEqual(before.slice(2))
})

test.each([
  { user: '1', position: 12, context: [11, 12, 13] },
  { user: '7', position: 2, context: [1, 2, 3] },
  { user: '8', position: 1, context: [1, 2, 3] },
  { user: '3', position: 0, context: [76, 77, 78] },
])('user $user has place $position and three neighbours', async ({ user, position, context }) => {
  const board = await stats(`${user}/stats/leaderboard?span=last_30_days`)
  expect(board).toMatchObject({
    user_position: position,
    user_in_podium: position > 0 && position < 4,
    podium: [{ position: 1 }, { position: 2 }, { position: 3 }],
  })
  expect(board.context.map((place: { position: number }) => place.position)).toEqual(context)
})

test('the total and the graph follow the live views', async () => {
  const read = async () => {
    const { total, per_second } = await stats('1/stats/live_views')
    const { views } = await stats('1/stats?span=all_time')
    const graph = await stats('1/stats/graphs')
    return { total, per_second, views, graph: sum(graph.views) }
  }
  const before = await read()
  clock.mockReturnValue(Date.now() + 60_000)
  const grown = 60 * before.per_second
  expect(grown).toBeGreaterThan(0)
  expect(await read()).toEqual({
    ...before,
    total: before.total + grown,
    views: before.total + grown,
    graph: before.graph + grown,
  })
})
