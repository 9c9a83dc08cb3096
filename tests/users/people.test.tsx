import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { navigate, USER_LOADED } from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import FollowToggler, { FollowToggler as PlainFollowToggler } from '../../app/users/FollowToggler'
import ConnectedBadge, { UserBadge } from '../../app/users/UserBadge'
import { UserHeroBadge } from '../../app/users/UserHeroBadge'
import { startApp } from '../app'
import { user } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

test('a press follows a person, and says beside what it was', async () => {
  const app = startApp({ token: 'a', answer: 204 })
  app.dispatch({ type: USER_LOADED, id: '7', payload: user('7') })
  const handleChange = jest.fn()
  render(
    <Provider store={app}>
      <FollowToggler id="7" mediaId="3" referral="photo" onFollowChange={handleChange} />
    </Provider>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Follow' }))
  await app.settle()
  fireEvent.press(screen.getByRole('button', { name: 'Following' }))
  expect(screen.getByRole('button', { name: 'Follow' })).toBeTruthy()
  expect(handleChange.mock.calls).toEqual([['follow'], ['unfollow']])
  const event = { category: 'follow', action: '3', label: 'signedIn', property: 'photo' }
  expect(jest.mocked(trackEvent).mock.calls).toEqual([[event], [event]])
})

test('nobody can follow themselves', () => {
  const follow = jest.fn()
  const { rerender } = render(<PlainFollowToggler id="7" user={{}} follow={follow} />)
  expect(screen.getByRole('button', { name: 'Follow' })).toBeTruthy()
  rerender(<PlainFollowToggler id="7" currentUserId="7" user={{}} follow={follow} />)
  expect(screen.queryByRole('button')).toBeNull()
})

type Person = ComponentProps<typeof UserBadge>['user']

test.each<[Person, string]>([
  [{ followers_count: 1, media_count: 1500 }, '1 follower  ·  1.5k uploads'],
  [{ followers_count: 1500, media_count: 1 }, '1.5k followers  ·  1 upload'],
  [{ followers_count: 0 }, '0 followers'],
  [{ media_count: 2 }, '2 uploads'],
])('the figures of %j', (person, text) => {
  render(<UserBadge user={{ first_name: 'Ada', last_name: '', ...person }} viewMode="media" />)
  expect(screen.getByText('Ada')).toBeTruthy()
  expect(screen.getByText(text)).toBeTruthy()
})

test.each(['feed', 'reaction', 'grid'] as const)(
  'in mode "%s" a person and what there is to do with them are buttons side by side',
  (viewMode) => {
    const app = startApp({ token: 'a', answer: () => new Promise<never>(() => {}) })
    const badges = [{ kind: 'hero', year: '2026', active: true }]
    const ada = user('7', { hero: true, badges })
    app.dispatch({ type: USER_LOADED, id: '7', payload: ada })
    render(
      <Provider store={app}>
        <ConnectedBadge id="7" viewMode={viewMode} subtitle="Today" showFollowingStatus />
      </Provider>,
    )
    // `within` finds the button itself: no button may contain another one.
    const buttons = screen.getAllByRole('button')
    expect(buttons.map((button) => within(button).getAllByRole('button').length)).toEqual([1, 1])
    fireEvent.press(screen.getByRole('button', { name: 'Follow' }))
    expect(app.actions).not.toContainEqual(navigate('User', { id: '7' }))
    fireEvent.press(screen.getByRole('button', { name: 'Ada Berg' }))
    expect(app.actions).toContainEqual(navigate('User', { id: '7' }))
  },
)

test.each(['Today', 'Edited'])('in the feed, "%s" under a name opens the person too', (text) => {
  const navigate = jest.fn()
  const ada = { first_name: 'Ada', last_name: 'Berg' }
  render(
    <UserBadge id="7" user={ada} viewMode="feed" subtitle="Today" showEdited navigate={navigate} />,
  )
  fireEvent.press(screen.getByText(text))
  expect(navigate).toHaveBeenCalledWith('7')
})

test('someone who is not known yet has a name, and nothing to press', () => {
  render(<UserBadge viewMode="media" navigate={jest.fn()} />)
  expect(screen.getByText('Ombrix member')).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()
})

test('a hero’s star tells the years for a moment', () => {
  jest.useFakeTimers()
  const badges = ['2026', '2025', '2024'].map((year) => ({ kind: 'hero', year, active: true }))
  render(<UserHeroBadge badges={[...badges, { kind: 'other', year: '2020', active: true }]} />)
  expect(screen.getByText('3')).toBeTruthy()

  const star = screen.getByRole('button')
  fireEvent.press(star)
  act(() => jest.advanceTimersByTime(1999))
  expect(screen.getByText('2026 - 2024')).toBeTruthy()
  act(() => jest.advanceTimersByTime(1))
  expect(screen.queryByText('2026 - 2024')).toBeNull()
})
