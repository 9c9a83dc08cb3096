import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { CHALLENGE_PHOTOGRAPHERS_LOAD, CHALLENGES_LOAD } from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import { connectChallenge } from '../../app/state/events/connectChallenge'
import { connectAvailable } from '../../app/state/events/connectChallenges'
import { startApp } from '../app'
import { challenge, page, user } from './samples'

const loadChallenges = (...challenges: ReturnType<typeof challenge>[]) =>
  ({ type: CHALLENGES_LOAD, payload: page(challenges), meta: {} }) as const

type Shown = { title?: string; firstPhotographer?: { username: string }; onPress: () => void }

const Challenge = connectChallenge(({ title, firstPhotographer, onPress }: Shown) => (
  <Text onPress={onPress}>{`${title} with ${firstPhotographer?.username}`}</Text>
))
const Available = connectAvailable(({ items }: { items: readonly string[] }) => (
  <Text>{`Open: ${items}`}</Text>
))

test('a challenge gives its fields and first photographer, and opens by its id', () => {
  const app = startApp()
  app.dispatch(loadChallenges(challenge('401')))
  app.dispatch({ type: CHALLENGE_PHOTOGRAPHERS_LOAD, id: '401', payload: page([user('2')]) })
  const draw = (id?: string) => (
    <Provider store={app}>
      <Challenge id={id} />
    </Provider>
  )
  const { rerender } = render(draw('401'))
  fireEvent.press(screen.getByText('Challenge 401 with ada2'))
  expect(getActiveRoute(app.getState().nav)).toMatchObject({
    routeName: 'Challenge',
    params: { id: '401' },
  })
  rerender(draw())
  expect(screen.getByText('undefined with undefined')).toBeTruthy()
})

test('only loaded challenges that are open to the user are available', () => {
  const app = startApp()
  render(
    <Provider store={app}>
      <Available />
    </Provider>,
  )
  expect(screen.getByText('Open: ')).toBeTruthy()

  const loaded = [
    challenge('403'),
    challenge('401', { submissions_opened_to_user: false }),
    challenge('402'),
  ]
  act(() => app.dispatch(loadChallenges(...loaded)))
  expect(screen.getByText('Open: 403,402')).toBeTruthy()
})
