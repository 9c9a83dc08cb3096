import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  CHALLENGES_LOAD,
  ME_LOADED,
  navigate,
  type PickedFile,
  TAGS_AUTOCOMPLETE_LOADED,
  UPLOAD_ACCEPT,
  UPLOAD_ERROR,
  UPLOAD_META_CHALLENGE_ADD,
} from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import { askBackListeners } from '../../app/platform/backListeners'
import { sendForm } from '../../app/platform/pickedFiles'
import UploadScreen from '../../app/uploads/UploadScreen'
import { type Answer, startApp } from '../app'
import { challenge, currentUser, page } from '../state/samples'

jest.mock('../../app/platform/pickedFiles', () => ({
  readStart: async () => new ArrayBuffer(0),
  sendForm: jest.fn(async () => 204),
  releaseFile: () => {},
}))
jest.mock('../../app/platform/orientation', () => ({ lockPortrait: () => () => {} }))
jest.mock('../../app/platform/haptics', () => ({ playHaptic: () => {} }))

const photo = (filename: string): PickedFile => ({
  path: `file:///${filename}`,
  filename,
  mime: 'image/jpeg',
  width: 4000,
  height: 3000,
})

type Options = {
  refusal?: Answer
  remaining?: number
  /** The answer of the service for places, by the kind of request. */
  places?: (question: string) => Answer | Promise<Answer>
}

/** The screen, right after these files were picked in the settings. */
async function pick(
  names: readonly string[],
  { refusal, remaining = 10, places = () => 404 }: Options = {},
) {
  let target = 0
  const targets = () =>
    names.map(() => ({ medium_id: `${++target}`, upload_url: 'https://files.test', fields: {} }))
  const answer = (request: string) => {
    const question = /\/place\/(\w+)/.exec(request)?.[1]
    if (question) return places(question)
    if (request === 'POST /api/v2/uploads/url') return refusal ?? targets()
    return request.startsWith('POST') ? 204 : 404
  }
  const app = startApp({ answer, token: 'a' })
  app.dispatch({ type: ME_LOADED, payload: currentUser({ max: 10, remaining }) })
  app.dispatch(navigate('SettingsMain'))
  app.dispatch(navigate('Upload', { uploadCount: names.length }))
  if (names.length) app.dispatch({ type: UPLOAD_ACCEPT, payload: names.map(photo) })
  const route = getActiveRoute(app.getState().nav)
  render(
    <Provider store={app}>
      <UploadScreen route={route} />
    </Provider>,
  )
  return { ...app, getRoute: () => getActiveRoute(app.getState().nav).routeName }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const choose = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)
const tag = (text: string) => {
  type('Add a tag', text)
  fireEvent(screen.getByLabelText('Add a tag'), 'submitEditing')
}

test('each photo is published with what was told about it, once the user confirms', async () => {
  const app = await pick(['a.jpg', 'b.jpg'])
  expect(screen.getByText('1 of 2')).toBeTruthy()
  expect(screen.getByText('Preparing your uploads…')).toBeTruthy()

  await app.settle()
  type('Add Title', 'Morning')
  tag('Beach, sea/ ')
  press('Apply to all uploads')
  choose('b.jpg')
  expect(screen.getByText('2 of 2')).toBeTruthy()
  expect(screen.getByLabelText('Add Title').props.value).toBe('')
  press('Delete: sea')
  // A tag that the return key hasn't confirmed must not be lost.
  type('Add a tag', 'Dusk')
  await app.settle()
  expect(app.requests.filter((request) => request.includes('success'))).toEqual([])

  press('Submit')
  expect(app.getRoute()).toBe('Me')
  await app.settle()
  const reports = app.sent.map(({ body }) => String(body)).filter((body) => body.includes('"tags"'))
  expect(reports.map((body) => JSON.parse(body).media[0])).toEqual([
    { id: '1', title: 'Morning', tags: ['beach', 'sea'], width: 4000, height: 3000 },
    { id: '2', tags: ['beach', 'dusk'], width: 4000, height: 3000 },
  ])
})

test('a place that is still looked up as the user confirms goes with the photo', async () => {
  let locate = (_: Answer) => {}
  const place = { place_id: 'p1', description: 'Helsinki, Finland' }
  const app = await pick(['a.jpg'], {
    places: (question) =>
      question === 'autocomplete'
        ? { predictions: [place] }
        : new Promise((resolve) => {
            locate = resolve
          }),
  })
  await app.settle()
  type('Enter Location', 'hel')
  await app.settle()
  fireEvent.press(screen.getByText(place.description))
  press('Submit')
  await app.settle()
  expect(app.getRoute()).toBe('Upload')

  const geometry = { location: { lat: 60.2, lng: 24.9 } }
  locate({ result: { place_id: 'p1', geometry } })
  await app.settle()
  expect(app.getRoute()).toBe('Me')
  expect(app.sent.map(({ body }) => body).join()).toContain('"google_place_id":"p1"')
})

test.each<[string, readonly string[], Options]>([
  ['awaited', ['a.jpg'], { refusal: 'no connection' }],
  ['listed', ['a.jpg'], {}],
  ['more than the day allows', ['a.jpg', 'b.jpg'], { remaining: 1 }],
])('a step back asks before uploads are given up that are %s', async (_, names, options) => {
  const app = await pick(names, options)
  await app.settle()
  act(() => void askBackListeners())
  press('Keep uploading')
  await app.settle()
  expect(app.getRoute()).toBe('Upload')

  press('Go back')
  press('Cancel uploads')
  await app.settle()
  expect(app.getRoute()).toBe('Home')
  expect(app.getState().uploads).toMatchObject({ media: [], statusById: {}, isEditing: false })
})

test('a batch that is refused as a whole leaves its reason, and its files to be chosen from', async () => {
  const refusal = Response.json({ error_messages: ['Too many for today'] }, { status: 422 })
  const app = await pick(['a.jpg', 'b.jpg'], { refusal })
  await app.settle()
  expect(screen.getByText('Too many for today')).toBeTruthy()
  expect(screen.getByText('This upload failed.')).toBeTruthy()
  press('Delete')
  expect(screen.getByText('1 of 1')).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled()
})

test('each visit begins with what was picked last and has not failed, and stays with it', async () => {
  jest.mocked(sendForm).mockReturnValue(new Promise(() => {}))
  const app = await pick(['a.jpg', 'b.jpg'])
  await app.settle()
  const fail = () => act(() => void app.dispatch({ type: UPLOAD_ERROR, id: '1', payload: 'Lost' }))
  fail()
  expect(screen.getByText('1 of 2')).toBeTruthy()
  press('Submit')
  fail()
  await app.settle()
  act(() => void app.dispatch(navigate('Upload')))
  expect(screen.getByText('2 of 2')).toBeTruthy()

  press('Submit')
  act(() => {
    app.dispatch({ type: UPLOAD_ACCEPT, payload: [photo('c.jpg'), photo('d.jpg')] })
    app.dispatch(navigate('Upload', { uploadCount: 2 }))
  })
  expect(screen.getByText('3 of 4')).toBeTruthy()
  expect(screen.getByText('Preparing your uploads…')).toBeTruthy()
  await app.settle()
  expect(screen.getByRole('tab', { name: 'c.jpg' })).toBeSelected()
  jest.mocked(sendForm).mockResolvedValue(204)
})

test('what is over the limit of the day has to be deleted first, and the last one closes the form', async () => {
  const app = await pick(['a.jpg', 'b.jpg'], { remaining: 1 })
  await app.settle()
  const submit = () => screen.getByRole('button', { name: 'Submit' })
  expect(submit()).toBeDisabled()
  choose('b.jpg')
  // A double press deletes one.
  for (const _ of [1, 2]) press('Delete')
  expect(submit()).toBeEnabled()
  await app.settle()
  expect(screen.getByText('1 of 1')).toBeTruthy()
  press('Delete')
  await app.settle()
  expect(app.getRoute()).toBe('Home')
})

test('a day without a limit, for which the service sends nulls, takes all', async () => {
  const app = await pick(['a.jpg'])
  const payload = currentUser(JSON.parse('{ "max": null, "remaining": null }'))
  act(() => app.dispatch({ type: ME_LOADED, payload }))
  await app.settle()
  expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled()
})

test('when none is left, the form asks whether that is still so', async () => {
  const app = await pick([], { remaining: 0 })
  await app.settle()
  expect(app.requests).toContain('GET /api/v2/me')
})

test('a failed transfer is tried again, and keeps its mark when all tries have failed', async () => {
  jest.mocked(sendForm).mockClear().mockResolvedValue(500)
  const app = await pick(['a.jpg'])
  await app.settle()
  type('Add Title', 'Morning')
  await app.settle(60_000)
  expect(jest.mocked(sendForm).mock.calls.length).toBeGreaterThan(1)
  jest.mocked(sendForm).mockResolvedValue(204)
  expect(screen.getByText('This upload failed.')).toBeTruthy()
  expect(screen.getByLabelText('Add Title').props.value).toBe('Morning')
})

test('an upload is entered in challenges that are open, alone or with all others', async () => {
  const app = await pick(['a.jpg', 'b.jpg'])
  const over = challenge('402', { end_date: '2020-01-01T00:00:00Z' })
  const closed = challenge('403', { submissions_opened_to_user: false })
  const payload = page([challenge('401'), over, closed])
  act(() => app.dispatch({ type: CHALLENGES_LOAD, payload, meta: {} }))
  await app.settle()
  const boxes = () => screen.getAllByRole('checkbox')
  expect(boxes()).toHaveLength(1)

  fireEvent.press(boxes()[0]!)
  press('Apply to all uploads')
  // The second press of a double press.
  press('Remove from all uploads')
  choose('b.jpg')
  expect(boxes()[0]).toBeChecked()
  await app.settle()
  press('Remove from all uploads')
  choose('a.jpg')
  expect(boxes()[0]).not.toBeChecked()

  // The other one came from a challenge that the list doesn't have.
  const other = Object.keys(app.getState().uploads.statusById)[1]!
  act(() => app.dispatch({ type: UPLOAD_META_CHALLENGE_ADD, id: other, challenge: '403' }))
  choose('b.jpg')
  expect(screen.getByRole('checkbox', { name: 'Challenge 403' })).toBeChecked()
})

test('tags are completed from those of the service, up to thirty', async () => {
  const app = await pick(['a.jpg'])
  const words = Array.from({ length: 40 }, (_, index) => `sun ${index}`)
  act(() => app.dispatch({ type: TAGS_AUTOCOMPLETE_LOADED, payload: words }))
  await app.settle()
  tag('sun 0')
  type('Add a tag', 'SUN')
  // One is a tag already.
  expect(screen.getAllByText(/^sun/)).toHaveLength(1 + 8)
  fireEvent.press(screen.getByText('sun 1'))
  expect(screen.getByText('2/30')).toBeTruthy()
  expect(screen.getAllByText(/^sun/)).toHaveLength(2)

  tag(words.slice(2, 30).join())
  expect(screen.getByText('30/30')).toBeTruthy()
  expect(screen.getByLabelText('Add a tag').props.editable).toBe(false)
  press('Delete: sun 7')
  expect(screen.getByLabelText('Add a tag').props.editable).toBe(true)
})
