import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import ProfileEditScreen from '../../app/account/ProfileEditScreen'
import { AUTH_OK, AUTH_OUT, ME_LOADED, navigate } from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { getEdits } from '../../app/state/users/me'
import { type Answer, startApp } from '../app'
import { currentUser } from '../state/samples'

jest.mock('expo-notifications', () => ({}))
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

const me = currentUser({ max: 9, remaining: 9 })
const ada = { ...me, attributes: { ...me.attributes, email: 'ada@service.test' } }
const give = 'open_to_give_feedback'

function open(profile = ada) {
  const answers: Answer[] = []
  const app = startApp({
    answer: (request) => {
      if (request.startsWith('PATCH')) return answers.shift() ?? 404
      return request.endsWith('/me') ? { data: { ...profile, id: app.getState().auth?.id } } : 404
    },
  })
  const signIn = (id: string) => {
    const auth = { token: id, id, providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
    act(() => void app.dispatch({ type: AUTH_OK, auth, payload: { ...profile, id } }))
  }
  const edit = (field?: string) =>
    render(
      <Provider store={app}>
        <ProfileEditScreen route={{ key: 'edit', routeName: 'EditMe', params: { field } }} />
      </Provider>,
    )
  signIn('1')
  return { ...app, answers, signIn, edit }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const read = (name: string) => screen.getByLabelText(name).props.value

const refused = Response.json({ errors: { last_name: ['is too long'] } }, { status: 422 })

test.each([
  { answer: refused, says: 'Last name: is too long', leavesFirst: true },
  { answer: 401, says: 'You’ve been signed out. Please sign in and try again.', leavesFirst: true },
  {
    answer: 401,
    says: 'You’ve been signed out. Please sign in and try again.',
    leavesFirst: false,
  },
])(
  'a text that was refused waits for its writer, who is told wherever they are: $says',
  async ({ answer, says, leavesFirst }) => {
    const app = open()
    app.dispatch(navigate('EditMe'))
    const editor = app.edit()
    fireEvent.changeText(screen.getByLabelText('Last name'), 'Lovelace')
    app.answers.push(answer)
    press('Save')
    const leave = () => {
      editor.unmount()
      app.dispatch(navigate('Home'))
    }
    if (leavesFirst) leave()
    await app.settle()
    expect(getAlerts(app.getState(), 'global')).toEqual([{ text: says, type: 'error' }])
    if (!leavesFirst) leave()

    app.signIn('2')
    app.edit().unmount()
    expect(getEdits(app.getState().me)).toEqual({})
    act(() => void app.dispatch({ type: AUTH_OUT }))
    app.signIn('1')
    app.edit('email').unmount()
    app.edit()
    expect(read('Last name')).toBe('Lovelace')
  },
)

test.each([{ leavesFirst: true }, { leavesFirst: false }])(
  'what was typed stays in its editor until it is saved, whoever looks elsewhere: $leavesFirst',
  async ({ leavesFirst }) => {
    const app = open()
    const type = (text: string) => fireEvent.changeText(screen.getByLabelText('About you'), text)
    const first = app.edit()
    type('Hello')
    first.unmount()
    expect(getEdits(app.getState().me)).toEqual({})

    const second = app.edit()
    expect(read('About you')).toBe('Hello')
    app.answers.push({ data: { ...ada, attributes: { ...ada.attributes, bio: 'Hello' } } })
    press('Save')
    if (leavesFirst) second.unmount()
    await app.settle()
    if (!leavesFirst) second.unmount()
    app.edit()
    expect(read('About you')).toBe('Hello')
    expect(getEdits(app.getState().me)).toEqual({})
  },
)

test('a text that was typed and taken back gives way to a newer one', () => {
  const app = open()
  const editor = app.edit()
  for (const text of ['Hello', ada.attributes.bio])
    fireEvent.changeText(screen.getByLabelText('About you'), text)
  editor.unmount()
  const payload = { ...ada, attributes: { ...ada.attributes, bio: 'Newer' } }
  act(() => void app.dispatch({ type: ME_LOADED, payload }))
  app.edit()
  expect(read('About you')).toBe('Newer')
})

test('a tick that was refused with the session is saved after the next sign-in', async () => {
  const app = open()
  const editor = app.edit('notifications')
  const box = () => screen.getByRole('checkbox', { name: 'I like to give feedback' })
  app.answers.push(401, { data: { ...ada, attributes: { ...ada.attributes, [give]: true } } })
  fireEvent.press(box())
  await app.settle()
  editor.unmount()
  app.signIn('1')
  app.edit('notifications')
  await app.settle()
  expect(JSON.parse(String(app.sent.at(-1)?.body))).toMatchObject({ [give]: true })
  expect(box()).toBeChecked()
  expect(getEdits(app.getState().me)).toEqual({})
})

test('whoever joined without an address can save, but no wrong address', async () => {
  const app = open({ ...me, attributes: { ...me.attributes, email: '' } })
  const editor = app.edit()
  fireEvent.changeText(screen.getByLabelText('About you'), 'Hello')
  press('Save')
  await app.settle()
  const body = JSON.parse(String(app.sent.at(-1)?.body))
  expect(body).toMatchObject({ bio: 'Hello' })
  expect(body).not.toHaveProperty('email')
  editor.unmount()

  app.requests.length = 0
  app.edit('email')
  fireEvent.changeText(screen.getByDisplayValue(''), 'ada')
  press('Save')
  await app.settle()
  expect(app.requests).toEqual([])
})
