import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { BackHandler, Linking, Text } from 'react-native'
import { Provider } from 'react-redux'
import {
  type Action,
  CONNECTION_CHANGE,
  MEDIA_LOADED,
  navigate,
  openToggle,
  SET_PARAMS,
  settingsReady,
} from '../../app/core/actions'
import { lazyScreen } from '../../app/core/navigation/screen'
import { getActiveRoute } from '../../app/core/navigation/state'
import { onBackPress } from '../../app/platform/back'
import { Navigator } from '../../app/shell/navigation/Navigator'
import { screens } from '../../app/shell/navigation/screens'
import { isInMaintenance } from '../../app/shell/start/maintenance'
import { isToggleOpen } from '../../app/state/toggles'
import { startApp } from '../app'
import { medium } from '../state/samples'

jest.mock('../../app/shell/start/maintenance', () => ({
  isInMaintenance: jest.fn(async () => false),
}))
jest.mock('../../app/platform/network')
// Incoming files arrive as links, too.
jest.mock('../../app/platform/incomingFiles')
let mockOrientation = 3
jest.mock('expo-screen-orientation', () => ({
  Orientation: { PORTRAIT_UP: 1, LANDSCAPE_LEFT: 3 },
  getOrientationAsync: async () => mockOrientation,
  addOrientationChangeListener: () => ({ remove() {} }),
  OrientationLock: {},
  lockAsync: async () => {},
  unlockAsync: async () => {},
}))

afterEach(() => jest.restoreAllMocks())

async function open(restored: Promise<unknown> = Promise.resolve()) {
  const app = startApp()
  const go = async (...actions: readonly Action[]) => {
    for (const action of actions) await act(async () => void app.dispatch(action))
    await app.settle()
  }
  render(
    <Provider store={app}>
      <Navigator restored={restored} />
    </Provider>,
  )
  await go(navigate('Home'))
  return { ...app, go, getRoute: () => getActiveRoute(app.getState().nav) }
}

test('a swipe back on a phone reaches the store', async () => {
  const { go, getRoute } = await open()
  await go(navigate('Blog', { id: '7' }), navigate('YearInReview'))

  fireEvent(screen.getByText('Loading…'), 'dismissed', { nativeEvent: { dismissCount: 1 } })
  expect(getRoute().routeName).toBe('Blog')
  expect(screen.queryByText('Loading…')).toBeNull()
})

test('the back key asks who listens, then goes back, and leaves the app from Home', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  const { go, getRoute } = await open()
  await go(navigate('Media'))
  const press = async () => {
    let isTaken: boolean | null | undefined
    await act(async () => {
      isTaken = listen.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 })
    })
    return [isTaken, getRoute().routeName]
  }

  const close = onBackPress(() => true)
  expect(await press()).toEqual([true, 'Media'])
  close()
  expect(await press()).toEqual([true, 'Home'])
  expect(await press()).toEqual([false, 'Home'])
})

test('a tab shows its screen and keeps it', async () => {
  const { settle, getRoute } = await open()
  const field = 'Search for amazing content'
  expect(screen.queryByLabelText(field)).toBeNull()

  fireEvent.press(screen.getByRole('tab', { name: 'Explore' }))
  await settle()
  expect(getRoute().routeName).toBe('Explore')
  expect(screen.getByRole('tab', { name: 'Explore' })).toBeSelected()

  fireEvent.press(screen.getByRole('tab', { name: 'Home' }))
  expect(screen.getByLabelText(field)).toBeTruthy()
})

type Go = (...actions: readonly Action[]) => Promise<void>
const retries = {
  'someone asks for it': async () =>
    fireEvent.press(screen.getByRole('button', { name: 'Try again' })),
  'the connection returns': async (go: Go) => {
    await go({ type: CONNECTION_CHANGE, payload: false })
    expect(screen.getAllByText('You’re offline').length).toBeGreaterThan(1)
    await go({ type: CONNECTION_CHANGE, payload: true })
  },
}

test.each(Object.entries(retries))(
  'a screen whose code did not arrive can be left, and comes when %s',
  async (_, retry) => {
    jest.spyOn(console, 'error').mockImplementation()
    const load = jest.fn().mockRejectedValueOnce(new Error('no connection'))
    load.mockResolvedValue({ default: () => <Text>Here it is</Text> })
    jest.replaceProperty(screens, 'Blog', lazyScreen(load))
    const { go } = await open()
    await go(navigate('Blog'))
    expect(screen.getByRole('button', { name: 'Go back' })).toBeTruthy()

    await act(() => retry(go))
    expect(screen.getByText('Here it is')).toBeTruthy()
  },
)

test.each(['Blog', 'Upload'] as const)(
  '"%s", whose code is late, can soon be left, and later be asked for again',
  async (name) => {
    jest.spyOn(console, 'error').mockImplementation()
    let arrive = (_: { default: () => ReactElement }) => {}
    const coming = new Promise<{ default: () => ReactElement }>((resolve) => {
      arrive = resolve
    })
    jest.replaceProperty(
      screens,
      name,
      lazyScreen(() => coming),
    )
    const { go, settle } = await open()
    const count = (label: string) => screen.queryAllByRole('button', { name: label }).length
    await go(navigate(name))
    expect([count('Go back'), count('Try again')]).toEqual([0, 0])
    await settle()
    expect([count('Go back'), count('Try again')]).toEqual([1, 0])
    await settle(30_000)
    expect([count('Go back'), count('Try again')]).toEqual([1, 1])

    arrive({ default: () => <Text>Here it is</Text> })
    await act(() => retries['someone asks for it']())
    expect(screen.getByText('Here it is')).toBeTruthy()
  },
)

test('the start and each layout report the window, and only a turned one concerns the screen', async () => {
  const { go, settle, getState, actions } = await open()
  expect(getState().window.isLandscape).toBe(true)

  await go(navigate('Blog'))
  mockOrientation = 1
  const layout = { width: 400, height: 800 }
  for (const _ of [1, 2]) {
    fireEvent(screen.getByRole('button', { name: 'Go back' }), 'layout', {
      nativeEvent: { layout },
    })
    await settle(3000)
  }
  expect(getState().window).toMatchObject({ ...layout, isLandscape: false })
  expect(actions.filter(({ type }) => type === SET_PARAMS)).toHaveLength(1)
})

test('links wait for the saved state, and the one that launched the app for the first pictures', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('https://www.service.test/user/5')
  const listen = jest.spyOn(Linking, 'addEventListener')
  let restore = () => {}
  const restored = new Promise<void>((resolve) => {
    restore = resolve
  })
  const { go, settle, getRoute, getState } = await open(restored)

  listen.mock.lastCall?.[1]({ url: 'ombrixwidget://media/123' })
  await settle(5000)
  expect(getRoute().routeName).toBe('Home')
  restore()
  await settle()
  expect(getRoute()).toMatchObject({ routeName: 'Media', params: { id: '123' } })

  await go(settingsReady())
  await settle(5000)
  expect(getRoute().routeName).toBe('Media')
  await go(openToggle('likeCTA'))
  await go({ type: MEDIA_LOADED, payload: medium('7') })
  await settle()
  expect(getRoute()).toMatchObject({ routeName: 'User', params: { id: '5' } })
  // The prompt about the photo must not cover the member's page.
  expect(isToggleOpen(getState(), 'likeCTA')).toBe(false)
})

test('no link opens a screen while the service is closed', async () => {
  jest.mocked(isInMaintenance).mockResolvedValue(true)
  const listen = jest.spyOn(Linking, 'addEventListener')
  const { settle, getRoute } = await open()
  listen.mock.lastCall?.[1]({ url: 'ombrixwidget://media/123' })
  await settle(5000)
  expect(getRoute().routeName).toBe('Home')
})
