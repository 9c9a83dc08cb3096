import sharp from 'sharp'
import { MAYA, startService } from './service'

const { ask, reset } = startService({ config: { base_required_min_version: '99.0.0' } })
afterEach(() => ask('DELETE /stand-in/faults'))

const fault = (rule: object) => ask('POST /stand-in/faults', undefined, rule)
const status = async (call: string, as?: string) => (await ask(call, as)).status

test('the configuration names this server and takes what was set at the start', async () => {
  const { json } = await ask('GET /remote-config')
  expect(
    (await fetch(json.base_ping_server_url, { method: json.base_ping_server_method })).ok,
  ).toBe(true)
  expect(json.base_required_min_version).toBe('99.0.0')
  expect(Object.entries(json).filter(([, value]) => typeof value !== 'string')).toEqual([])
})

test('browsers may call from other origins, and read errors too', async () => {
  for (const call of ['OPTIONS /api/v2/me', 'GET /api/v2/me', 'GET /files/pictures/1.jpg']) {
    const { headers } = await ask(call, undefined, undefined, { Origin: 'http://localhost:1' })
    expect(headers.get('access-control-allow-origin')).toBe('http://localhost:1')
    expect(headers.get('access-control-allow-credentials')).toBe('true')
  }
})

test('in maintenance the probe says so and calls are refused', async () => {
  await ask('POST /stand-in/maintenance', undefined, { on: true })
  const probe = await ask('HEAD /')
  expect([probe.status, probe.headers.get('x-maintenancemode')]).toEqual([503, 'true'])
  expect((await ask('GET /api/v2/feed')).json.error_messages).toHaveLength(1)
  await ask('POST /stand-in/maintenance', undefined, { on: false })
  expect(await status('HEAD /')).toBe(200)
})

test('an ended sign-in counts as none', async () => {
  expect(await status('GET /api/v2/me', MAYA)).toBe(200)
  await ask('POST /stand-in/end-sign-ins', undefined, { user_id: '1' })
  expect(await status('GET /api/v2/me', MAYA)).toBe(401)
  expect(await status('GET /api/v2/feed', MAYA)).toBe(200)
  await reset()
})

test('a fault skips, applies so many times, and goes', async () => {
  await fault({
    path: '/api/v2/*',
    method: 'GET',
    skip: 1,
    times: 2,
    status: 500,
    body: { message: 'x' },
  })
  const answers = []
  for (const _ of [1, 2, 3, 4]) answers.push(await status('GET /fr-fr/api/v2/feed'))
  expect(answers).toEqual([200, 500, 500, 200])
  expect((await fault({ pth: '/api/**' })).status).toBe(422)
})

test.each([
  { rule: { status: 502, body: '<html>' }, call: 'GET /api/v2/tags', text: '<html>' },
  { rule: { status: 200, body: {} }, call: 'GET /api/v2/tags', text: '{}' },
  { rule: { body: { data: { id: 7 } } }, call: 'GET /api/v3/users/7', text: '{"data":{"id":7}}' },
  { rule: { empty: true }, call: 'GET /api/v2/tags', text: '[]' },
])('a fault can answer $text', async ({ rule, call, text }) => {
  await fault(rule)
  expect((await ask(call)).text).toBe(text)
})

test.each(['before', 'midway'])('a connection can break %s the answer', async (drop) => {
  await fault({ path: '**', drop })
  for (const call of [
    'GET /files/videos/10401.mp4',
    'HEAD /api/v2/feed',
    'POST /api/v3/media/10003/track_download',
  ]) {
    await expect(ask(call)).rejects.toThrow()
  }
})

test('the log knows who called what, but no password', async () => {
  await ask('GET /tr-tr/api/v2/me?x=1&ids[]=2&ids[]=3', MAYA)
  const { json, text } = await ask('GET /stand-in/requests')
  expect(json.at(-1)).toMatchObject({
    path: '/api/v2/me',
    query: { x: '1', 'ids[]': ['2', '3'] },
    status: 200,
    signed_in_as: '1',
    language: 'tr-tr',
  })
  expect(text).not.toContain('secret-word')
})

test('players get the part of a video that they ask for', async () => {
  const whole = await ask('HEAD /files/videos/10401.mp4')
  const size = Number(whole.headers.get('content-length'))
  const part = async (range: string) => {
    const { status, headers } = await ask('GET /files/videos/10401.mp4', undefined, undefined, {
      range,
    })
    return [status, headers.get('content-range')]
  }
  expect(await part('bytes=0-9')).toEqual([206, `bytes 0-9/${size}`])
  expect(await part('bytes=-5')).toEqual([206, `bytes ${size - 5}-${size - 1}/${size}`])
  expect(await part(`bytes=${size}-`)).toEqual([416, `bytes */${size}`])
})

test('a picture comes in the asked size, and never larger than it is', async () => {
  const { json } = await ask('GET /api/v3/media/bulk?ids=10001')
  const { width, height, image } = json.data[0].attributes
  const sizeOf = async (keys: string) => {
    const picture = await fetch(`${image.download_link}?${keys}`)
    const found = await sharp(Buffer.from(await picture.arrayBuffer())).metadata()
    return [found.width, found.height]
  }
  expect(await sizeOf('')).toEqual([width, height])
  expect(await sizeOf('w=9000')).toEqual([width, height])
  expect(await sizeOf('w=300')).toEqual([300, Math.round((300 * height) / width)])
  expect(await sizeOf('h=90&w=120&crop=entropy&fit=crop')).toEqual([120, 90])
})

test.each([
  ['/maps/api/place/autocomplete/json?input=helsi', 'place-helsinki'],
  ['/maps/api/place/autocomplete/json?input=xyz', 'ZERO_RESULTS'],
  ['/maps/api/place/details/json?place_id=place-graz', 'locality'],
  ['/maps/api/place/details/json?place_id=nowhere', 'NOT_FOUND'],
  ['/report/?slug=<script>', '&lt;script&gt;'],
  ['/photo/colourful-brushes-10001', 'files/pictures/10001.jpg'],
  ['/@mayalindqvar', '<h1>Maya Lindqvar'],
  ['/media/10001', 'The app'],
])('%s shows %s', async (path, text) => {
  expect((await ask(`GET ${path}`)).text).toContain(text)
})

test.each([
  ['/maps/api/staticmap?center=60,24&zoom=6&size=390x200&scale=2', 'image/png'],
  ['/~text?txt=Photo%20by%20%3CMaya%3E&w=800&txt-size=26', 'image/png'],
  ['/assets/story-1.jpg', 'image/jpeg'],
  ['/community-feed-onboarding/communities/default/tr-TR/S2-app.mp4?hash=1', 'video/mp4'],
])('%s is a file of type %s', async (path, type) => {
  const { status, headers } = await ask(`GET ${path}`)
  expect([status, headers.get('content-type')]).toEqual([200, type])
})

test('the collector keeps events as they came', async () => {
  await ask('POST /collector/com.example/tp2', undefined, { data: [{ e: 'pv' }] })
  expect((await ask('GET /stand-in/events')).json).toEqual([{ data: [{ e: 'pv' }] }])
})
