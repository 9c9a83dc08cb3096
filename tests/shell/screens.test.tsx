import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { format } from 'node:util'
import { runInThisContext } from 'node:vm'
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import { Dimensions, Platform, StyleSheet } from 'react-native'
import type { Action, ToggleId } from '../../app/core/actions'
import type { Params, ScreenName } from '../../app/core/navigation/routes'
import { firstInsets } from '../../app/platform/firstInsets'
import { serve } from '../../backend/main'
import { findUnreachable } from '../phoneLayout'

jest.mock('expo-notifications', () => ({
  getPermissionsAsync: async () => ({ granted: true }),
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
}))
jest.mock('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: async () => ({ granted: true }) },
  CameraView: 'CameraView',
}))
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
/** The insets of a status bar, and of Android's three buttons. */
const mockInsets = { top: 24, right: 0, bottom: 48, left: 0 }
/** A small phone. Between the bars, it leaves as little room as the smallest iPhones. */
const phone = { width: 360, height: 720, scale: 2, fontScale: 1, insets: mockInsets }
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context/jest/mock').default,
  useSafeAreaInsets: () => mockInsets,
}))
jest.mock('expo-screen-orientation', () => ({
  Orientation: { PORTRAIT_UP: 1 },
  OrientationLock: { PORTRAIT_UP: 3 },
  getOrientationAsync: async () => 1,
  lockAsync: async () => {},
  unlockAsync: async () => {},
  addOrientationChangeListener: () => ({ remove() {} }),
}))

type Visit = { params?: Params; text: string }

/**
 * How each screen is entered, and a text or a photo's title to wait for: one that came from the service, wherever there is
 * any. The splash leads on by itself.
 */
const visits: Readonly<Record<Exclude<ScreenName, 'Splash'>, Visit>> = {
  Home: { text: 'Tomás Belmonte' },
  CommunityHub: { text: 'Leaderboard' },
  Upload: { text: 'No uploads yet' },
  Explore: { text: 'A year in photos' },
  Me: { text: 'Maya Lindqvar' },
  Signup: { text: 'Beautiful free photos and videos' },
  SignupEmail: { text: 'Join Ombrix' },
  Login: { text: 'Good to see you again.' },
  SettingsMain: { text: 'maya@example.com' },
  EditMe: { text: 'Personal information' },
  Blog: { params: { id: '501' }, text: 'Ten photos for a rainy day' },
  Collection: { params: { id: 'yirmed1' }, text: 'A year in photos' },
  Challenge: { params: { id: '401' }, text: 'Animal Neighbours' },
  Downloads: { text: 'Over the green hills' },
  FeaturedUploads: { text: 'Colourful paint brushes' },
  Likes: { text: 'Cheetah sitting in tall grass' },
  Media: { params: { id: '10003' }, text: 'amritsar' },
  MeetupEvent: { params: { id: '302' }, text: 'Swimming Stadium Pier' },
  MeetupTicketScan: { params: { id: '301' }, text: 'Point the camera at the ticket’s QR code' },
  Notifications: { text: 'Earlier' },
  PostDetail: {
    params: { id: '20001' },
    text: 'That pink in the middle goes straight to my head.',
  },
  PostEdit: { params: { id: '10' }, text: 'What would you like to share?' },
  User: { params: { id: '7' }, text: 'Twenty years of birds, one year of clouds.' },
  UserLikes: { params: { id: '7' }, text: 'Low tide at the abbey' },
  UserFeaturedUploads: { params: { id: '7' }, text: 'Cat playing with a ball of wool' },
  Search: { params: { terms: 'nature' }, text: 'Results for “nature”' },
  MonthlyStats: { params: { trigger: 'manual_play' }, text: 'Hi Maya!' },
  MilestoneCelebration: { params: { id: '2500000' }, text: '2.5 million' },
  YearInReview: { params: { trigger: 'manual_play' }, text: 'Hi Maya!' },
}

/** Sheets that open over any screen, and a text in each. */
const sheets: Partial<Record<ToggleId, string>> = {
  collect: 'Save to collection',
  nav_add_menu: 'Create a post',
  noPostCTA: 'You can’t post just yet',
  upload: 'Share your work',
}

let server: Server
let openRequests = 0
/** Everything that went to the console. */
const said: string[] = []

beforeAll(async () => {
  // Node's own `fetch`: React Native's needs native code.
  const fetch: typeof globalThis.fetch = runInThisContext('fetch')
  globalThis.fetch = async (...call) => {
    openRequests++
    try {
      const answer = await fetch(...call)
      await answer.clone().arrayBuffer()
      return answer
    } finally {
      openRequests--
    }
  }
  for (const level of ['error', 'warn', 'info', 'log'] as const)
    jest.spyOn(console, level).mockImplementation((...words) => void said.push(format(...words)))

  server = await serve('no build', 0, { password: 'blue-harbour' })
  const { port } = server.address() as AddressInfo
  process.env['EXPO_PUBLIC_REMOTE_CONFIG_URL'] = `http://127.0.0.1:${port}/remote-config`
})
afterAll(() => {
  server.close()
  server.closeAllConnections()
})

// Dozens of screens take a busy machine minutes.
jest.setTimeout(600_000)

test('a visitor opens a photo, signs in, and enters every screen', async () => {
  // On a phone most modules run later, and find them. Here they all run at once.
  firstInsets.value = mockInsets
  Dimensions.set({ window: phone, screen: phone })
  // However long a busy machine takes, no request times out.
  const { setTimeout } = globalThis
  const setShortTimeout = (...timer: Parameters<typeof setTimeout>) =>
    (timer[1] ?? 0) < 10_000 ? setTimeout(...timer) : 0
  globalThis.setTimeout = setShortTimeout as typeof setTimeout
  // The app reads the address of its service as it loads.
  const { Root } = await import('../../app/shell/start/Root')
  const { restored, store } = await import('../../app/shell/start/start')
  const { back, closeToggle, navigate, openToggle, promptSignUp } = await import(
    '../../app/core/actions'
  )
  const { getActiveRoute } = await import('../../app/core/navigation/state')

  const getRoute = () => getActiveRoute(store.getState().nav)
  /** The screen in front: those below it are drawn too. */
  const front = () => within(screen.UNSAFE_getAllByProps({ route: getRoute() })[0]!)

  const waitOptions = {
    timeout: 60_000,
    /** Names the screen in the place of what follows the first line: a drawing of the whole app. */
    onTimeout(error: Error) {
      const [reason] = error.message.split('\n')
      error.stack = error.stack?.replace(error.message, () => `${getRoute().routeName}: ${reason}`)
      return error
    },
  }

  function checkConsole() {
    const { routeName } = getRoute()
    expect([routeName, ...said]).toEqual([routeName])
  }
  /** Waits for something to show, unless the console tells that it won't. */
  async function find<Found>(query: (view: ReturnType<typeof front>) => Found) {
    await waitFor(() => said.length > 0 || query(front()), waitOptions)
    checkConsole()
    return query(front())
  }
  const press = async (name: string) =>
    fireEvent.press(await find((view) => view.getByRole('button', { name })))
  const dispatch = (action: Action) => act(async () => void store.dispatch(action))

  render(<Root store={store} restored={restored} />)
  await press('Colourful paint brushes')
  const [tabBar] = screen.UNSAFE_getAllByProps({ accessibilityRole: 'tablist' })
  const { height } = StyleSheet.flatten(tabBar!.props['style'])
  expect(height).toBe(Platform.OS === 'android' ? 104 : 90)
  await press('More details')
  await find((view) => view.getByText('More information'))

  await dispatch(promptSignUp())
  await dispatch(navigate('Login'))
  fireEvent.changeText(await find((view) => view.getByLabelText('Email')), 'maya@example.com')
  fireEvent.changeText(front().getByLabelText('Password'), 'blue-harbour')
  await press('Sign in')
  // The way back to the photo is the last step of signing in.
  await find((view) => view.getByRole('button', { name: 'More details' }))

  const unreachable: string[] = []
  async function checkLayout(name: string) {
    await waitFor(() => expect(openRequests).toBe(0), waitOptions)
    for (const control of await findUnreachable(phone)) unreachable.push(`${name}: ${control}`)
    checkConsole()
  }

  for (const [name, { params, text }] of Object.entries(visits) as [ScreenName, Visit][]) {
    await dispatch(navigate(name, params))
    expect(getRoute().routeName).toBe(name)
    await find((view) => view.queryAllByText(text)[0] ?? view.getAllByLabelText(text))
    await checkLayout(name)
    await dispatch(back())
  }
  for (const [id, text] of Object.entries(sheets) as [ToggleId, string][]) {
    await dispatch(openToggle(id))
    await waitFor(() => screen.getByText(text), waitOptions)
    await checkLayout(id)
    await dispatch(closeToggle(id))
  }
  expect(unreachable).toEqual([])
})
