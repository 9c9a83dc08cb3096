import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { getChallenges, navigate } from '../../app/core/actions'
import type { Challenge } from '../../app/core/api'
import { ChallengeList } from '../../app/events/lists/ChallengeList'
import { connectChallenges } from '../../app/state/events/connectChallenges'
import { startApp } from '../app'
import { challenge, page } from '../state/samples'

const Challenges = connectChallenges(ChallengeList)
const sizes = ['large', 'medium', 'small'] as const

async function open(size: (typeof sizes)[number], fields: Partial<Challenge['attributes']> = {}) {
  const app = startApp({ answer: page([challenge('401', fields)]) })
  app.dispatch(getChallenges())
  await app.settle()
  render(
    <Provider store={app}>
      <Challenges horizontal size={size} />
    </Provider>,
  )
  return app
}

test.each(sizes)('a %s card opens its challenge', async (size) => {
  const app = await open(size)
  fireEvent.press(screen.getByText('Challenge 401'))
  expect(app.actions).toContainEqual(navigate('Challenge', { id: '401' }))
})

const HOUR = 3600_000
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString()

test.each<[Partial<Challenge['attributes']>, string, boolean]>([
  [{ end_date: inHours(5) }, '5 hours left', true],
  [{ end_date: inHours(30) }, '1 day left', true],
  [{ end_date: inHours(45.9 * 24) }, '45 days left', true],
  [{ end_date: inHours(30), submissions_opened_to_user: false }, '1 day left', false],
  [{ end_date: '2020-01-01T00:00:00Z' }, 'Ended', false],
  [{ end_date: 'soon' }, 'Ended', false],
  [{ end_date: undefined }, 'Ended', false],
])('a challenge with %p says %p and can be joined: %p', async (fields, state, canJoin) => {
  await open('large', fields)
  expect(screen.getByText(state)).toBeTruthy()
  expect(screen.queryAllByText('Join challenge')).toHaveLength(canJoin ? 1 : 0)
})

test('a card that stays on screen ends with its challenge', async () => {
  await open('large', { end_date: inHours(5) })
  act(() => jest.advanceTimersByTime(5 * HOUR))
  expect(screen.getByText('Ended')).toBeTruthy()
  expect(screen.queryByText('Join challenge')).toBeNull()
})
