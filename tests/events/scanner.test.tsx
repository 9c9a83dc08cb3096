import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { FocusContext } from '../../app/core/navigation/focus'
import MeetupTicketScanScreen from '../../app/events/scan/MeetupTicketScanScreen'
import { askForCamera, QrCamera } from '../../app/platform/QrCamera'
import { type Answer, startApp } from '../app'
import { user } from '../state/samples'

jest.mock('../../app/platform/appState', () => ({
  getAppState: () => 'active',
  onAppStateChange: () => () => {},
}))
jest.mock('../../app/platform/haptics', () => ({ playHaptic: () => {} }))
jest.mock('../../app/platform/QrCamera', () => ({
  canAskAgain: false,
  askForCamera: jest.fn(async () => 'granted'),
  QrCamera: () => null,
}))

const route = { key: 'scan', routeName: 'MeetupTicketScan', params: { id: '3' } } as const
const code = 'ombrixapp://event_ticket/c27e3ca2-9e90-4bb9-8c86-5c1630e772e6'
const ADMITTED = 'Welcome, Ada Berg!'
const KNOWN = 'This ticket has already been checked in.'
const REFUSED = 'This ticket couldn’t be checked in.'

async function open(answer: Answer | Promise<Answer>) {
  const app = startApp({ token: 'a', answer: () => answer })
  const draw = (isFocused: boolean) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <MeetupTicketScanScreen route={route} />
      </FocusContext>
    </Provider>
  )
  const { rerender } = render(draw(true))
  await app.settle(10)
  const findCamera = () => screen.UNSAFE_queryByType(QrCamera)
  return {
    requests: app.requests,
    settle: app.settle,
    findCamera,
    read: (text: string) => act(() => findCamera()?.props.onRead(text)),
    focus: (isFocused: boolean) => rerender(draw(isFocused)),
  }
}

test.each<[string, string, Answer, string, string, number]>([
  ['a ticket, then once more', code, { data: user('9') }, ADMITTED, KNOWN, 1],
  ['a ticket of another meetup, then once more', code, 404, REFUSED, REFUSED, 2],
  ['a code that is no ticket', 'https://service.test', 404, REFUSED, REFUSED, 0],
])('the host scans %s', async (_, text, answer, first, second, count) => {
  const { read, settle, findCamera, requests } = await open(answer)
  for (const message of [first, second]) {
    read(text)
    expect(findCamera()).toBeNull()
    await settle(1900)
    expect(screen.getByText(message)).toBeTruthy()
    await settle(200)
    // The camera goes on, and the message can still be read, though the same code may be in view.
    for (const _ of 'ab') {
      expect(findCamera()).toBeTruthy()
      expect(screen.getByText(message)).toBeTruthy()
      read(text)
    }
    await settle(2400)
  }
  expect(requests).toHaveLength(count)
})

test('a slow check-in is sent once, and tells whenever it is answered', async () => {
  let answer = (_: Answer) => {}
  const { read, settle, requests } = await open(
    new Promise<Answer>((resolve) => (answer = resolve)),
  )
  read(code)
  await settle(2100)
  read(code)
  await settle(5000)
  expect(requests).toHaveLength(1)
  answer({ data: user('9') })
  await settle()
  expect(screen.getByText(ADMITTED)).toBeTruthy()
})

test('the next guest’s ticket waits until the message about the last one can be read', async () => {
  let answer = (_: Answer) => {}
  const { read, settle, findCamera } = await open(
    new Promise<Answer>((resolve) => (answer = resolve)),
  )
  read(code)
  await settle(1500)
  answer({ data: user('9') })
  await settle(600)
  const next = code.replace('c27e', 'd27e')
  read(next)
  expect(findCamera()).toBeTruthy()
  await settle(1300)
  expect(screen.getByText(ADMITTED)).toBeTruthy()
  await settle(200)
  read(next)
  expect(findCamera()).toBeNull()
})

test('the camera runs only while the screen shows', async () => {
  const { focus, findCamera } = await open(404)
  focus(false)
  expect(findCamera()).toBeNull()
  focus(true)
  expect(findCamera()).toBeTruthy()
})

test.each([
  ['refused', 'Scanning tickets needs your camera', 'Open settings'],
  ['missing', 'No camera', 'Try again'],
] as const)('a camera that is %s says so', async (access, text, action) => {
  jest.mocked(askForCamera).mockResolvedValueOnce(access)
  await open(404)
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.getByRole('button', { name: action })).toBeTruthy()
})
