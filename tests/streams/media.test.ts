import {
  followUser,
  getCommunityPosts,
  getSingleMedia,
  getUsers,
  likeMedium,
  MEDIA_DELETE,
  MEDIA_GET_MULTI,
  mediaResponse,
  myMedia,
} from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { isFailed } from '../../app/state/failed'
import { getMediaById } from '../../app/state/media/media'
import { getMediaStatsById } from '../../app/state/media/mediaStats'
import { getUserById } from '../../app/state/users/users'
import { type Answer, startApp } from '../app'
import { medium, page, post, user } from '../state/samples'

test('a medium is loaded with all that its screen shows, and later only itself again', async () => {
  const bodies: Record<string, Answer> = {
    'GET /api/v3/media/7': { data: medium('7') },
    'GET /api/v3/media/7/details': { data: { id: '7', type: 'media_details', attributes: {} } },
    'GET /api/v3/media/7/stats': { data: { id: '7', type: 'stats', attributes: { views: 5 } } },
    'GET /api/v3/media/7/similar': page([medium('8')]),
  }
  const app = startApp({ answer: (request) => bodies[request] ?? 404 })
  const loads = () => app.requests.splice(0).filter((request) => request.includes('/media/7'))
  app.dispatch(getSingleMedia('7'))
  await app.settle()
  expect(loads()).toEqual(Object.keys(bodies))
  expect(getMediaStatsById(app.getState(), '7')).toEqual({ views: 5 })
  expect(app.getState().similarMedia['7']?.pages).toEqual({ 1: ['8'] })

  app.dispatch(getSingleMedia('7'))
  await app.settle()
  expect(loads()).toEqual(['GET /api/v3/media/7'])
})

test.each<Answer>([404, 500, {}])(
  'similar media come without details (%j) too',
  async (details) => {
    const similar = page([medium('8')])
    const app = startApp({
      answer: (request) => (request.endsWith('/similar') ? similar : details),
    })
    app.dispatch(mediaResponse(medium('7')))
    app.dispatch(getSingleMedia('7'))
    await app.settle()
    expect(app.getState().similarMedia['7']?.pages).toEqual({ 1: ['8'] })
  },
)

test.each([
  ['by itself', getSingleMedia('7'), { data: medium('7') }],
  ['with others', { type: MEDIA_GET_MULTI, ids: ['7'] } as const, page([medium('7')])],
  ['in a post', getCommunityPosts('10'), page([post('1', { media: [medium('7')] })])],
])('a like that is given while its medium loads %s stays', async (_, get, answer) => {
  const app = startApp({ answer, token: 'a' })
  app.dispatch(mediaResponse(medium('7')))
  app.dispatch(get)
  app.dispatch(likeMedium('7'))
  await app.settle()
  expect(getMediaById(app.getState(), '7')?.liked).toBe(true)
})

test.each([
  ['by themselves', getUsers(['1']), page([user('1')])],
  ['with a medium of theirs', getSingleMedia('7'), { data: medium('7') }],
])('someone who is followed while they load %s stays so', async (_, get, answer) => {
  const app = startApp({
    answer: (request) => (request.startsWith('GET') ? answer : 204),
    token: 'a',
  })
  app.dispatch(mediaResponse(medium('7')))
  app.dispatch(get)
  app.dispatch(followUser('1'))
  await app.settle()
  expect(getUserById(app.getState(), '1')?.following).toBe(true)
})

describe('a medium that can’t be loaded', () => {
  const notFound = 'Sorry, we couldn’t find this photo or video.'
  const sorry = 'Sorry, something went wrong. Please try again.'
  const nonsense = JSON.parse('{"red":1}')

  test.each<[string, Answer, string]>([
    ['an unknown one', 404, notFound],
    ['a broken service', 500, 'Something went wrong while loading.'],
    ['no connection', 'no connection', sorry],
    ['an answer that is a page', new Response('<html>'), sorry],
    ['an answer that makes no sense', { data: medium('7', { main_color: nonsense }) }, sorry],
  ])('is marked, and its reason leaves again: %s', async (_, answer, text) => {
    const app = startApp({ answer: (request) => (request.endsWith('/7') ? answer : 404) })
    const texts = () => getAlerts(app.getState(), 'media').map((alert) => alert.text)
    app.dispatch(getSingleMedia('7'))
    await app.settle()
    expect(texts()).toEqual([text])
    expect(isFailed(app.getState(), 'media', '7')).toBe(true)
    await app.settle(6000)
    expect(texts()).toEqual([])
  })

  test('is marked when no address can hold its id', async () => {
    const app = startApp()
    app.dispatch(getSingleMedia('..'))
    await app.settle()
    expect(app.requests).toEqual([])
    expect(isFailed(app.getState(), 'media', '..')).toBe(true)
  })

  test('stays as it is when it is on screen', async () => {
    const app = startApp({ answer: 500 })
    app.dispatch(mediaResponse(medium('7')))
    app.dispatch(getSingleMedia('7'))
    await app.settle()
    expect(getAlerts(app.getState(), 'media')).toEqual([])
    expect(getMediaById(app.getState(), '7')).toBeDefined()
  })
})

test('several media come in one request, and their figures in another', async () => {
  const app = startApp({ answer: page([medium('3'), medium('1')]) })
  app.dispatch({ type: MEDIA_GET_MULTI, ids: ['3', '1', '2'] })
  await app.settle()
  expect(app.requests).toEqual([
    'GET /api/v3/media/bulk?ids=3,1,2',
    'GET /api/v3/stats/media?ids[]=3&ids[]=1',
  ])
  // One of them is gone.
  expect(['1', '2', '3'].filter((id) => isFailed(app.getState(), 'media', id))).toEqual(['2'])
})

describe('deleting own media', () => {
  async function remove(ids: string[], answer: Answer) {
    const app = startApp({ answer, token: 'a' })
    const said: string[] = []
    app.dispatch({
      type: MEDIA_DELETE,
      ids,
      onSuccess: () => said.push('deleted'),
      onReject: () => said.push('refused'),
    })
    await app.settle()
    return { app, said, alerts: getAlerts(app.getState(), 'media').map(({ text }) => text) }
  }

  test.each([
    [['7'], 'DELETE /api/v3/media/7', undefined],
    [['7', '8'], 'DELETE /api/v3/media', '{"ids":["7","8"]}'],
  ])('asks for %j only', async (ids, request, body) => {
    const { app, said, alerts } = await remove(ids, 204)
    expect(app.requests).toEqual([request])
    expect(app.sent[0]?.body).toBe(body)
    expect([said, alerts]).toEqual([['deleted'], [`Removed ${ids.length} media(s).`]])
  })

  test('asks for nothing without an id, which would mean all', async () => {
    const { app } = await remove([], 204)
    expect(app.requests).toEqual([])
  })

  test.each([
    { isDown: false, shown: { 1: ['1', '2'], 2: ['3', '4'] } },
    { isDown: true, shown: { 1: ['1', '2'], 2: ['3'] } },
  ])('that is refused says why, and leaves $shown in the list', async ({ isDown, shown }) => {
    const reason = 'It takes part in a challenge.'
    const refusal = Response.json({ error_messages: [reason] }, { status: 403 })
    const pages = [page([medium('1'), medium('2')]), page([medium('3'), medium('4')], 2)]
    let answers: Answer[] = pages.slice()
    const app = startApp({
      answer: (request) => (request.includes('/me/media') ? (answers.shift() ?? 503) : refusal),
      token: 'a',
    })
    for (const get of [myMedia(), myMedia(2)]) app.dispatch(get)
    await app.settle()

    answers = isDown ? [] : pages
    const onReject = jest.fn()
    app.dispatch({ type: MEDIA_DELETE, ids: ['4'], onReject })
    await app.settle()
    expect(onReject).toHaveBeenCalled()
    expect(getAlerts(app.getState(), 'media').map(({ text }) => text)).toEqual([reason])
    expect(app.getState().myMedia.pages).toEqual(shown)
  })
})
