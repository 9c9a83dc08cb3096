import { type Action, AUTH_OUT, ME_AVATAR_UP, ME_SAVE } from '../../app/core/actions'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { type Answer, startApp } from '../app'
import { user } from '../state/samples'
import { Xhr } from './xhr'

Object.assign(globalThis, { XMLHttpRequest: Xhr })

const TARGET = 'GET /api/v3/me/avatar_upload_url?mime_type=image%2Fjpeg'
const FILE = 'POST https://files.test/a'
const SUCCESS = 'POST /api/v3/me/avatar_upload_success'
const ME = 'GET /api/v2/me'

const unsent = 'Your picture couldn’t be uploaded. Please try again.'
const unsaved = 'Your picture was uploaded but couldn’t be saved. Please try again.'

const answers: Record<string, Answer> = {
  [TARGET]: { upload_url: 'https://files.test/a', fields: {}, file_name: 'a.jpg' },
  [ME]: { data: user('1') },
}
const file = { path: 'blob:1', mime: 'image/jpeg', width: 9, height: 9 }
const change: Action = { type: ME_AVATAR_UP, payload: [file] }

test.each<[step: string, answer: Answer, error: string | undefined]>([
  ['nothing', 204, undefined],
  [TARGET, Response.json({ error_messages: ['No.'] }, { status: 422 }), 'No.'],
  [TARGET, { upload_url: 'https://files.test/a', fields: {} }, unsaved],
  [FILE, 500, unsent],
  [FILE, 'no connection', unsent],
  [SUCCESS, 500, unsaved],
  [SUCCESS, 'no connection', unsaved],
])('a new picture: %s answers %j', async (step, answer, error) => {
  const app = startApp({
    token: 'a',
    answer: (request) => (request === step ? answer : (answers[request] ?? 204)),
  })
  app.dispatch(change)
  expect(app.getState().me.uploading).toBe(true)
  await app.settle()
  expect(app.requests.includes(ME)).toBe(!error)
  expect(app.getState().errors.me.error_messages).toEqual(error && [error])
  if (error) expect(app.getState().me.uploading).toBe(false)
})

test('a new picture that finds the session ended leads to the sign-in', async () => {
  const app = startApp({ token: 'a', answer: 401 })
  app.dispatch(change)
  await app.settle()
  expect(getActiveRouteName(app.getState().nav)).toBe('Signup')
})

test.each<Answer>([{ data: user('1') }, 422])(
  'a new picture is still on its way when a save is answered with %j',
  async (answer) => {
    let arrive = (_: Answer) => {}
    const file = new Promise<Answer>((resolve) => {
      arrive = resolve
    })
    const staged: Record<string, Answer | Promise<Answer>> = {
      ...answers,
      [FILE]: file,
      'PATCH /api/v2/me': answer,
    }
    const app = startApp({ token: 'a', answer: (request) => staged[request] ?? 204 })
    app.dispatch(change)
    await app.settle()
    app.dispatch({ type: ME_SAVE })
    await app.settle()
    expect(app.getState().me.uploading).toBe(true)
    arrive(204)
    await app.settle()
    expect(app.getState().me.uploading).toBe(false)
  },
)

test('a new picture that arrives after the sign-out is none of the next person', async () => {
  const app = startApp({
    token: 'a',
    answer: (request) => {
      if (request === FILE) app.dispatch({ type: AUTH_OUT, noReq: true })
      return answers[request] ?? 204
    },
  })
  app.dispatch(change)
  await app.settle()
  expect(app.requests.at(-1)).toBe(FILE)
})
