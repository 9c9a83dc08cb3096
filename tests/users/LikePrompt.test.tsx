import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  CHALLENGE_INTEREST,
  mediaResponse,
  openToggle,
  promptSignUp,
  type ToggleMeta,
} from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import LikePrompt from '../../app/users/LikePrompt'
import { startApp } from '../app'
import { medium } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

test.each<{ meta: ToggleMeta; action: string; label: string; challenge?: string }>([
  { meta: { icon: 'heart', mediaId: '7' }, action: 'heart', label: '7' },
  { meta: { icon: 'plus', userId: '2' }, action: 'plus', label: '2' },
  { meta: { challenge_id: '401' }, action: '', label: '', challenge: '401' },
])('a visitor who wanted %j is asked to join, and remembered', async (row) => {
  const app = startApp({ answer: 404 })
  app.dispatch(mediaResponse(medium('7')))
  app.dispatch(openToggle('likeCTA', row.meta))
  render(
    <Provider store={app}>
      <LikePrompt />
    </Provider>,
  )
  await app.settle()
  fireEvent.press(screen.getByRole('button', { name: 'Join for free' }))
  const { action, label, challenge } = row
  expect(trackEvent).toHaveBeenLastCalledWith(
    expect.objectContaining({ name: 'account_prompt_agree', action, label }),
  )
  const interests = app.actions.filter(({ type }) => type === CHALLENGE_INTEREST)
  expect(interests).toEqual(challenge ? [{ type: CHALLENGE_INTEREST, id: challenge }] : [])
  expect(app.actions).toContainEqual(promptSignUp())
})
