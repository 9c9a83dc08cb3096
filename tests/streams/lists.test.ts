import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  CONNECTION_CHANGE,
  followingMedia,
  followUser,
  getCollections,
  getMeLikes,
  getUserLikes,
  getUserMedia,
  getUserPosts,
  myMedia,
  refreshCommunityPosts,
  refreshMyMedia,
} from '../../app/core/actions'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { getAlerts } from '../../app/state/alerts'
import { getItems, getListStatus, isLastPage, nextPage } from '../../app/state/lists/listView'
import { refetch } from '../../app/streams/refetches'
import { type Answer, startApp } from '../app'
import { collection, medium, page } from '../state/samples'

const refused = Response.json({ error_messages: ['Who are you?'] }, { status: 401 })
const auth = { token: 'b', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const signOut: Action = { type: AUTH_OUT, noReq: true }
const connect: Action = { type: CONNECTION_CHANGE, payload: true }

test('a list loads its pages, each for its record', async () => {
  const app = startApp({ answer: page([medium('1')]) })
  app.dispatch(getUserLikes('a/b'))
  app.dispatch(getUserLikes('pagination', 2))
  await app.settle()
  app.dispatch(getUserLikes('a/b')) // has loaded already
  await app.settle()
  expect(app.requests).toEqual([
    'GET /api/v3/users/a%2Fb/likes',
    'GET /api/v3/users/pagination/likes?page=2',
  ])
  expect(app.getState().userLikes['a/b']?.pages).toEqual({ 1: ['1'] })
})

describe('the same request again', () => {
  const asked = async (get: Action, answer: Answer, between?: Action) => {
    const app = startApp({ answer, token: 'a' })
    app.dispatch(get)
    app.dispatch(get)
    expect(app.requests).toHaveLength(1) // the same request is pending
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
    ['is made when it asks for a fresh list', refreshMyMedia(), held, undefined, 3],
  ])('%s', async (_, get, answer, between, count) => {
    expect(await asked(get, answer, between)).toBe(count)
  })

  test('is made when the list was emptied while it was under way', () => {
    const app = startApp({ token: 'a' })
    for (const action of [followingMedia(), followUser('5'), followingMedia()]) app.dispatch(action)
    expect(app.requests.filter((request) => request.includes('following'))).toHaveLength(2)
  })

  test('is made after each follow that is stored, for the feed of followed people', async () => {
    const app = startApp({ answer: page([]), token: 'a' })
    for (const id of ['5', '6']) app.dispatch(followUser(id))
    await app.settle()
    expect(app.requests.filter((request) => request.includes('following'))).toHaveLength(2)
  })

  test('is made after a failure, though an older page is held', async () => {
    const answers = [held, 404, held]
    const app = startApp({ answer: () => answers.shift() ?? 404 })
    for (const action of [getCollections(), connect, getCollections(), getCollections()]) {
      app.dispatch(action)
      await app.settle()
    }
    expect(app.requests).toHaveLength(3)
  })
})

describe('a session that the service refuses', () => {
  test.each([
    [getMeLikes(), [refused]],
    // It is sent once more after three seconds.
    [refetch('myLikes', 1), [500, refused]],
  ])('ends, and its owner is asked to sign in: %j', async (get, answers) => {
    const app = startApp({ answer: () => answers.shift() ?? 404, token: 'a' })
    app.dispatch(get)
    await app.settle(5000)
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

describe('an answer that comes after the next person has signed in', () => {
  async function comeLate(get: Action, late: Answer) {
    const waiting: ((answer: Answer) => void)[] = []
    const app = startApp({
      answer: () => new Promise<Answer>((resolve) => waiting.push(resolve)),
      token: 'a',
    })
    app.dispatch(get)
    app.dispatch(signOut)
    app.dispatch({ type: AUTH_UPDATE, auth })
    app.dispatch(get)
    waiting[0]?.(late)
    await app.settle()
    return app
  }

  test('refuses the session before, not theirs', async () => {
    const app = await comeLate(getUserMedia('5'), refused)
    expect(app.getState().auth?.token).toBe('b')
    expect(getActiveRouteName(app.getState().nav)).not.toBe('Signup')
  })

  test.each([page([medium('1')]), refused])('never reaches their own lists', async (late) => {
    const app = await comeLate(getMeLikes(), late)
    expect(app.requests).toHaveLength(2)
    expect(app.getState().myLikes).toMatchObject({ failed: false, requesting: true })
    expect(app.getState().myLikes.pages).toEqual({})
  })
})

describe.each([
  ['myMedia', refreshMyMedia(), undefined],
  ['communityPosts', refreshCommunityPosts('10'), '10'],
] as const)('a refresh of %s', (key, refresh, id) => {
  test.each<[string, Answer, boolean]>([
    ['fails', 500, true],
    ['is lost', 'no connection', true],
    ['has to wait for a connection', 404, false],
  ])('that %s takes nothing away, and says so until the next one', async (_, fault, payload) => {
    let answer: Answer = page([medium('1')])
    const app = startApp({ answer: () => answer, token: 'a' })
    const run = async (...actions: Action[]) => {
      actions.forEach(app.dispatch)
      await app.settle()
      const alerts = getAlerts(app.getState(), 'global').map(({ type }) => type)
      return [getItems(app.getState(), key, id), alerts]
    }
    expect(await run(refresh)).toEqual([['1'], []])
    answer = fault
    expect(await run({ type: CONNECTION_CHANGE, payload }, refresh)).toEqual([['1'], ['error']])
    answer = page([medium('2')])
    expect(await run(connect, refresh)).toEqual([['2'], []])
  })

  test('that finds an empty list empty again, or nothing, tells it there', async () => {
    const answers = [page([]), 500]
    const app = startApp({ answer: () => answers.shift() ?? 404, token: 'a' })
    for (const status of ['complete', 'failed']) {
      app.dispatch(refresh)
      await app.settle()
      expect(getListStatus(app.getState(), key, id)).toBe(status)
    }
    expect(getAlerts(app.getState(), 'global')).toEqual([])
  })
})

describe('a page that is under way', () => {
  function startWaiting(token?: string) {
    const waiting: ((answer: Answer) => void)[] = []
    const wait = () => new Promise<Answer>((resolve) => waiting.push(resolve))
    const app = startApp({ answer: (request) => (request.includes('page=') ? wait() : 404), token })
    const answer = async (request: number, id: string, current_page = 1) => {
      waiting[request]?.({ data: [medium(id)], pagination: { current_page, total_pages: 9 } })
      await app.settle()
    }
    return { ...app, answer }
  }

  test('leaves no gap in a list that is loaded anew', async () => {
    const app = startWaiting('a')
    for (const number of [1, 2]) {
      app.dispatch(myMedia(number))
      await app.answer(number - 1, `old ${number}`, number)
    }
    app.dispatch(myMedia(3))
    app.dispatch(refreshMyMedia())
    await app.answer(3, 'new 1')
    await app.answer(2, 'old 3', 3)
    expect(getItems(app.getState(), 'myMedia')).toEqual(['new 1'])
    expect(nextPage(app.getState(), 'myMedia')).toBe(2)
  })

  test('is read once more when its list changes meanwhile', async () => {
    const app = startWaiting()
    const first = refetch('userMedia', 1, '5')
    for (const change of [first, first, first]) app.dispatch(change)
    await app.answer(0, 'before')
    await app.answer(1, 'after')
    expect(getItems(app.getState(), 'userMedia', '5')).toEqual(['after'])
    expect(app.requests.filter((request) => request.includes('page='))).toHaveLength(2)
  })

  test.each([false, true])(
    'doesn’t replace what was asked for later, though it comes last (reconnected: %j)',
    async (isReconnected) => {
      const app = startWaiting()
      app.dispatch(getUserMedia('5', 1))
      if (isReconnected) app.dispatch(connect)
      app.dispatch(refetch('userMedia', 1, '5'))
      await app.answer(1, 'after')
      await app.answer(0, 'before')
      expect(getItems(app.getState(), 'userMedia', '5')).toEqual(['after'])
    },
  )

  test('is dropped once its list has been emptied, though it comes last', async () => {
    const app = startWaiting('a')
    app.dispatch(followingMedia())
    app.dispatch(followUser('5'))
    await app.settle()
    await app.answer(1, 'after')
    await app.answer(0, 'before')
    expect(getItems(app.getState(), 'followingMedia')).toEqual(['after'])
  })

  test('is asked for again by a session that begins meanwhile', async () => {
    const app = startWaiting()
    app.dispatch(followingMedia())
    app.dispatch({ type: AUTH_UPDATE, auth })
    await app.answer(0, 'for the visitor')
    await app.answer(1, 'for the member')
    expect(getItems(app.getState(), 'followingMedia')).toEqual(['for the member'])
  })
})

test.each([
  ['another page', page([medium('1')])],
  ['an empty page', page([], 2)],
])('a list ends where the service has only %s to follow', async (_, answer) => {
  const answers = [page([medium('1')]), answer]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  for (const number of [1, 2]) {
    app.dispatch(getUserLikes('5', number))
    await app.settle()
  }
  expect(getItems(app.getState(), 'userLikes', '5')).toEqual(['1'])
  expect(isLastPage(app.getState(), 'userLikes', '5')).toBe(true)
})

test.each([
  { held: [collection('1')], failed: false },
  { held: [], failed: true },
])('of $held.length items that could not be loaded again it is said: $failed', async (row) => {
  const { held, failed } = row
  const answers: Answer[] = [page(held), 503]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  for (const action of [getCollections(), connect, getCollections()]) {
    app.dispatch(action)
    await app.settle()
  }
  expect(app.requests).toHaveLength(2)
  expect(app.getState().collections).toMatchObject({ failed, requesting: false })
  // A retry requests the page that is missing.
  expect(nextPage(app.getState(), 'collections')).toBe(failed ? 1 : 2)
})

describe.each([
  ['ready', [medium('1')]],
  ['complete', []],
])('a failed list, which is requested again after three seconds, is %s', (status, items) => {
  // Times are in milliseconds. Request 0 has failed; 1 and 2 are the retry and "Try again", whichever came first.
  test.each([
    { pressed: 2000, ms: 500, answered: 1, lost: 2 },
    { pressed: 2000, ms: 4000, answered: 1, lost: 2 },
    { pressed: 2000, ms: 4000, answered: 2, lost: 1 },
    { pressed: 4000, ms: 4000, answered: 1, lost: 2 },
    { pressed: 4000, ms: 4000, answered: 2, lost: 1 },
  ])('once any request is answered: %j', async ({ pressed, ms, answered, lost }) => {
    const waiting: ((answer: Answer) => void)[] = []
    const app = startApp({ answer: () => new Promise<Answer>((resolve) => waiting.push(resolve)) })
    const getStatus = () => getListStatus(app.getState(), 'userMedia', '5')
    const get = refetch('userMedia', 1, '5')
    app.dispatch(get)
    waiting[0]?.('no connection')
    await app.settle(pressed)
    // While it is "loading", the button takes no press.
    expect(getStatus()).toBe('failed')

    app.dispatch(get)
    await app.settle(ms)
    waiting[answered]?.(page(items))
    await app.settle(4000)
    expect(getStatus()).toBe(status)
    waiting[lost]?.('no connection')
    await app.settle()
    expect(getStatus()).toBe(status)
  })
})

test('an answer without a list is a failure', async () => {
  const app = startApp({ answer: { data: {} } })
  app.dispatch(getCollections())
  await app.settle()
  expect(app.getState().collections).toMatchObject({ failed: true, requesting: false })
})
