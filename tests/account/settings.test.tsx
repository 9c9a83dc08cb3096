import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import CustomServerEditPrompt from '../../app/account/CustomServerEditPrompt'
import ProfileEditScreen from '../../app/account/ProfileEditScreen'
import PushNotificationsItem from '../../app/account/PushNotificationsItem'
import { AUTH_OUT, FLUSH, navigate, refreshMe, SETTINGS_CHANGE } from '../../app/core/actions'
import { type Answer, startApp } from '../app'
import { user } from '../state/samples'

jest.mock('expo-notifications', () => ({}))
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

function openServerEditor() {
  const app = startApp({ token: 'a' })
  const onClose = jest.fn()
  render(
    <Provider store={app}>
      <CustomServerEditPrompt isOpen onClose={onClose} />
    </Provider>,
  )
  const type = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('Enter valid URL (Optional)'), text)
  return { app, type, save: () => screen.getByRole('button', { name: 'Save Changes' }) }
}

test.each([
  ['', true],
  ['https://other.test', true],
  [' https://other.test/ ', true],
  ['https://', false],
  ['https:///path', false],
  ['http://other.test', false],
  ['https://service.test', false],
  ['https://service.test/', false],
])('the app may go to the server "%s": %s', (address, isAllowed) => {
  const { type, save } = openServerEditor()
  type(address)
  expect(save().props.accessibilityState.disabled).toBe(!isAllowed)
})

test('another server never sees the session of the old one', async () => {
  const { app, type, save } = openServerEditor()
  type('https://other.test/')
  await act(async () => void fireEvent.press(save()))
  expect(app.actions.slice(0, 4)).toEqual([
    { type: AUTH_OUT, noReq: true },
    { type: SETTINGS_CHANGE, field: 'customServerUrl', value: 'https://other.test' },
    { type: FLUSH },
    navigate('Home'),
  ])
  expect(app.getState().auth).toBeNull()
})

test.each([
  { shown: 1, text: 'Turn on', opensSettings: false },
  { shown: 2, text: 'Open settings', opensSettings: true },
])('the row for push after $shown refusals: $text', ({ shown, text, opensSettings }) => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue()
  const app = startApp({ token: 'a' })
  app.dispatch({ type: SETTINGS_CHANGE, field: 'pushNotifRequestShown', value: shown })
  render(
    <Provider store={app}>
      <PushNotificationsItem />
    </Provider>,
  )
  fireEvent.press(screen.getByText(text))
  expect(openSettings).toHaveBeenCalledTimes(opensSettings ? 1 : 0)
  expect(app.getState().settings.pushNotifRequestShown).toBe(opensSettings ? shown : null)
})

test('a profile that did not come with the start is asked for again', async () => {
  const profile = { data: { ...user('1', { first_name: 'Ada' }), meta: {} } }
  let answer: Answer = 500
  const app = startApp({ token: 'a', answer: () => answer })
  render(
    <Provider store={app}>
      <ProfileEditScreen route={{ key: 'edit', routeName: 'EditMe' }} />
    </Provider>,
  )
  await app.settle()
  answer = profile
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  await app.settle()
  expect(screen.getByDisplayValue('Ada')).toBeOnTheScreen()
})

test('a tick that can’t be saved stays away, and the field to blame is named', async () => {
  const nameless = { ...user('1', { first_name: '', email: 'ada@service.test' }), meta: {} }
  const app = startApp({ token: 'a', answer: { data: nameless } })
  app.dispatch(refreshMe())
  await app.settle()
  const params = { field: 'notifications' }
  render(
    <Provider store={app}>
      <ProfileEditScreen route={{ key: 'edit', routeName: 'EditMe', params }} />
    </Provider>,
  )
  fireEvent.press(screen.getByRole('checkbox', { name: 'I like to give feedback' }))
  await app.settle()
  expect(screen.getByText('First name: Please enter a value.')).toBeOnTheScreen()
  expect(screen.queryAllByRole('checkbox', { checked: true })).toEqual([])
  expect(app.requests).toEqual(['GET /api/v2/me'])
})
