import {
  type Action,
  AUTH_IN,
  AUTH_OUT,
  AUTH_UPDATE,
  getMeWithEverything,
  ME_ACCEPT_HERO_INVITE,
  ME_AVATAR_REMOVE,
  ME_CHANGE,
  ME_DELETE_REQUEST,
  ME_PASSWORD,
  ME_SAVE,
  MEDIA_DELETE,
  refreshMe,
  UPLOAD_DONE,
  undoMe,
} from '../../app/core/actions'
import { getFormError } from '../../app/state/errors'
import { type Answer, startApp } from '../app'
import { user } from '../state/samples'

const ada = { ...user('1', { email: 'ada@service.test' }), meta: { policy: {} } }
const refused = Response.json(
  { error_messages: ['This address is taken.'], errors: { email: ['is taken'] } },
  { status: 422 },
)
const save: Action = { type: ME_SAVE }

const blamed = Response.json({ errors: { paypal: ['is invalid'] } }, { status: 422 })

/** The own profile is there; then the service answers as given, to reads with `read`. */
async function open(answer: Answer, read = answer) {
  let next = { answer, read: { data: ada } as Answer }
  const app = startApp({
    answer: (request) => (request.startsWith('GET') ? next.read : next.answer),
    token: 'a',
  })
  app.dispatch(refreshMe())
  await app.settle()
  next = { answer, read }
  app.requests.length = 0
  app.sent.length = 0
  return app
}

test('what was edited is saved beside what another device has saved, with nothing that the service keeps to itself', async () => {
  const app = await open({ data: { ...ada, attributes: { ...ada.attributes, last_name: 'Lund' } } })
  app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
  app.dispatch(save)
  await app.settle()
  expect(app.requests).toEqual(['GET /api/v2/me', 'PATCH /api/v2/me'])
  expect(JSON.parse(String(app.sent[1]?.body))).toEqual({
    email: 'ada@service.test',
    first_name: 'Ada',
    last_name: 'Lund',
    paypal: '',
    bio: 'Hello',
    instagram: '',
    twitter: '',
    website: '',
  })
  expect(app.getState().me).toMatchObject({ fresh: true, attributes: { last_name: 'Lund' } })
  expect(app.getState().alerts.me).toMatchObject([{ type: 'success' }])
})

test.each([
  ['www.ada.example', 'https://www.ada.example'],
  [' ada.example:80/work?year=1843 ', 'https://ada.example:80/work?year=1843'],
  ['http://ada.example', 'http://ada.example'],
  ['ada@service.test', 'ada@service.test'],
  ['Coming soon...', 'Coming soon...'],
])('the website "%s" is saved as "%s"', async (typed, website) => {
  const app = await open({ data: { ...ada, attributes: { ...ada.attributes, website } } })
  app.dispatch({ type: ME_CHANGE, field: 'website', value: typed })
  app.dispatch(save)
  await app.settle()
  expect(JSON.parse(String(app.sent.at(-1)?.body))).toMatchObject({ website })
  expect(app.getState().me).toMatchObject({ fresh: true, attributes: { website } })
})

test.each([
  '',
  undefined, // left out by the service
])(
  'what is typed over %j outlasts loads in the background, until it is taken back',
  async (bio) => {
    const app = await open({ data: { ...ada, attributes: { ...ada.attributes, bio } } })
    app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
    app.dispatch(refreshMe()) // as after a new avatar
    await app.settle()
    expect(app.getState().me).toMatchObject({ fresh: false, attributes: { bio: 'Hello' } })
    app.dispatch(undoMe())
    expect(app.getState().me.attributes.bio).toBe(bio ?? '')
  },
)

const give = 'open_to_give_feedback'
const receive = 'open_to_receive_feedback'
const news = 'subscribed_photographer_news'

test.each<{ what: string; taps: (typeof give | typeof receive | typeof news)[]; ticked: string[] }>(
  [
    { what: 'are all saved', taps: [news, receive], ticked: [receive, news] },
    { what: 'are saved as they were last', taps: [news, receive, news], ticked: [receive] },
    { what: 'show meanwhile how they were last', taps: [news, news, news], ticked: [news] },
    { what: 'go back when they are refused', taps: [give, receive], ticked: [receive] },
  ],
)('boxes that are ticked faster than the service answers $what', async ({ taps, ticked }) => {
  let held = { ...ada.attributes, [give]: false, [receive]: false, [news]: false }
  const app = startApp({
    token: 'a',
    answer: () => {
      const change = JSON.parse(String(app.sent.at(-1)?.body ?? '{}'))
      if (change[give]) return refused
      held = { ...held, ...change }
      return { data: { ...ada, attributes: held } }
    },
  })
  app.dispatch(refreshMe())
  await app.settle()
  for (const field of taps) {
    app.dispatch({ type: ME_CHANGE, field, value: !app.getState().me.attributes[field] })
    app.dispatch(save)
  }
  const shown = new Set<unknown>()
  app.subscribe(() => shown.add(app.getState().me.attributes[news]))
  await app.settle()

  const { me, errors } = app.getState()
  expect([...shown]).toEqual([ticked.includes(news)])
  for (const profile of [held, me.attributes])
    expect([give, receive, news].filter((field) => Object(profile)[field])).toEqual(ticked)
  expect(errors.me.error_messages ?? []).toHaveLength(taps.includes(give) ? 1 : 0)
})

test('what was refused and given up does not go out with the next change', async () => {
  const app = await open(refused, { data: ada })
  app.dispatch({ type: ME_CHANGE, field: 'email', value: 'taken@service.test' })
  app.dispatch(save)
  await app.settle()
  app.dispatch(undoMe())
  expect(getFormError(app.getState(), 'me')).toEqual({})
  app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
  app.dispatch(save)
  await app.settle()
  const body = JSON.parse(String(app.sent.at(-1)?.body))
  expect(body).toMatchObject({ email: 'ada@service.test', bio: 'Hello' })
})

describe.each<[string, Action, Answer?]>([
  ['a profile', save, { data: ada }],
  ['a profile, and the read before it,', save],
  ['a password', { type: ME_PASSWORD, current_password: 'a', password: 'b' }],
  ['a place among the heroes', { type: ME_ACCEPT_HERO_INVITE }],
  ['a farewell', { type: ME_DELETE_REQUEST }],
])('%s that the service does not take', (_, action, read) => {
  test.each<Answer>([refused, blamed, 500, 'no connection', new Response('<')])(
    'changes nothing, and the form says why: %j',
    async (answer) => {
      const app = await open(answer, read)
      app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
      app.dispatch(action)
      await app.settle()
      expect(getFormError(app.getState(), 'me').error_messages).toHaveLength(1)
      expect(app.getState().me.attributes.bio).toBe('Hello')
      expect(app.getState().auth?.token).toBe('a')
      expect(app.getState().alerts.me).toEqual([])
    },
  )
})

test.each<{ answer: Answer; read: Action; told?: number }>([
  { answer: {}, read: getMeWithEverything() },
  { answer: 'no connection', read: refreshMe() },
  { answer: {}, read: { type: ME_AVATAR_REMOVE }, told: 1 },
])(
  'a failed read leaves the profile that is held, and is told only while its picture changes: %j',
  async ({ answer, read, told }) => {
    const app = await open(answer)
    app.dispatch(read)
    await app.settle()
    expect(app.requests).toContain('GET /api/v2/me')
    expect(app.getState().me).toMatchObject({ attributes: { first_name: 'Ada' } })
    expect(app.getState().me.uploading).toBeFalsy()
    expect(getFormError(app.getState(), 'me').error_messages?.length).toBe(told)
  },
)

test('a profile that was read before a save doesn’t take it back', async () => {
  const saved = { ...ada, attributes: { ...ada.attributes, bio: 'Hello' } }
  let answerFirst = (_: Answer) => {}
  const reads: (Answer | Promise<Answer>)[] = [
    new Promise<Answer>((resolve) => {
      answerFirst = resolve
    }),
    { data: ada },
  ]
  const app = startApp({
    answer: (request) => (request.startsWith('GET') && reads.shift()) || { data: saved },
    token: 'a',
  })
  app.dispatch(refreshMe())
  app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
  app.dispatch(save)
  await app.settle()
  answerFirst({ data: ada })
  await app.settle()
  expect(app.getState().me.attributes.bio).toBe('Hello')
})

test('own media are counted as they come and go', async () => {
  const app = await open(204)
  const count = () => app.getState().me.attributes.media_count
  const payload = { id: '7', name: 'sea.jpg' }
  app.dispatch({ type: UPLOAD_DONE, ids: ['7'], payload })
  expect(count()).toBe(1)
  app.dispatch({ type: MEDIA_DELETE, ids: ['7'] })
  await app.settle()
  expect(count()).toBe(0)
})

test('a new password begins a new session', async () => {
  const app = await open(204)
  const onSuccess = jest.fn()
  app.dispatch({ type: ME_PASSWORD, current_password: 'a', password: 'b', onSuccess })
  await app.settle()
  const signIn = { type: AUTH_IN, email: 'ada@service.test', password: 'b' }
  expect(app.actions).toContainEqual(signIn)
  expect(onSuccess).toHaveBeenCalled()
})

test('a profile is saved though a new password has begun another session meanwhile', async () => {
  const app = await open({ data: ada })
  app.dispatch(save)
  const { auth } = app.getState()
  if (auth) app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, token: 'b' } })
  await app.settle()
  expect(app.getState().alerts.me).toMatchObject([{ type: 'success' }])
})

test('a profile that is saved after the sign-out is none of the next person', async () => {
  const app = await open({ data: ada })
  app.dispatch(save)
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle()
  expect(app.getState().me.id).toBeNull()
})
