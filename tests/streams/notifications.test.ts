import {
  type Action,
  AUTH_OUT,
  getCommunityPostMulti,
  getNotifications,
  getNotificationsMulti,
  ME_NOTIFICATIONS_SEEN,
} from '../../app/core/actions'
import { type Answer, startApp } from '../app'
import { page } from '../state/samples'

const seen: Action = { type: ME_NOTIFICATIONS_SEEN, payload: '2026-01-05T12:00:00Z' }
const told = 'PUT /api/v2/me/notifications/seen'
const lists = [
  'GET /api/v2/me/notifications?page=1',
  'GET /api/v2/me/notifications?category=community&page=1',
]

test.each<[Answer, string[]]>([
  [204, lists],
  [new Response('OK'), lists],
  [500, []],
  [401, []],
  ['no connection', []],
])('both lists are read again once the service knows what was seen: %j', async (answer, read) => {
  const app = startApp({ answer: (request) => (request === told ? answer : 404), token: 'a' })
  const { nav } = app.getState()
  app.dispatch(seen)
  await app.settle()
  expect(app.requests).toEqual([told, ...read])
  // Nobody has pressed anything.
  expect(app.getState().nav).toBe(nav)
  expect(app.sent[0]?.body).toBe('{"last_seen_at":"2026-01-05T12:00:00Z"}')
})

test('what is newer than the clock of the device counts as seen, too', async () => {
  const news = { id: '1', attributes: { kind: 'like', created_at: '2026-01-05T14:00:00Z' } }
  const app = startApp({ answer: (request) => (request === told ? 204 : page([news])), token: 'a' })
  app.dispatch(getNotifications())
  await app.settle()
  app.dispatch(seen)
  expect(app.sent.at(-1)?.body).toBe('{"last_seen_at":"2026-01-05T14:00:00Z"}')
})

test('what was new on later pages is read again too', async () => {
  const answer = (request: string) =>
    request === told ? 204 : page([], Number(/page=(\d)/.exec(request)?.[1]))
  const app = startApp({ answer, token: 'a' })
  for (const action of [getNotifications(1), getNotifications(2), seen]) {
    app.dispatch(action)
    await app.settle()
  }
  expect(app.requests.slice(3).sort()).toEqual(
    [...lists, 'GET /api/v2/me/notifications?page=2'].sort(),
  )
})

test('nobody is asked to sign in for what was seen before the sign-out', async () => {
  const app = startApp({ answer: 204, token: 'a' })
  app.dispatch(seen)
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle()
  expect(app.requests).toEqual([told])
})

test.each([
  ['both lists', getNotificationsMulti()],
  ['the post that they are about, and its comments,', getCommunityPostMulti('7')],
])('%s are read each time that somebody looks', async (_, look) => {
  const answer = (request: string) => (request.endsWith('/7') ? 404 : page([]))
  const app = startApp({ answer, token: 'a' })
  for (const _ of lists) {
    app.dispatch(look)
    await app.settle()
  }
  expect(app.requests).toHaveLength(4)
})
