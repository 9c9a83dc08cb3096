import {
  type Action,
  AUTH_IN,
  AUTH_NEW,
  AUTH_OUT,
  AUTH_TOKEN,
  CHALLENGE_INTEREST,
  COME_BACK,
  getMe,
  getMeLikes,
  jumpTo,
  MEDIA_GET,
  navigate,
  promptSignUp,
  REHYDRATE,
  UPLOAD_ACCEPT,
} from '../../app/core/actions'
import type { SignIn } from '../../app/core/api'
import { getActiveRoute, getActiveRouteName } from '../../app/core/navigation/state'
import { getChallengeById } from '../../app/state/events/challengeDetails'
import { getChallengeInterest } from '../../app/state/events/participation'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { isToggleOpen } from '../../app/state/toggles'
import { type Answer, startApp } from '../app'
import { challenge, currentUser, medium, page, post } from '../state/samples'

const me = currentUser({ max: 10, remaining: 10 })
const signedIn: SignIn = { token: 'new', user_id: '1', new_user: false, data: me }
const signIn = { type: AUTH_IN, email: 'ada@b.test', password: 'secret' } as const

/** The service lets everyone in, and has nothing to show. */
const open = (request: string): Answer => (request.startsWith('POST') ? signedIn : page([]))

test('signing in begins a session and shows the profile', async () => {
  const app = startApp({ answer: open })
  const onSuccess = jest.fn()
  app.dispatch({ ...signIn, onSuccess })
  await app.settle()

  expect(app.requests[0]).toBe('POST /api/v2/auth/sign_in?cachebust=true')
  expect(app.sent[0]?.body).toBe(JSON.stringify({ email: 'ada@b.test', password: 'secret' }))
  const { auth, nav } = app.getState()
  expect(auth).toMatchObject({ token: 'new', id: '1', email: 'ada@b.test', providerId: -1 })
  expect(getActiveRouteName(nav)).toBe('Me')
  expect(onSuccess).toHaveBeenCalledTimes(1)
})

test.each([
  { token: undefined, upload: true },
  { token: 'old', upload: undefined },
])(
  'what led to a sign-in goes on after it, but not when a session is renewed: $token',
  async ({ token, upload }) => {
    const app = startApp({ answer: open, token })
    app.dispatch({ type: CHALLENGE_INTEREST, id: '3' })
    app.dispatch(signIn)
    await app.settle()
    expect(getActiveRouteName(app.getState().nav)).toBe('Me')
    expect(app.getState().toggles.upload).toBe(upload)
  },
)

test('who may not upload yet isn’t asked for photos after the sign-in', async () => {
  const { policy } = me.meta
  const media = { upload: false, submit_to_challenges: false }
  const newcomer = { ...signedIn, data: { ...me, meta: { policy: { ...policy, media } } } }
  const app = startApp({ answer: (request) => (request.startsWith('POST') ? newcomer : page([])) })
  app.dispatch({ type: CHALLENGE_INTEREST, id: '3' })
  app.dispatch(signIn)
  await app.settle()
  expect(isToggleOpen(app.getState(), 'upload')).toBe(false)
  expect(getChallengeInterest(app.getState())).toBe('3')
})

const form = { first_name: 'A', last_name: 'B', email: 'a@b.test', password: 'secret' }
const provider = { apiEndpoint: '/google_sign_in', name: 'GOOGLE', id: 2 }

test.each<Action>([
  signIn,
  { type: AUTH_NEW, ...form, agreed_to_terms: true },
  { type: AUTH_TOKEN, provider, body: { token: 'x' } },
])('$type leads back to where a visitor was asked to join, and loads it anew', async (way) => {
  const app = startApp({
    answer: (request) => (request.includes('/media/7') ? 404 : open(request)),
  })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(navigate('Home'))
  app.dispatch(navigate('Media', { id: '7' }))
  app.dispatch(promptSignUp())
  app.dispatch(navigate('Login'))
  await app.settle(3000)
  app.actions.length = 0

  app.dispatch(way)
  await app.settle(3000)
  expect(getActiveRoute(app.getState().nav)).toMatchObject({
    routeName: 'Media',
    params: { id: '7' },
  })
  const types = app.actions.map(({ type }) => type)
  expect(types.filter((type) => type.startsWith('Navigation'))).toEqual([COME_BACK])
  expect(types).toContain(MEDIA_GET)
})

test('every screen that a visitor has opened shows what the new member may see', async () => {
  let isMember = false
  const app = startApp({
    answer: (request) => {
      if (request.startsWith('POST')) isMember = true
      if (request.includes('/challenges?'))
        return page([challenge('3', { submissions_opened_to_user: isMember })])
      if (request.includes('/posts?author_id=8')) return page(isMember ? [post('5')] : [])
      return request.includes('/media/') ? page([medium('7', { liked: isMember })]) : open(request)
    },
  })
  app.dispatch({ type: REHYDRATE, payload: {} })
  const ways = [
    jumpTo('CommunityHub'),
    navigate('User', { id: '8' }),
    navigate('Blog'),
    promptSignUp(),
  ]
  for (const way of ways) {
    app.dispatch(way)
    await app.settle(3000)
  }
  app.dispatch(signIn)
  await app.settle(3000)

  const state = app.getState()
  expect(getActiveRouteName(state.nav)).toBe('Blog')
  expect(getChallengeById(state, '3')?.submissions_opened_to_user).toBe(true)
  expect(getItems(state, 'userPosts', '8')).toEqual(['5'])
  expect(getMediaById(state, '7')?.liked).toBe(true)
})

test('whoever signs in over the session of somebody else finds nothing of theirs', async () => {
  const answer = (request: string) => {
    if (request.startsWith('POST')) return { ...signedIn, user_id: '2' }
    return request.includes('/likes') ? page([medium('7', { liked: true })]) : page([])
  }
  const app = startApp({ answer, token: 'a' })
  app.dispatch(getMeLikes())
  await app.settle()
  app.dispatch(signIn)
  await app.settle()
  const { auth, media } = app.getState()
  expect(auth?.id).toBe('2')
  expect(JSON.stringify(media)).not.toContain('"liked":true')
})

test.each([
  { id: '1', route: 'Upload' },
  { id: '2', route: 'Me' },
])(
  'who was describing uploads when the session ended goes on with it: $id',
  async ({ id, route }) => {
    const answer = { ...signedIn, user_id: id, data: { ...me, id } }
    const app = startApp({
      token: 'old',
      answer: (request) => (request.includes('sign_in') ? answer : 503),
    })
    app.dispatch(navigate('Upload'))
    const photo = { path: 'blob:1', mime: 'image/jpeg', width: 4000, height: 3000 }
    app.dispatch({ type: UPLOAD_ACCEPT, payload: [photo] })
    app.dispatch({ type: AUTH_OUT, noReq: true })
    app.dispatch(navigate('Auth'))
    app.dispatch(signIn)
    await app.settle()
    expect(getActiveRouteName(app.getState().nav)).toBe(route)
  },
)

test('signing up sends what the service asks for, and nothing else that a form holds', async () => {
  const app = startApp({ answer: open })
  const filled = { ...form, agreed_to_terms: true }
  const held = { ...filled, validate: true, email_confirm: '' }
  app.dispatch({ type: AUTH_NEW, ...held })
  await app.settle()
  expect(JSON.parse(String(app.sent[0]?.body))).toEqual(filled)
})

test('a refused form gets its errors back, and no session', async () => {
  const error = { error_messages: ['Taken.'], errors: { email: ['is taken'] } }
  const app = startApp({ answer: Response.json(error, { status: 422 }) })
  const onReject = jest.fn()
  app.dispatch({ type: AUTH_NEW, ...form, agreed_to_terms: true, onReject })
  await app.settle()
  expect(app.getState()).toMatchObject({ auth: null, errors: { auth: error } })
  expect(onReject).toHaveBeenCalledTimes(1)
})

test.each<[string, Answer]>([
  ['a token', { ...signedIn, token: undefined }],
  ['a whole profile', { ...signedIn, data: { id: '1', attributes: null } }],
  ['anything', {}],
])('nobody is signed in by an answer without %s', async (_, answer) => {
  const app = startApp({ answer })
  const onReject = jest.fn()
  app.dispatch({ ...signIn, onReject })
  await app.settle()
  expect(app.getState().auth).toBeNull()
  expect(app.getState().errors.auth.error_messages).toHaveLength(1)
  expect(onReject).toHaveBeenCalledTimes(1)
})

test.each<Answer>([204, 'no connection'])(
  'signing out ends the session here, and at the service if it can be told: %j',
  async (answer) => {
    const app = startApp({ answer, token: 'a' })
    app.dispatch({ type: AUTH_OUT })
    expect(app.getState().auth).toBeNull()
    await app.settle()
    expect(app.requests).toContain('DELETE /api/v2/auth/sign_out')
    expect(app.sent[0]?.headers).toMatchObject({ Authorization: 'Bearer a' })
    expect(getActiveRouteName(app.getState().nav)).toBe('Home')
    // An error that stays would show at the next sign-in.
    expect(app.getState().errors.auth).toEqual({})
  },
)

test('a profile that arrives after the sign-out is not shown', async () => {
  const app = startApp({ answer: { data: me }, token: 'a' })
  app.dispatch(getMe())
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle()
  expect(app.getState().me.id).toBeNull()
})
