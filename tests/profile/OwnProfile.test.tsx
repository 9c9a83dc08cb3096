import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo, AppState, ScrollView } from 'react-native'
import { Provider } from 'react-redux'
import { MY_COLLECTIONS_GET_ALL, refreshMe } from '../../app/core/actions'
import type { CurrentUser } from '../../app/core/api'
import NoMedia from '../../app/profile/NoMedia'
import ProfileScreen from '../../app/profile/ProfileScreen'
import { type Answer, startApp } from '../app'
import { currentUser } from '../state/samples'

jest.mock('../../app/platform/haptics', () => ({ playHaptic: jest.fn() }))

type Options = {
  hero_status?: CurrentUser['attributes']['hero_status']
  accepting?: Answer
  /** The answer in place of the user's record. */
  answer?: Answer
}

/** The profile as it comes just after signing in: the record is still on its way. */
async function open({ hero_status = '', accepting = 404, answer }: Options = {}) {
  const me = currentUser({ max: 10, remaining: 10 })
  const data = { ...me, attributes: { ...me.attributes, hero_status } }
  const app = startApp({
    token: 'a',
    answer: (request) =>
      request === 'GET /api/v2/me'
        ? (answer ?? { data })
        : request.includes('accept')
          ? accepting
          : request.includes('media/popular')
            ? { data: [] }
            : 404,
  })
  const settle = () => app.settle(2500)
  render(
    <Provider store={app}>
      <ProfileScreen route={{ key: 'me', routeName: 'Me' }} />
    </Provider>,
  )
  await settle()
  await act(async () => void app.dispatch(refreshMe()))
  await settle()
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await settle()
  }
  return { ...app, press }
}

test.each([
  { accepting: {}, says: 'Welcome to the Ombrix Heroes!' },
  { accepting: 500, says: 'Sorry, something went wrong. Please try again.' },
])('who accepts an invitation to the heroes is told: $says', async ({ accepting, says }) => {
  const { press } = await open({ hero_status: 'invited', accepting })
  await press('Accept')
  expect(screen.queryByText('Ombrix Hero')).toBeNull()
  expect(screen.getByText(says)).toBeTruthy()
})

test('whoever hears the screen has a button in place of the pull', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true)
  const { press, requests } = await open()
  requests.length = 0
  await press('Refresh')
  expect(requests).toContain('GET /api/v2/me')

  const figures = [
    'GET /api/v3/users/1/stats?span=last_30_days',
    'GET /api/v3/users/1/media/popular?page=1',
  ]
  expect(requests).not.toContain(figures[0])
  fireEvent.press(screen.getByRole('tab', { name: 'Statistics' }))
  await press('Refresh')
  requests.length = 0
  // A refresh refetches figures that have already loaded, too.
  await press('Refresh')
  expect(requests).toEqual(expect.arrayContaining(figures))
})

test('whoever is led to a tab sees the head of its list', async () => {
  const app = await open()
  fireEvent.press(screen.getByRole('tab', { name: /Collections/ }))
  await app.settle()
  const size = { width: 400, height: 800 }
  fireEvent.scroll(screen.getByText('Your likes'), {
    nativeEvent: { contentOffset: { x: 0, y: 9000 }, contentSize: size, layoutMeasurement: size },
  })
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo)
  scrollTo.mockClear()
  screen.rerender(
    <Provider store={app}>
      <ProfileScreen route={{ key: 'me', routeName: 'Me', params: { tab: 'collections' } }} />
    </Provider>,
  )
  await app.settle()
  const place = scrollTo.mock.lastCall?.[0]
  expect(typeof place === 'object' && place.y).toBeLessThan(1000)
})

test('another try in the collections asks for the cards before them, too', async () => {
  const { dispatch, settle, press, requests } = await open()
  fireEvent.press(screen.getByRole('tab', { name: /Collections/ }))
  act(() => void dispatch({ type: MY_COLLECTIONS_GET_ALL }))
  await settle()
  requests.length = 0
  await press('Try again')
  expect(requests.map((request) => request.replace(/\?.*/, ''))).toEqual([
    'GET /api/v2/me/collections',
    'GET /api/v3/me/downloads',
    'GET /api/v3/me/likes',
    'GET /api/v3/me/featured_uploads',
  ])
})

test('whoever finds no name on their page is told why', async () => {
  await open({ answer: 500 })
  expect(screen.getByText('Sorry, something went wrong. Please try again.')).toBeTruthy()
})

test('nobody is asked to confirm their address before it is known whether they have', async () => {
  const answers: Answer[] = [500, { data: currentUser({ max: 10, remaining: 10 }) }]
  const app = startApp({ token: 'a', answer: () => answers.shift() ?? 404 })
  render(
    <Provider store={app}>
      <NoMedia />
    </Provider>,
  )
  await app.settle()
  expect(screen.queryByText(/confirm/)).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  await app.settle()
  expect(screen.getByText('Get inspired')).toBeTruthy()
})

test('whoever comes back from confirming their address can go on', async () => {
  const confirmed = currentUser({ max: 10, remaining: 10 })
  const attributes = { ...confirmed.attributes, confirmed: false }
  const answers: Answer[] = [{ data: { ...confirmed, attributes, meta: {} } }, { data: confirmed }]
  const app = startApp({ token: 'a', answer: () => answers.shift() ?? 404 })
  const listen = jest.spyOn(AppState, 'addEventListener')
  render(
    <Provider store={app}>
      <NoMedia />
    </Provider>,
  )
  await app.settle()
  expect(screen.getByText(/confirm/)).toBeTruthy()
  AppState.currentState = 'active'
  act(() => listen.mock.calls.forEach(([, tell]) => void tell('active')))
  await app.settle()
  expect(screen.getByText('Get inspired')).toBeTruthy()
})
