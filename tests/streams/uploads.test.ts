import {
  AUTH_OUT,
  AUTH_UPDATE,
  CONNECTION_CHANGE,
  type PickedFile,
  UPLOAD_ACCEPT,
  UPLOAD_CANCEL,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_EDIT_OPEN,
  UPLOAD_META_TITLE_CHANGE,
} from '../../app/core/actions'
import { isUploading } from '../../app/state/uploads/uploads'
import { type Answer, startApp } from '../app'
import { Xhr } from './xhr'

Object.assign(globalThis, { XMLHttpRequest: Xhr })

const TARGETS = 'POST /api/v2/uploads/url'
const SUCCESS = 'POST /api/v3/uploads/success'
const FILES = 'POST https://files.test'

const pick = (count: number): PickedFile[] =>
  Array.from({ length: count }, (_, i) => ({
    path: `blob:${i}`,
    filename: `${i}.jpg`,
    mime: 'image/jpeg',
    width: 3000,
    height: 2000,
    exif: { '{IPTC}': {} },
  }))

type Staged = Answer | Promise<Answer> | undefined

/** A contributor chooses files. Without an answer of the test all goes well. */
function upload(count: number, answer: (request: string) => Staged = () => undefined) {
  const targets = pick(count).map((_, i) => ({
    upload_url: `https://files.test/${i}`,
    fields: { key: `k${i}` },
    medium_id: `${i}`,
  }))
  const app = startApp({
    token: 'a',
    answer: (request) => answer(request) ?? (request === TARGETS ? targets : 204),
  })
  app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(count) })
  return {
    ...app,
    count: (start: string) => app.requests.filter((request) => request.startsWith(start)).length,
    /** What the service was told of the files that have arrived. */
    reports: () =>
      app.sent.flatMap(({ body }, i) =>
        app.requests[i] === SUCCESS ? JSON.parse(String(body)).media : [],
      ),
    shown: () => app.getState().myMedia.pages[0] ?? [],
    errors: () => [
      ...app.getState().errors.uploads,
      ...Object.values(app.getState().uploads.statusById).map(({ error }) => error),
    ],
  }
}

test.each<[string, Answer]>([
  ['nothing', 204],
  ['no more than OK', new Response('OK')],
])('photos are sent and published with %s said, and head the own list', async (_, answer) => {
  const app = upload(2, (request) => (request === SUCCESS ? answer : undefined))
  await app.settle(1000)
  expect(app.reports()).toEqual([
    { id: '0', width: 3000, height: 2000 },
    { id: '1', width: 3000, height: 2000 },
  ])
  expect(app.shown()).toEqual(['1', '0'])
  expect(isUploading(app.getState())).toBe(false)
})

describe('at most five are under way', () => {
  /** Files arrive when the test says so. */
  async function start() {
    const arrive: (() => void)[] = []
    const app = upload(7, (request) =>
      request.startsWith(FILES)
        ? new Promise<Answer>((resolve) => arrive.push(() => resolve(204)))
        : undefined,
    )
    await app.settle(1000)
    expect(arrive).toHaveLength(5)
    return { app, arrive }
  }

  test('and the next starts when one is published', async () => {
    const { app, arrive } = await start()
    arrive[0]?.()
    await app.settle(1000)
    expect(arrive).toHaveLength(6)
  })

  test('not counting those that wait for their details, which are sent as they are in the end', async () => {
    const { app, arrive } = await start()
    app.dispatch({ type: UPLOAD_EDIT_OPEN })
    arrive[0]?.()
    await app.settle(1000)
    expect(arrive).toHaveLength(6)
    expect(app.reports()).toEqual([])
    app.dispatch({ type: UPLOAD_META_TITLE_CHANGE, id: '0', payload: 'Sea' })
    app.dispatch({ type: UPLOAD_EDIT_CLOSE })
    await app.settle()
    expect(app.reports()).toMatchObject([{ id: '0', title: 'Sea' }])
  })

  test('and one that is cancelled makes room, however it ends', async () => {
    const { app, arrive } = await start()
    app.dispatch({ type: UPLOAD_CANCEL, id: '0' })
    arrive[0]?.()
    await app.settle(1000)
    expect(arrive).toHaveLength(6)
    expect(app.reports()).toEqual([])
    expect(app.getState().uploads.statusById['0']).toBeUndefined()
  })
})

const refusal = Response.json({ error_messages: ['Enough for today.'] }, { status: 422 })
const quietRefusal = Response.json({ error_messages: ['Enough for today.'] })
const unavailable = '[All Uploads]: The connection to our servers failed: 503'
const unsent = 'This upload failed.'
const unpublished = 'This upload couldn’t be completed.'

test.each<[step: string, answer: Answer, times: number, tries: number, error: string | null]>([
  [TARGETS, 503, 5, 6, null],
  [TARGETS, 'no connection', 5, 6, null],
  [TARGETS, new Response('<html>'), 5, 6, null],
  [TARGETS, 503, 6, 6, unavailable],
  [TARGETS, refusal, 1, 1, 'Enough for today.'],
  [TARGETS, quietRefusal, 1, 1, 'Enough for today.'],
  [FILES, 500, 5, 6, null],
  [FILES, 'no connection', 5, 6, null],
  [FILES, 500, 6, 6, unsent],
  [SUCCESS, 500, 3, 4, null],
  [SUCCESS, 'no connection', 5, 6, null],
  [SUCCESS, 500, 6, 6, unpublished],
])('%s answers %j %i times: %i tries end in %s', async (step, answer, times, tries, error) => {
  let left = times
  const app = upload(1, (request) => (request.startsWith(step) && left-- > 0 ? answer : undefined))
  await app.settle(20_000)
  expect(app.count(step)).toBe(tries)
  expect(app.errors()).toEqual(error ? [error] : [])
  expect(app.shown()).toEqual(error ? [] : ['0'])
  // Without a target there is nothing that could be uploaded.
  expect(isUploading(app.getState())).toBe(error === unsent || error === unpublished)
})

test('an upload that was given up leaves its place to others', async () => {
  const app = upload(7, (request) =>
    request.startsWith(FILES) && !request.endsWith('6') ? 500 : undefined,
  )
  await app.settle(20_000)
  expect(app.shown()).toEqual(['6'])
})

test('a file that waits for its target can be given up', async () => {
  let answer = (_: Answer) => {}
  const app = upload(1, (request) =>
    request === TARGETS
      ? new Promise((resolve) => {
          answer = resolve
        })
      : undefined,
  )
  await app.settle()
  app.dispatch({ type: UPLOAD_CANCEL_WAITING })
  answer([{ upload_url: 'https://files.test/0', fields: {}, medium_id: '0' }])
  await app.settle(1000)
  expect(app.count(FILES)).toBe(0)
  expect(isUploading(app.getState())).toBe(false)
})

describe('what has arrived is published', () => {
  /** The file arrives while nobody is signed in. */
  async function signOut() {
    const app = upload(1)
    const { auth } = app.getState()
    if (!auth) throw new Error('Nobody is signed in')
    await app.settle(90)
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle(1000)
    expect(app.reports()).toEqual([])
    return { app, auth }
  }

  test('when its owner signs in again', async () => {
    const { app, auth } = await signOut()
    app.dispatch({ type: AUTH_UPDATE, auth })
    await app.settle(1000)
    expect(app.shown()).toEqual(['0'])
  })

  test('when the service has ended the session', async () => {
    let answer: Answer | undefined = Response.json({ error_messages: ['Who?'] }, { status: 401 })
    const app = upload(1, (request) => (request === SUCCESS ? answer : undefined))
    const { auth } = app.getState()
    await app.settle(1000)
    expect(app.getState().auth).toBeNull()
    answer = undefined
    if (auth) app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, token: 'b' } })
    await app.settle(1000)
    expect(app.shown()).toEqual(['0'])
  })

  test.each([0, 1])('under no other name, with %i more chosen meanwhile', async (more) => {
    const { app, auth } = await signOut()
    if (more) app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(more) })
    app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, id: '2' } })
    await app.settle(1000)
    expect(app.reports()).toEqual([])
    expect(isUploading(app.getState())).toBe(false)
  })

  test('when the connection is back', async () => {
    const app = upload(1)
    await app.settle(90)
    app.dispatch({ type: CONNECTION_CHANGE, payload: false })
    await app.settle(60_000)
    expect(app.count(FILES)).toBe(0)
    app.dispatch({ type: CONNECTION_CHANGE, payload: true })
    await app.settle(1000)
    expect(app.shown()).toEqual(['0'])
  })
})
