import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  CONNECTION_CHANGE,
  getCollections,
  getMeLikes,
  getUserMedia,
  getUserPosts,
  refreshMyMedia,
} from '../../app/core/actions'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'

const refused = Response.json({ error_messages: ['Who are you?'] }, { status: 401 })
const signOut: Action = { type: AUTH_OUT, noReq: true }
const connect: Action = { type: CONNECTION_CHANGE, payload: true }

test('a list loads its pages, each for its record', async () => {
  const app = startApp({ answer: page([medium('1')]) })
  app.dispatch(getUserMedia('a/b'))
  app.dispatch(getUserMedia('5', 2))
  await app.settle()
  app.dispatch(getUserMedia('a/b')) // held
  await app.settle()
  expect(app.requests).toEqual([
    'GET /api/v3/users/a%2Fb/media/recent',
    'GET /api/v3/users/5/media/recent?page=2',
  ])
  expect(app.getState().userMedia['a/b']?.pages).toEqual({ 1: ['1'] })
})

describe('the same request again', () => {
  const asked = async (get: Action, answer: Answer, between?: Action) => {
    const app = startApp({ answer, token: 'a' })
    app.dispatch(get)
    app.dispatch(get)
    expect(app.requests).toHaveLength(1) // its twin is under way
    await app.settle()
    if (between) app.dispatch(between)
    app.dispatch(get)
    return app.requests.length
  }
  const held = page([])

  test.each([
    ['is dropped while its page is held', getCollections(), held, undefined, 1],
    ['is made when its list has failed', getCollections(), 404, undefined, 2],
    ['is made after a change of the connection', getCollections(), held, connect, 2],
    ['is made for a list that was emptied', getMeLikes(), held, signOut, 2],
    ['is made when it asks for a fresh list', refreshMyMedia(), held, undefined, 2],
  ])('%s', async (_, get, answer, between, count) => {
    expect(await asked(get, answer, between)).toBe(count)
  })
})

describe('a session that the service refuses', () => {
  test('ends, and its owner is asked to sign in', async () => {
    const app = startApp({ answer: refused, token: 'a' })
    app.dispatch(getMeLikes())
    await app.settle()
    expect(app.getState().auth).toBeNull()
    expect(getActiveRouteName(app.getState().nav)).toBe('Signup')
  })

  test('ends quietly where the list is only part of a screen, and the list stops waiting', async () => {
    const app = startApp({ answer: refused, token: 'a' })
    const route = getActiveRouteName(app.getState().nav)
    app.dispatch(getUserPosts('5'))
    await app.settle()
    expect(app.getState().auth).toBeNull()
    expect(getActiveRouteName(app.getState().nav)).toBe(route)
    expect(app.getState().userPosts['5']).toMatchObject({ requesting: false, failed: true })
  })
})

test.each([
  ['a refusal', refused],
  ['a page', page([medium('1')])],
])('%s that comes late concerns the session before, not the present one', async (_, late) => {
  let answer = (_: Answer) => {}
  const app = startApp({
    answer: () =>
      new Promise<Answer>((resolve) => {
        answer = resolve
      }),
    token: 'a',
  })
  app.dispatch(getMeLikes())
  app.dispatch(signOut)
  const auth = { token: 'b', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
  app.dispatch({ type: AUTH_UPDATE, auth })
  answer(late)
  await app.settle()
  expect(app.getState().auth).toBe(auth)
  expect(app.getState().myLikes).toMatchObject({ pages: {}, failed: false })
})

test('an answer without a list is a failure', async () => {
  const app = startApp({ answer: { data: {} } })
  app.dispatch(getCollections())
  await app.settle()
  expect(app.getState().collections).toMatchObject({ failed: true, requesting: false })
})
