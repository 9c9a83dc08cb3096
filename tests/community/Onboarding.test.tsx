/*
 * Follows the welcome that a community gives to a new member: when it opens, how it is paged
 * through and how it stays closed. It needs the chosen community, the user's record with its
 * acknowledgements, focus on Home and no open menu, and `open` returns helpers that supply these
 * one at a time and in any order. The service refuses every request, so community and user come
 * from dispatched actions alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import Onboarding from '../../app/community/welcome/Onboarding'
import { COMMUNITY_LOAD, ME_LOADED, SETTINGS_CHANGE } from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import type { Community } from '../../app/core/api'
import { FocusContext } from '../../app/core/navigation/focus'
import { onBackPress } from '../../app/platform/back'
import { startApp } from '../app'
import { currentUser, user } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))
const mockUnlock = jest.fn()
/**
 * The lock returns its own release, which lets a test count both. The `mock` prefix is what Jest's
 * hoisting allows inside a factory, and the arrow function in the factory reads `mockLock` only
 * when called, after it has been set.
 */
const mockLock = jest.fn(() => mockUnlock)
jest.mock('../../app/platform/orientation', () => ({ lockPortrait: () => mockLock() }))

beforeEach(() => {
  // `mockClear` forgets the calls but keeps the implementation, so `mockLock` goes on returning
  // `mockUnlock`.
  for (const mock of [jest.mocked(trackEvent), mockLock, mockUnlock]) mock.mockClear()
})

const community = (id: string): Community => ({
  id,
  type: 'community',
  attributes: { name: 'Team', slug: 'team' },
  relationships: { community_managers: { data: [{ id: '7', type: 'users' }] } },
})
const manager = {
  ...user('7', { first_name: 'Ellis' }),
  attributes: { ...user('7').attributes, avatar: { url: 'a' } },
}

const me = (...acknowledgements: string[]) => {
  const record = currentUser({ max: 1, remaining: 1 })
  return { ...record, attributes: { ...record.attributes, acknowledgements } }
}

async function open(id = '10') {
  const app = startApp({
    // A POST fails with 500, so an acknowledgement never reaches the service, and closing has to
    // hold without it.
    answer: (request) => (request.startsWith('POST') ? 500 : 404),
    token: 'a',
  })
  const draw = (isFocused: boolean) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <Onboarding />
      </FocusContext>
    </Provider>
  )
  render(draw(true))
  // Choosing takes two steps in one `act`: the setting names the community, then its record
  // arrives with the manager it refers to among the included ones.
  const choose = (chosen: string) =>
    act(() => {
      app.dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value: chosen })
      const payload = { data: community(chosen), included: [manager] }
      app.dispatch({ type: COMMUNITY_LOAD, id: chosen, payload })
    })
  choose(id)
  return {
    ...app,
    choose,
    load: (record: ReturnType<typeof me>) =>
      act(() => void app.dispatch({ type: ME_LOADED, payload: record })),
    // Draws the same tree with another focus value, so the welcome keeps its state instead of
    // starting over.
    focus: (isFocused: boolean) => screen.rerender(draw(isFocused)),
    settle: (ms = 3000) => app.settle(ms),
  }
}
const isOpen = () => screen.queryByText('Welcome to the community') !== null

// Community 10 uses the key without a suffix, and 12 uses one that ends in its id. Having seen the
// first therefore doesn't keep the welcome of 12 from opening, as the third row shows.
test.each([
  { id: '10', seen: [], opens: true },
  { id: '10', seen: ['app-communityonboarding-seen'], opens: false },
  { id: '12', seen: ['app-communityonboarding-seen'], opens: true },
  { id: '12', seen: ['app-communityonboarding-seen-12'], opens: false },
])('the community $id welcomes whoever has seen $seen: $opens', async ({ id, seen, opens }) => {
  const { requests, load, settle } = await open(id)
  await settle()
  // The user's record, which says what they have seen, hasn't loaded yet.
  expect(isOpen()).toBe(false)
  load(me(...seen))
  await settle()
  expect(isOpen()).toBe(opens)
  expect(requests).toContain(`GET /api/v3/communities/${id}`)
})

test('it waits until Home shows with no menu open, and a record that comes meanwhile changes nothing', async () => {
  const { load, focus, settle } = await open()
  // Focus goes before the record comes, so focus is the one thing that is missing here.
  focus(false)
  load(me())
  await settle()
  expect(isOpen()).toBe(false)
  // A listener for the back button stands for an open menu; calling the returned function removes
  // it.
  const closeMenu = onBackPress(() => true)
  focus(true)
  await settle()
  expect(isOpen()).toBe(false)
  closeMenu()
  await settle()
  fireEvent.press(screen.getByRole('button', { name: 'Next' }))
  // This record would have kept the welcome shut, but it comes when the second page is showing,
  // which must stay.
  load(me('app-communityonboarding-seen'))
  await settle()
  expect(screen.getByText('Share your work')).toBeVisible()
})

test('it is closed for good, whether or not the service hears of it, and the next community has its own', async () => {
  const { requests, choose, load, settle } = await open()
  load(me())
  await settle()
  // Portrait is locked once while the welcome is open, and not released until it closes.
  expect([mockLock, mockUnlock].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  // Three presses lead from position 0 to position 3, where the button has another name.
  for (const _ of [1, 2, 3]) {
    fireEvent.press(screen.getByRole('button', { name: 'Next' }))
    await settle()
  }
  fireEvent.press(screen.getByRole('button', { name: 'Let’s go' }))
  await settle()
  expect(isOpen()).toBe(false)
  expect(mockUnlock).toHaveBeenCalledTimes(1)
  expect(requests).toContain('POST /api/v3/me/acknowledgements?key=app-communityonboarding-seen')
  const reports = jest
    .mocked(trackEvent)
    .mock.calls.map(([{ category, label }]) => [category, JSON.parse(`${label}`).position])
  // Four pages give four impressions, and the single click carries the position of the last page.
  expect(reports).toEqual([
    ['feed_onboarding_impression', '0'],
    ['feed_onboarding_impression', '1'],
    ['feed_onboarding_impression', '2'],
    ['feed_onboarding_impression', '3'],
    ['feed_onboarding_click', '3'],
  ])

  choose('12')
  await settle()
  expect(isOpen()).toBe(true)
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  await settle()
  // The acknowledgement of 10 was refused and no newer record was loaded, so its closing is
  // remembered on this side.
  choose('10')
  await settle()
  expect(isOpen()).toBe(false)
})
