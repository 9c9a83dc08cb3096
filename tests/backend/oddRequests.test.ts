/*
 * Sends malformed, oversized and misplaced requests and checks that each gets a fitting status and
 * a readable error instead of breaking the service. `send` writes them with the plain HTTP client,
 * and `ask` serves for well-formed calls. The second table checks which origins may use the
 * control calls, and resets after each row.
 */
import { request } from 'node:http'
import { startService } from './service'

const { ask } = startService()

/** Sends the address and the body as they stand; `fetch` would tidy or refuse them. */
async function send(call: string, body = '', type = 'application/json', name?: string) {
  const { base_api_url } = (await ask('GET /remote-config')).json
  const { host, hostname, port } = new URL(base_api_url)
  // The connection goes to the real address in any case. Only the Host header takes on `name`,
  // which is how a call under a foreign host name is made here.
  const headers = { 'Content-Type': type, Host: name ?? host }
  const [method, path] = call.split(' ')
  return new Promise<{ status?: number; text: string }>((resolve, reject) => {
    const sent = request({ hostname, port, method, path, headers })
    sent.on('error', reject).on('response', async (response) => {
      // Decoding in the stream keeps characters whole when their bytes fall into two chunks.
      const parts = await response.setEncoding('utf8').toArray()
      resolve({ status: response.statusCode, text: parts.join('') })
    })
    sent.end(body)
  })
}

const FORM = 'multipart/form-data; boundary=x'
/**
 * The closing boundary is left out, so this alone is a form that breaks off and gives 400. With
 * "--x--" added it is complete and gets as far as the 403.
 */
const part = '--x\r\nContent-Disposition: form-data; name="file"; filename="a.jpg"\r\n\r\nabc'

// Unreadable JSON gives 400, while readable JSON of the wrong shape gives 422. The bracket row
// nests 20,000 levels deep, and the 6,000,000 blanks are refused for their size with 413. Numbers
// that are huge or negative are tolerated for pages but not for a picture's width of 0 or -5. The
// long path has 320 characters, more than common file systems allow in one name.
test.each<[call: string, status: number, body?: string, type?: string, name?: string]>([
  ['GET /index.html/x', 200],
  ['GET /%', 200],
  [`GET /${'long'.repeat(80)}`, 200],
  ['GET /..%2f..%2fpackage.json', 404],
  ['GET /missing.js', 404],
  ['DELETE /index.html', 405],
  ['GET http://[', 400],

  ['GET /api/v3/media/%zz', 404],
  ['GET /api/v3/users/__proto__', 404],
  ['PROPFIND /api/v2/feed', 404],
  ['HEAD /api/v3/media/%00', 404],
  ['GET /api/v2/feed?seed=%00', 200],
  ['GET /api/v2/users?page=1e999&per_page=-1', 200],

  ['GET /files/pictures/10001.jpg?w=0', 422],
  ['GET /files/pictures/10001.jpg?w=-5&h=5', 422],
  ['GET /files/pictures/10001.jpg?h=NaN', 422],
  ['GET /files/pictures/10001.jpg?w=1e9&h=1', 200],
  ['GET /~text?txt=%00', 422],
  ['GET /maps/api/staticmap?center=%1b&size=0x99999', 200],
  ['GET /community-feed-onboarding/communities/a/b/constructor', 404],

  ['POST /api/v2/auth/sign_in', 400, '{"email":'],
  ['POST /api/v2/auth/sign_in', 400, '['.repeat(20_000) + ']'.repeat(20_000)],
  ['POST /api/v2/auth/sign_in', 413, ' '.repeat(6_000_000)],
  ['POST /api/v2/auth/sign_in', 422, '[null]'],
  ['POST /api/v2/auth/sign_in', 422, '{"email":1,"password":{}}'],
  // A lone surrogate in one name must not break the lists for everyone else.
  ['POST /api/v2/auth/apple_sign_in', 200, '{"token":"odd","firstName":"\\ud800"}'],
  ['GET /api/v2/users?per_page=999', 200],

  ['POST /upload-target/1', 400, part, 'multipart/form-data'],
  ['POST /upload-target/1', 400, part, FORM],
  ['POST /upload-target/1', 422, '--x--', FORM],
  ['POST /upload-target/1', 403, `${part}\r\n--x--`, FORM],
  ['POST /stand-in/faults', 422, '{"constructor":1}'],
  ['POST /stand-in/faults', 422, '{"headers":{"a b":"c"}}'],
  ['GET /stand-in/events', 200, '', undefined, '[::1]:8081'],
  // The owner of a host name can let it resolve to this machine.
  ['GET /stand-in/events', 403, '', undefined, 'example.org'],
])('%s: %d', async (...[call, status, body, type, name]) => {
  const answer = await send(call, body, type, name)
  expect(answer.status).toBe(status)
  // An answer to HEAD has no body, and parsing an empty text would throw.
  if (status >= 400 && !call.startsWith('HEAD')) {
    expect(JSON.parse(answer.text).error_messages).toHaveLength(1)
  }
})

test.each([
  { page: 'no page', heard: true },
  { page: 'the app', heard: true },
  { page: 'http://example.org', heard: false },
  { page: 'null', heard: false },
])('a control call of $page is heard: $heard', async ({ page, heard }) => {
  const { base_api_url } = (await ask('GET /remote-config')).json
  const origin = page === 'the app' ? base_api_url : page
  // Callers that are not web pages usually send no Origin, and they are heard. The text "null" is
  // what browsers send for pages without an origin of their own, so it must not pass as a missing
  // one.
  const headers = page === 'no page' ? {} : { Origin: origin }
  const { status } = await ask('POST /stand-in/maintenance', undefined, { on: true }, headers)
  // The second call shows the effect: 503 once maintenance is on, and 200 if the refused call
  // changed nothing.
  expect([status, (await ask('HEAD /')).status]).toEqual(heard ? [204, 503] : [403, 200])
  // Ends the maintenance, so that the next row finds the page served again.
  await ask('POST /stand-in/reset')
})
