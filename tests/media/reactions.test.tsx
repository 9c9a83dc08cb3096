import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { mediaResponse } from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import { ReactionModal } from '../../app/media/reactions/ReactionModal'
import Reactions from '../../app/media/reactions/Reactions'
import { startApp } from '../app'
import { medium, page, user } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

const reaction = {
  id: '9',
  type: 'reactions',
  attributes: { type: 'technical', user: user('2', { first_name: 'Grace', last_name: 'Hall' }) },
}

async function open() {
  const app = startApp({
    token: 'a',
    answer: (request) => {
      const type = /type=(\w+)/.exec(request)?.[1]
      if (!type) return 204
      return type === 'technical' ? page([reaction], 1, 12) : page([])
    },
  })
  app.dispatch(mediaResponse(medium('7')))
  render(
    <Provider store={app}>
      <Reactions id="7" postId="5" feedFilter="all" />
      <ReactionModal />
    </Provider>,
  )
  return app
}

test('a press reacts, and a long press shows who did', async () => {
  const { settle, requests } = await open()
  const inspired = screen.getByRole('button', { name: 'I’m inspired' })
  expect(screen.queryByText('1')).toBeNull()
  fireEvent.press(inspired)
  await settle()
  expect(requests).toEqual(['POST /api/v3/media/7/react'])
  expect(screen.getByText('1')).toBeTruthy()
  expect(inspired).toBeSelected()

  fireEvent(screen.getByRole('button', { name: 'Great composition 3' }), 'longPress')
  await settle()
  expect(screen.getByText('Grace Hall')).toBeTruthy()
  const [event] = jest.mocked(trackEvent).mock.lastCall ?? []
  expect(event).toMatchObject({ category: 'reaction_view_all', property: '{"location":"Splash"}' })
  expect(JSON.parse(event?.label ?? '')).toEqual({
    feed_filter: 'all',
    post_id: '5',
    medium_id: 7,
    type: 'technical',
  })

  fireEvent.press(screen.getByRole('tab', { name: 'Nice edit' }))
  expect(screen.getByText('Nobody has praised the edit yet.')).toBeTruthy()
})
