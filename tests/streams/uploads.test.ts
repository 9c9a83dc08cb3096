/*
 * Follows picked files through the three steps of an upload: a target is requested, the file is
 * sent to it, and its arrival is reported, which publishes it. `upload` starts a signed-in app and
 * picks files; a test stages an answer for the step it is about, and the rest succeeds. Results
 * are read from the request log, the reports, the own list and the errors. Files, targets and
 * media share their index as id, so the first file becomes medium '0'.
 */
import {
  AUTH_OUT,
  AUTH_UPDATE,
  CONNECTION_CHANGE,
  ME_GET,
  MY_COMMUNITIES_LOAD,
  openToggle,
  type PickedFile,
  REHYDRATE,
  TOGGLE_OPEN,
  UPLOAD_ACCEPT,
  UPLOAD_CANCEL,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_DONE,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_EDIT_OPEN,
  UPLOAD_ERROR,
  UPLOAD_META_TITLE_CHANGE,
  UPLOAD_PENDING,
} from '../../app/core/actions'
import { getMediaById } from '../../app/state/media/media'
import { getFailedUploads, isUploading } from '../../app/state/uploads/uploads'
import { type Answer, startApp } from '../app'
import { page } from '../state/samples'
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

const targetsOf = (count: number) =>
  pick(count).map((_, i) => ({
    upload_url: `https://files.test/${i}`,
    fields: { key: `k${i}` },
    medium_id: `${i}`,
  }))

/**
 * `undefined` means that the test has nothing to say about a request and the default answer
 * applies.
 */
type Staged = Answer | Promise<Answer> | undefined

/** A contributor chooses files. Without an answer of the test all goes well. */
function upload(count: number, answer: (request: string) => Staged = () => undefined) {
  const app = startApp({
    token: 'a',
    // By default the request for targets gets one per file, and anything else a 204, the GET for a
    // published medium included.
    answer: (request) => answer(request) ?? (request === TARGETS ? targetsOf(count) : 204),
  })
  // With 0 the test dispatches its own files, for instance with a challenge or with broken data.
  if (count) app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(count) })
  return {
    ...app,
    count: (start: string) => app.requests.filter((request) => request.startsWith(start)).length,
    /** What the service was told of the files that have arrived. */
    reports: () =>
      app.sent.flatMap(({ body }, i) =>
        app.requests[i] === SUCCESS ? JSON.parse(String(body)).media : [],
      ),
    shown: () => app.getState().myMedia.pages[0] ?? [],
    // General errors come before those of single uploads, and the expected lists depend on this
    // order. An upload that is still under way would add an `undefined`, so an empty list also
    // says that none is left.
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
  await app.settle()
  expect(app.reports()).toEqual([
    { id: '0', width: 3000, height: 2000 },
    { id: '1', width: 3000, height: 2000 },
  ])
  // The file that was published last stands first.
  expect(app.shown()).toEqual(['1', '0'])
  expect(isUploading(app.getState())).toBe(false)
})

describe('at most five are under way', () => {
  /** Files arrive when the test says so. */
  async function start() {
    const arrive: (() => void)[] = []
    // Seven are picked so that two must wait. `arrive` collects one function per transfer, and its
    // length is the number of transfers begun.
    const app = upload(7, (request) =>
      request.startsWith(FILES)
        ? new Promise<Answer>((resolve) => arrive.push(() => resolve(204)))
        : undefined,
    )
    await app.settle()
    expect(arrive).toHaveLength(5)
    return { app, arrive }
  }

  test('and the next starts when one is published', async () => {
    const { app, arrive } = await start()
    arrive[0]?.()
    await app.settle()
    expect(arrive).toHaveLength(6)
  })

  test('not counting those that wait for their details, which are sent as they are in the end', async () => {
    const { app, arrive } = await start()
    app.dispatch({ type: UPLOAD_EDIT_OPEN })
    arrive[0]?.()
    await app.settle()
    // File 0 has arrived but isn't published, as the form is open. Its place is free nevertheless,
    // and the sixth transfer begins.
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
    // The transfer still ends after the cancellation. It must free one place, not two: six
    // transfers, not seven.
    arrive[0]?.()
    await app.settle()
    expect(arrive).toHaveLength(6)
    expect(app.reports()).toEqual([])
    expect(app.getState().uploads.statusById['0']).toBeUndefined()
  })
})

/**
 * A refusal with status 422; the next one has the same body under status 200, so only the body
 * tells that it is one.
 */
const refusal = Response.json({ error_messages: ['Enough for today.'] }, { status: 422 })
const quietRefusal = Response.json({ error_messages: ['Enough for today.'] })
const unavailable = '[All Uploads]: The connection to our servers failed: 503'
const unsent = 'This upload failed.'
const unpublished = 'This upload couldn’t be completed.'

// `times` is how often the step fails before it gets the default answer, and `tries` how often it
// is requested. Five failures and a success make 6 tries; a sixth failure ends the upload. A
// refused target is not asked for again, but a refused report is. Errors in a row's tail mean that
// the upload was given up.
test.each<[step: string, answer: Answer, times: number, tries: number, ...errors: string[]]>([
  [TARGETS, 503, 5, 6],
  [TARGETS, 'no connection', 5, 6],
  [TARGETS, new Response('<html>'), 5, 6],
  [TARGETS, 503, 6, 6, unavailable, unsent],
  [TARGETS, refusal, 1, 1, 'Enough for today.', unsent],
  [TARGETS, quietRefusal, 1, 1, 'Enough for today.', unsent],
  [FILES, 500, 5, 6],
  [FILES, 'no connection', 5, 6],
  [FILES, 500, 6, 6, unsent],
  [SUCCESS, 500, 3, 4],
  [SUCCESS, 'no connection', 5, 6],
  [SUCCESS, 500, 6, 6, unpublished],
  [SUCCESS, quietRefusal, 6, 6, 'Enough for today.'],
])('%s answers %j %i times: %i tries', async (step, answer, times, tries, ...errors) => {
  // The counter goes down just for requests of this step, because `&&` stops before it for others.
  let left = times
  const app = upload(1, (request) => (request.startsWith(step) && left-- > 0 ? answer : undefined))
  await app.settle(20_000)
  expect(app.count(step)).toBe(tries)
  expect(app.errors()).toEqual(errors)
  expect(app.shown()).toEqual(errors.length ? [] : ['0'])
  // An upload that was given up stays in the state, and still counts as uploading, so that it can
  // be taken up again.
  expect(isUploading(app.getState())).toBe(errors.length > 0)
  // After the last upload, the profile is refetched: it has the number of uploads that are left today.
  const steps = app.actions.map(({ type }) => type)
  const end = steps.lastIndexOf(errors.length ? UPLOAD_ERROR : UPLOAD_DONE)
  expect(steps.lastIndexOf(ME_GET)).toBeGreaterThan(end)
})

// `files` counts the transfers over the whole test. Six failed ones and the final one make 7; in
// the other rows the file is sent once, and a failed report doesn't send it again.
test.each<[step: string, answer: Answer, files: number]>([
  [TARGETS, 503, 1],
  [TARGETS, refusal, 1],
  [FILES, 500, 7],
  [SUCCESS, 500, 1],
  [SUCCESS, refusal, 1],
])(
  'what was given up as %s answered %j goes on when the form is closed',
  async (step, answer, files) => {
    let isOut = true
    const app = upload(1, (request) => (request.startsWith(step) && isOut ? answer : undefined))
    await app.settle(20_000)
    app.dispatch({ type: UPLOAD_EDIT_OPEN })
    // The id is read from the state, because an upload that never got its target can't have the id
    // '0' from it.
    const [id = ''] = Object.keys(app.getState().uploads.statusById)
    app.dispatch({ type: UPLOAD_META_TITLE_CHANGE, id, payload: ' Sea ' })
    isOut = false
    await app.settle(20_000)
    // The service has recovered, but while the form is open nothing goes on by itself.
    expect(app.shown()).toEqual([])

    app.dispatch({ type: UPLOAD_EDIT_CLOSE })
    // Closing the form takes the uploads up again within the dispatch, so none counts as failed
    // even before the app settles.
    expect(getFailedUploads(app.getState())).toBe(0)
    await app.settle()
    expect(app.shown()).toEqual(['0'])
    // The title was typed with spaces around it and is reported without them.
    expect(app.reports().at(-1)).toMatchObject({ id: '0', title: 'Sea' })
    expect(app.count(FILES)).toBe(files)
  },
)

test('a target that is older than an hour takes no file: the details move to another one', async () => {
  let isOut = true
  const app = upload(0, (request) => {
    // The first target names medium 5 and the later one medium 4, so the reports show which one
    // was used.
    if (request === TARGETS) return [{ ...targetsOf(1)[0], medium_id: isOut ? '5' : '4' }]
    return request.startsWith(FILES) && isOut ? 500 : undefined
  })
  app.dispatch({ type: UPLOAD_EDIT_OPEN })
  app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(1), meta: { challenge_id: '9' } })
  await app.settle(20_000)
  app.dispatch({ type: UPLOAD_META_TITLE_CHANGE, id: '5', payload: 'Sea' })
  // With the 20 seconds from before, the target is now more than an hour old.
  await app.settle(3_600_000)
  isOut = false
  app.dispatch({ type: UPLOAD_EDIT_CLOSE })
  await app.settle()
  expect(app.count(TARGETS)).toBe(2)
  // The title was given to medium 5, and the challenge came with the file. Both must be reported
  // for medium 4.
  expect(app.reports()).toMatchObject([{ id: '4', title: 'Sea', challenge_ids: ['9'] }])
  expect(app.shown()).toEqual(['4'])
  expect(isUploading(app.getState())).toBe(false)
})

test.each<[string, Answer]>([
  ['its next try', 500],
  ['the connection', 'no connection'],
])('what waits for %s is not published while the form is open', async (reason, answer) => {
  // The report fails while the form is closed and would succeed while it is open, so a wrongly
  // timed try would publish the photo and raise the count.
  const app = upload(1, (request) =>
    request === SUCCESS && !app.getState().uploads.isEditing ? answer : undefined,
  )
  await app.settle()
  const tries = app.count(SUCCESS)
  if (reason === 'the connection') app.dispatch({ type: CONNECTION_CHANGE, payload: false })
  app.dispatch({ type: UPLOAD_EDIT_OPEN })
  // The connection comes back with the form already open. That must not send the report, and
  // neither must a retry in the 20 seconds after it.
  app.dispatch({ type: CONNECTION_CHANGE, payload: true })
  await app.settle(20_000)
  expect(app.count(SUCCESS)).toBe(tries)
})

test('a transfer that stands still without a word is tried again', async () => {
  let isLost = true
  const app = upload(1, (request) => {
    if (!request.startsWith(FILES) || !isLost) return undefined
    // Just the first transfer hangs; the next one gets the default answer.
    isLost = false
    return new Promise<Answer>(() => {})
  })
  // After 50 seconds the app is still waiting, and within the next 20 it has given the transfer up
  // and sent the file anew.
  await app.settle(50_000)
  expect(app.shown()).toEqual([])
  await app.settle(20_000)
  expect(app.shown()).toEqual(['0'])
})

test('all that is uploaded together is offered to the community once', async () => {
  const app = upload(0, (request) => (request === TARGETS ? targetsOf(2) : undefined))
  const meta = { policy: { '1024_community_experience': true } }
  const community = {
    id: '7',
    type: 'community' as const,
    attributes: { name: '', slug: '' },
    meta,
  }
  // The offer depends on a community with this policy, so it has to be loaded before the first
  // files are picked.
  app.dispatch({ type: MY_COMMUNITIES_LOAD, payload: page([community]), meta: {} })
  const offers = () => app.actions.filter(({ type }) => type === TOGGLE_OPEN)
  for (const count of [1, 2]) {
    app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(2) })
    await app.settle()
    // Two files picked together make one offer. The second round adds one more, which gives 1 and
    // then 2.
    expect(offers()).toEqual(Array(count).fill(openToggle('communityfeedprompt')))
  }
  expect(app.reports()).toHaveLength(4)
})

// File 6 is the only one to succeed, and it has to wait: five places are taken at first by files
// that fail, so it arrives only if giving up frees them.
test('an upload that was given up leaves its place to others', async () => {
  const app = upload(7, (request) =>
    request.startsWith(FILES) && !request.endsWith('6') ? 500 : undefined,
  )
  await app.settle(20_000)
  expect(app.shown()).toEqual(['6'])
})

// The challenge in the target wins: the second file keeps 8 although 9 was chosen, and the first,
// whose target has null, gets 9.
test('a challenge that was chosen counts where the target names none', async () => {
  const targets = [
    { upload_url: 'https://files.test/0', fields: {}, medium_id: '0', challenge_id: null },
    { upload_url: 'https://files.test/1', fields: {}, medium_id: '1', challenge_id: '8' },
  ]
  const app = upload(0, (request) => (request === TARGETS ? targets : undefined))
  app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(2), meta: { challenge_id: '9' } })
  await app.settle()
  expect(app.reports()).toMatchObject([{ challenge_ids: ['9'] }, { challenge_ids: ['8'] }])
})

test('a file that can not be prepared says so, and the others go on', async () => {
  const app = upload(0, (request) => (request === TARGETS ? targetsOf(3) : undefined))
  const [first, second, third] = pick(3)
  // Reading this property throws, which makes the preparation of the second file fail. The first
  // file has no exif at all, and that is no obstacle.
  const exif = {
    get '{IPTC}'(): never {
      throw new Error('It has gone.')
    },
  }
  const files = [{ ...first, exif: null }, { ...second, exif }, third] as PickedFile[]
  app.dispatch({ type: UPLOAD_ACCEPT, payload: files })
  await app.settle()
  // Files 0 and 2 are published, the later one first; the error names the file that is missing.
  expect(app.shown()).toEqual(['2', '0'])
  expect(app.errors()).toEqual(['[1.jpg]: The upload couldn’t start: Error: It has gone.'])
})

const renditions = ['preview', 'small', 'medium', 'large']

// With all four sizes the local address is released once. With 'small' alone the picture on show
// changes, but the local address is kept.
test.each([
  { made: renditions, released: [['blob:0']] },
  { made: ['small'], released: [] },
])('the renditions $made of the service take the place of the file', async ({ made, released }) => {
  const release = jest.fn()
  Object.assign(URL, { revokeObjectURL: release })
  const image = Object.fromEntries(made.map((size) => [size, 'https://cdn.test/0']))
  const medium = { id: '0', type: 'photo', attributes: { image } }
  const app = upload(1, (request) =>
    request === 'GET /api/v3/media/0' ? { data: medium } : undefined,
  )
  // After 90 ms the medium is already in the state, showing the picked file, since the record from
  // the service hasn't come yet.
  await app.settle(90)
  expect(getMediaById(app.getState(), '0')?.image?.small).toBe('blob:0')
  await app.settle()
  expect(getMediaById(app.getState(), '0')?.image?.small).toBe('https://cdn.test/0')
  // The local file is released only when all renditions are there.
  expect(release.mock.calls).toEqual(released)
})

test('a record that had not come when the app closed is asked for at the next start', async () => {
  // The GET for the record fails, so the medium is left with its local data when the state is
  // taken over.
  const before = upload(1, (request) => (request.startsWith('GET') ? 500 : undefined))
  await before.settle()
  const { media, myMedia } = before.getState()

  const app = upload(0)
  // Saved media and the own list are enough for the new app to find out what it lacks; nothing was
  // uploaded in this one.
  app.dispatch({ type: REHYDRATE, payload: { media, myMedia } })
  await app.settle()
  expect(app.requests).toEqual(['GET /api/v3/media/bulk?ids=0'])
})

test('the transfer that a status cancels is not tried again', async () => {
  const app = upload(1, (request) =>
    request.startsWith(FILES) ? new Promise<Answer>(() => {}) : undefined,
  )
  await app.settle()
  // Calls the function stored in the status instead of dispatching an action. The transfer never
  // answers, so a second one could come only from a retry, and 20 seconds leave time for it.
  app.getState().uploads.statusById['0']?.cancel?.()
  await app.settle(20_000)
  expect(app.count(FILES)).toBe(1)
  expect(isUploading(app.getState())).toBe(false)
})

test('one that is given up as the service publishes it is shown all the same', async () => {
  // Filled in when the report is sent, so that the test can cancel before it answers.
  let publish = (_: Answer) => {}
  const app = upload(1, (request) =>
    request === SUCCESS
      ? new Promise((resolve) => {
          publish = resolve
        })
      : undefined,
  )
  await app.settle()
  app.dispatch({ type: UPLOAD_CANCEL, id: '0' })
  expect(isUploading(app.getState())).toBe(false)
  // Cancelled, the upload is gone from view at once. The service publishes it all the same, and
  // with that answer it has to appear in the own list.
  expect(app.shown()).toEqual([])
  publish(204)
  await app.settle()
  expect(app.shown()).toEqual(['0'])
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
  // The target arrives after the upload was given up and must not start a transfer.
  answer([{ upload_url: 'https://files.test/0', fields: {}, medium_id: '0' }])
  await app.settle()
  expect(app.count(FILES)).toBe(0)
  expect(isUploading(app.getState())).toBe(false)
})

describe('what has arrived is published', () => {
  /** The file arrives while nobody is signed in. */
  async function signOut() {
    const app = upload(1)
    const { auth } = app.getState()
    if (!auth) throw new Error('Nobody is signed in')
    // After 90 ms the upload has begun but nothing has been reported, so the session ends in the
    // middle of it.
    await app.settle(90)
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle()
    // Without a session the report is held back, not lost.
    expect(app.reports()).toEqual([])
    return { app, auth }
  }

  test('when its owner signs in again', async () => {
    const { app, auth } = await signOut()
    app.dispatch({ type: AUTH_UPDATE, auth })
    await app.settle()
    expect(app.shown()).toEqual(['0'])
  })

  test('when the service has ended the session', async () => {
    let answer: Answer | undefined = Response.json({ error_messages: ['Who?'] }, { status: 401 })
    const app = upload(1, (request) => (request === SUCCESS ? answer : undefined))
    const { auth } = app.getState()
    await app.settle()
    // The 401 on the report ends the session, with no sign-out by the test.
    expect(app.getState().auth).toBeNull()
    answer = undefined
    // The same person returns with a new token. The id decides whose upload it is, so it is
    // published now.
    if (auth) app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, token: 'b' } })
    await app.settle()
    expect(app.shown()).toEqual(['0'])
  })

  // Files picked while nobody is signed in don't go to the next person either. When somebody else
  // signs in, the uploads are dropped: none is reported and none remains.
  test.each([0, 1])('under no other name, with %i more chosen meanwhile', async (more) => {
    const { app, auth } = await signOut()
    if (more) app.dispatch({ type: UPLOAD_ACCEPT, payload: pick(more) })
    app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, id: '2' } })
    await app.settle()
    expect(app.reports()).toEqual([])
    expect(isUploading(app.getState())).toBe(false)
  })

  test('when the connection is back', async () => {
    const app = upload(1)
    await app.settle(90)
    app.dispatch({ type: CONNECTION_CHANGE, payload: false })
    // A minute without connection would use up the retries if they went on. No transfer may be
    // sent in this time, and the upload must still be there afterwards.
    await app.settle(60_000)
    expect(app.count(FILES)).toBe(0)
    app.dispatch({ type: CONNECTION_CHANGE, payload: true })
    await app.settle()
    expect(app.shown()).toEqual(['0'])
  })
})

// Files shared during a session belong to its owner: person 1 finds them again, person 2 doesn't.
// Shared while nobody is signed in, they are offered to whoever comes next.
test.each([
  { shared: 'before the end of a session', by: '1', offered: 1 },
  { shared: 'before the end of a session', by: '2', offered: 0 },
  { shared: 'after it', by: '2', offered: 1 },
])(
  'files that were shared $shared are offered to $by: $offered',
  async ({ shared, by, offered }) => {
    const app = startApp({ token: 'a' })
    const sea = { url: 'file:///sea.jpg', mimeType: 'image/jpeg', width: 4000, height: 3000 }
    const { auth } = app.getState()
    if (!auth) throw new Error('Nobody is signed in')
    const share = () =>
      app.dispatch({
        type: UPLOAD_PENDING,
        pendingUploads: [{ ...sea, approved: true, validFileType: true }],
      })
    if (shared !== 'after it') share()
    app.dispatch({ type: AUTH_OUT, noReq: true })
    if (shared === 'after it') share()
    app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, id: by } })
    // Read right after the sign-in, without settling: the state itself decides whose files these
    // are.
    expect(app.getState().uploads.pendingUploads).toHaveLength(offered)
  },
)
