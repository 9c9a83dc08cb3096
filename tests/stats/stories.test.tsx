import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type AppStateStatus, AppState as System, Text } from 'react-native'
import { Provider } from 'react-redux'
import type { ReactTestInstance } from 'react-test-renderer'
import {
  type Action,
  closeToggle,
  lastMonth,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  MY_MEDIA_DELETED,
  navigate,
  openToggle,
  REHYDRATE,
  storeDimensions,
} from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import { FocusContext } from '../../app/core/navigation/focus'
import { getActiveRoute } from '../../app/core/navigation/state'
import { takeSnapshot } from '../../app/platform/snapshot'
import { mapMonthlyStats } from '../../app/stats/stories/month/connectMonthlyStats'
import MonthlyStatsScreen from '../../app/stats/stories/month/MonthlyStatsScreen'
import { MonthlyStatsTopMedia } from '../../app/stats/stories/month/MonthlyStatsTopMedia'
import { StoriesViewer, type StoryItemRecord } from '../../app/stats/stories/StoriesViewer'
import { startApp } from '../app'
import { medium, page } from '../state/samples'

jest.mock('../../app/platform/snapshot', () => ({ takeSnapshot: jest.fn() }))
jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

const tell = (name: string): StoryItemRecord => ({
  type: 'component',
  component: <Text>{`Page ${name}`}</Text>,
  tracking_category: 'monthly_stats',
  tracking_label: name,
  tracking_property: '1',
})
const pages = ['one', 'two', 'leaderboard'].map(tell)

/** `Screen` tells its own story. */
async function open(Screen?: typeof MonthlyStatsScreen) {
  const app = startApp({ token: 'a' })
  const start: Action[] = [
    { type: REHYDRATE, payload: {} },
    storeDimensions({ width: 390, height: 844 }),
    navigate('Home'),
    navigate('MonthlyStats', { trigger: 'auto_play' }),
  ]
  for (const action of start) app.dispatch(action)
  await app.settle()
  const getRoute = () => getActiveRoute(app.getState().nav)
  const route = getRoute()
  const draw = (items = pages, isFocused = true) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        {Screen ? <Screen route={route} /> : <StoriesViewer items={items} route={route} />}
      </FocusContext>
    </Provider>
  )
  const { rerender, unmount } = render(draw())
  /** The next page is there too, out of sight. */
  const getPage = () => screen.getAllByText(/^Page/)[0] as ReactTestInstance

  return {
    ...app,
    unmount,
    redraw: (...story: Parameters<typeof draw>) => rerender(draw(...story)),
    wait: (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms)),
    /** By shares of the window, which measures 750 × 1334 here. A finger may come from another place. */
    tap: (x: number, y = 0.5, from = x) => {
      const at = (part: number) => ({ nativeEvent: { pageX: 750 * part, pageY: 1334 * y } })
      fireEvent(getPage(), 'pressIn', at(from))
      fireEvent.press(getPage(), at(x))
    },
    getPage: () => getPage().props['children'],
    isOpen: () => getRoute().routeName === 'MonthlyStats',
  }
}

test('pages follow each other, taps lead through them, and the end leaves the screen', async () => {
  const { tap, wait, getPage, isOpen } = await open()
  tap(0.1)
  tap(0.9, 0.05)
  tap(0.9, 0.85)
  expect(getPage()).toBe('Page one')
  await wait(5000)
  expect(getPage()).toBe('Page two')

  tap(0.5)
  await wait(20_000)
  tap(0.5)
  await wait(4999)
  expect(getPage()).toBe('Page two')
  await wait(1)
  expect(getPage()).toBe('Page leaderboard')

  // A swipe to the left is no tap on that side.
  tap(0.1, 0.5, 0.9)
  expect(getPage()).toBe('Page leaderboard')
  tap(0.1)
  expect(getPage()).toBe('Page two')
  tap(0.9)
  expect(isOpen()).toBe(true)
  tap(0.9)
  expect(isOpen()).toBe(false)
})

let tellSystem: (state: AppStateStatus) => void
const turnSystem = (state: AppStateStatus) => {
  System.currentState = state
  tellSystem(state)
}
beforeEach(() => {
  System.currentState = 'active'
  jest.spyOn(System, 'addEventListener').mockImplementation((_, listener) => {
    tellSystem = listener as typeof tellSystem
    return { remove() {} } as never
  })
})

type Story = Awaited<ReturnType<typeof open>>

test.each<[what: string, cover: (story: Story) => void, uncover: (story: Story) => void]>([
  [
    'the upload prompt',
    ({ dispatch }) => dispatch(openToggle('upload')),
    ({ dispatch }) => dispatch(closeToggle('upload')),
  ],
  ['another screen', ({ redraw }) => redraw(pages, false), ({ redraw }) => redraw()],
  ['another app', () => turnSystem('background'), () => turnSystem('active')],
])('a story stands still under %s, and leaves no timer behind', async (_, cover, uncover) => {
  const story = await open()
  await act(async () => cover(story))
  await story.wait(60_000)
  expect(story.getPage()).toBe('Page one')
  await act(async () => uncover(story))
  await story.wait(5000)
  expect(story.getPage()).toBe('Page two')

  story.unmount()
  await story.wait(60_000)
  expect(story.isOpen()).toBe(true)
})

test('a story that becomes shorter goes on with its last page', async () => {
  const { tap, wait, redraw, getPage, isOpen } = await open()
  tap(0.9)
  tap(0.9)
  redraw(pages.slice(0, 2))
  expect(getPage()).toBe('Page two')
  await wait(5000)
  expect(isOpen()).toBe(false)
})

test('a page is shared as a picture while the story stands still', async () => {
  const { wait, tap, getPage } = await open()
  let close = () => {}
  const share = jest.fn(
    () =>
      new Promise<'shared'>((resolve) => {
        close = () => resolve('shared')
      }),
  )
  const release = jest.fn()
  jest
    .mocked(takeSnapshot)
    .mockRejectedValueOnce(new Error('Too dark'))
    .mockResolvedValue({ share, release })
  const press = () =>
    act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Share' })))

  await press()
  tap(0.5)
  await press()
  await press()
  await wait(60_000)
  expect(getPage()).toBe('Page one')
  expect(share).toHaveBeenCalledTimes(1)
  expect(share).toHaveBeenCalledWith(expect.stringMatching(/\.jpg$/), 'My Monthly Stats')

  // Sharing ends the pause.
  await act(async () => close())
  expect(release).toHaveBeenCalledTimes(1)
  await wait(5000)
  expect(getPage()).toBe('Page two')
})

test('each page is reported, under a name that is not too long', async () => {
  const { tap } = await open()
  jest.mocked(trackEvent).mockClear()
  tap(0.9)
  tap(0.9)
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(jest.mocked(trackEvent).mock.calls.map(([{ name, action }]) => [name, action])).toEqual([
    ['monthly_stats_ios_two', 'auto_play'],
    ['monthly_stats_ios_leaderboard', 'auto_play'],
    ['monthly_stats_ios_leaderboard', 'close'],
  ])
})

test('an upload that was deleted leaves the best of the month', async () => {
  const app = startApp({ token: 'a' })
  const payload = page(['1', '2', '3'].map((id) => medium(id)))
  app.dispatch({ type: MONTHLYSTATS_TOPMEDIA_LOAD, id: '1', payload, ...lastMonth() })
  app.dispatch({ type: MY_MEDIA_DELETED, ids: ['1'] })
  render(
    <Provider store={app}>
      <MonthlyStatsTopMedia {...mapMonthlyStats(app.getState())} />
    </Provider>,
  )
  expect(screen.getAllByText(/^#/)).toHaveLength(2)
})

test('a month that does not load is left after a while, but not while nobody waits for it', async () => {
  const { wait, redraw, isOpen } = await open(MonthlyStatsScreen)
  expect(screen.getByText('Loading…')).toBeTruthy()
  redraw(pages, false)
  await wait(60_000)
  redraw()
  await wait(9999)
  expect(isOpen()).toBe(true)
  await wait(1)
  expect(isOpen()).toBe(false)
})
