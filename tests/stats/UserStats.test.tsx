import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import { getUserWithAll } from '../../app/core/actions'
import { FocusContext } from '../../app/core/navigation/focus'
import { getActiveRoute } from '../../app/core/navigation/state'
import { UserStats } from '../../app/stats/UserStats'
import { type Answer, startApp } from '../app'

let tellAppState: (state: string) => void
jest.mock('../../app/platform/appState', () => {
  let state = 'active'
  const listeners = new Set<() => void>()
  tellAppState = (next) => {
    state = next
    for (const listener of listeners) listener()
  }
  return {
    getAppState: () => state,
    onAppStateChange(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
})
jest.mock('../../app/platform/haptics', () => ({ playHaptic: jest.fn() }))

const figures = (attributes: object) => ({ data: { id: '7', type: 'user_stats', attributes } })

/** The statistics of member 7 as a visitor sees them. `answers` are by the end of their address. */
async function open(answers: Readonly<Record<string, Answer | (() => Answer)>>) {
  const app = startApp({
    answer(request) {
      const answer = answers[request.replace('GET /api/v3/users/7/stats', '')] ?? 404
      return typeof answer === 'function' ? answer() : answer
    },
  })
  const draw = ({ tabIndex = 2, isFocused = true } = {}) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <UserStats id="7" tabIndex={tabIndex} canViewPosts={false} />
      </FocusContext>
    </Provider>
  )
  const view = render(draw())
  await act(async () => void app.dispatch(getUserWithAll('7')))
  await app.settle()
  const press = async (name: string | RegExp, role: 'button' | 'radio' | 'link' = 'button') => {
    fireEvent.press(screen.getByRole(role, { name }))
    await app.settle()
  }
  const place = (where?: Parameters<typeof draw>[0]) => view.rerender(draw(where))
  return { ...app, press, place }
}

const shows = (text: string | RegExp) => screen.queryByText(text) !== null

test('views count on while they can be seen, and catch up afterwards', async () => {
  const now = () => Date.now() / 1000
  const { settle, place } = await open({
    // By a clock that is a minute ahead of this one.
    '/live_views': () => figures({ total: 998_000.5, per_second: 10, last_update: now() + 60 }),
  })
  const read = () => Number(screen.getByText(/^99\d,\d{3}$/).props['children'].replace(',', ''))
  expect(read()).toBeGreaterThanOrEqual(998_000)

  const hidden = [
    [() => place({ tabIndex: 1 }), () => place()],
    [() => place({ isFocused: false }), () => place()],
    [() => act(() => tellAppState('background')), () => act(() => tellAppState('active'))],
  ] as const
  for (const [hide, show] of hidden) {
    const before = read()
    await settle(5000)
    expect(read()).toBe(before + 50)
    await hide()
    await settle(5000)
    expect(read()).toBe(before + 50)
    await show()
    expect(read()).toBe(before + 100)
  }
})

test('a quiet month hides nothing else, and a failure leads back to it', async () => {
  const none = { views: 0, downloads: 0, likes: 0, followers: 0 }
  const answers: Answer[] = [500, figures({ ...none, likes: 1500, views: null })]
  const { press } = await open({
    '?span=last_30_days': figures(none),
    '/graphs?span=last_30_days': figures({}),
    '?span=all_time': () => answers.shift() ?? 404,
    '/graphs?span=all_time': figures({ likes: [{ date: '2026-05', value: 1500 }] }),
  })
  const empty = 'There are no statistics to show yet.'
  expect(shows(empty)).toBe(true)

  await press('Last 30 days')
  // The gesture of a screen reader for leaving what has opened.
  fireEvent(screen.getByRole('radio', { name: 'All time' }), 'accessibilityEscape')
  await press('Last 30 days')
  await press('All time', 'radio')
  expect(shows('Last 30 days')).toBe(true)
  expect(shows(empty)).toBe(true)

  await press('Try again')
  expect(shows('All time')).toBe(true)
  expect(shows(empty)).toBe(false)
  expect(screen.getByRole('button', { name: /Views/ })).toHaveTextContent('0Views')

  await press(/Likes/)
  const text = 'May 2026\nLikes: 1.5k'
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({ text })
})

test('a page of sites that failed is asked for again, and only web pages open', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const site = (site: string, ...urls: string[]) => ({
    id: site,
    type: 'featured_externally',
    attributes: { domain: { site, logo: null, urls }, medium: null },
  })
  const second = {
    data: [site('second.org', 'https://second.org/a?b=1', 'javascript:alert(1)')],
    pagination: { current_page: 2, total_pages: 2 },
  }
  const answers: Answer[] = [500, second]
  const { press, requests } = await open({
    '?span=last_30_days': figures({}),
    '/graphs?span=last_30_days': figures({}),
    '/featured_externally': {
      data: [site('first.org')],
      pagination: { current_page: 1, total_pages: 2 },
    },
    '/featured_externally?page=2': () => answers.shift() ?? 404,
  })
  await press('Show more')
  expect(shows('second.org')).toBe(false)
  await press('Try again')
  expect(shows('first.org')).toBe(true)
  expect(requests.filter((request) => request.endsWith('page=2'))).toHaveLength(2)

  await press(/second/)
  expect(screen.getAllByRole('link')).toHaveLength(1)
  await press('https://second.org/a', 'link')
  expect(openURL.mock.calls).toEqual([['https://second.org/a?b=1']])
  expect(screen.queryByRole('button', { name: 'Show more' })).toBeNull()
})

test('figures with parts missing take nothing else away', async () => {
  await open({
    '?span=last_30_days': figures({ views: 3 }),
    '/graphs?span=last_30_days': figures({ views: [null, { date: '2026-05-01', value: 3 }] }),
    '/live_views': figures({ total: 3, per_second: 2, last_update: null }),
    '/popular_topics': figures({ popular_topics: ['sea', null, '', 'sea'] }),
    '/leaderboard?span=all_time': figures({
      podium: [
        null,
        { position: 1, user: null },
        { position: 2, user: { id: 2, first_name: 'Ada' } },
        { position: 3, user: { id: 3, first_name: null, views: null } },
      ],
    }),
    '/featured_externally': {
      data: [
        { id: 1, attributes: { domain: null } },
        { id: 2, attributes: { domain: { site: 'second.org', urls: null } } },
      ],
    },
  })
  const told = ['Ada', 'Ombrix member', 'second.org', 'sea']
  for (const text of told) expect(shows(text)).toBe(true)
  expect(shows('Live views')).toBe(false)
  const text = 'May 1, 2026\nViews: 3'
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({ text })
})

test('places on the leaderboard lead to their members, but not to the one who shows', async () => {
  const place = (position: number, id: number, last_name: string | null) => ({
    position,
    user: { id, first_name: 'Ada', last_name, views: 1500, avatar: null },
  })
  const { press, getState } = await open({
    '/leaderboard?span=all_time': figures({
      podium: [place(1, 2, 'Berg')],
      context: [place(8, 7, null), place(9, 3, 'Cole')],
      user_in_podium: false,
    }),
  })
  expect(shows('Ada')).toBe(true)
  expect(screen.queryByRole('button', { name: /^Ada 1/ })).toBeNull()
  await press(/Ada Cole/)
  expect(getActiveRoute(getState().nav)).toMatchObject({ routeName: 'User', params: { id: '3' } })
})
