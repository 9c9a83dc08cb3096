import { AUTH_UPDATE, type AuthRecord, SETTINGS_CHANGE } from '../../app/core/actions'
import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { createRequest } from '../../app/core/requests/request'
import { reducer } from '../../app/state'

const SERVER = 'https://service.test'
const SORRY = 'Sorry, something went wrong. Please try again.'
const session: AuthRecord = { token: 'a', id: '7', providerId: -1, expires: '' }

function setUp(auth?: AuthRecord) {
  configStream.next({ ...remoteConfigDefaults, base_api_url: SERVER })
  const signedIn = auth && reducer(undefined, { type: AUTH_UPDATE, auth })
  const state = reducer(signedIn, { type: SETTINGS_CHANGE, field: 'customServerUrl', value: 'x' })
  const fetch = jest.spyOn(global, 'fetch').mockResolvedValue(Response.json({}))
  return { fetch, request: createRequest({ getState: () => state }) }
}

test.each([
  { auth: undefined, authorization: '', user: undefined },
  { auth: { ...session, email: 'ada@b.test' }, authorization: 'Bearer a', user: 'ada@b.test' },
  { auth: { ...session, email: '' }, authorization: 'Bearer a', user: '7' },
  // A header can't hold it: the browser would refuse every request.
  { auth: { ...session, email: 'ада@б.test' }, authorization: 'Bearer a', user: '7' },
])('a request says who asks: $user', async ({ auth, authorization, user }) => {
  const { fetch, request } = setUp(auth)
  await request('/api/v3/me', { method: 'PUT', body: { a: 1 } })

  const [url, options] = fetch.mock.lastCall ?? []
  // Only builds for testers listen to another server.
  expect(url).toBe(`${SERVER}/api/v3/me`)
  expect(options).toMatchObject({ method: 'PUT', body: '{"a":1}', credentials: 'include' })
  const headers = new Headers(options?.headers)
  expect(headers.get('Authorization')).toBe(authorization)
  expect(headers.get('X-User') ?? undefined).toBe(user)
})

const log = jest.spyOn(console, 'warn').mockImplementation(() => {})
beforeEach(() => log.mockClear())

test('an unreadable answer is written to the console, a lost connection is not', async () => {
  const { fetch, request } = setUp()
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  fetch.mockResolvedValueOnce(new Response('{'))
  await request.json('/lost')
  await request.json('/broken')
  expect(log.mock.calls).toEqual([[expect.stringContaining('/broken'), expect.anything()]])
})

const json = (status: number, body: unknown) => Response.json(body, { status })
const sorry = { error_messages: [SORRY] }

test.each([
  ['a created record', json(201, { data: 1 }), { data: 1 }],
  ['no body after a change', new Response(null, { status: 204 }), {}],
  ['an error in an accepted answer', json(200, { error: 'No' }), { error_messages: ['No'] }],
  ['an error of a gateway', json(504, { message: 'Slow' }), { error_messages: ['Slow'] }],
  ['a refusal without a word', json(500, { data: [] }), sorry],
  [
    'a refusal of fields alone',
    json(422, { errors: { email: 'is taken', name: ['is empty'] } }),
    { error_messages: [], errors: { email: ['is taken'], name: ['is empty'] } },
  ],
  ['a page instead of data', new Response('<html>'), sorry],
])('%s is read for what it is', async (_, response, expected) => {
  const { fetch, request } = setUp()
  fetch.mockResolvedValue(response)
  const answer = await request.json<object>('/')
  expect('error' in answer ? answer.error : answer).toMatchObject(expected)
})

test.each([
  ['of the service', json(401, { message: 'Who?' }), true],
  ['of something on the way', new Response('<html>', { status: 401 }), false],
])('a refusal %s ends the session: %s', async (_, response, noAuth) => {
  const { fetch, request } = setUp(session)
  fetch.mockResolvedValue(response)
  expect(await request.json('/')).toMatchObject({ status: 401, noAuth })
})
