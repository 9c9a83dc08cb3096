import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { MY_MEDIA_LOADED, openToggle } from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import { share } from '../../app/platform/share'
import CelebrateUpload from '../../app/uploads/CelebrateUpload'
import { startApp } from '../app'
import { medium, page } from '../state/samples'

jest.mock('../../app/platform/share', () => ({ share: jest.fn() }))
jest.mock('../../app/core/analytics/track', () => ({ trackEvent: jest.fn() }))

test('the earliest of the first uploads is celebrated, once it is there, and can be shared', async () => {
  const app = startApp({ token: 'a', answer: () => new Promise<never>(() => {}) })
  app.dispatch(openToggle('hasuploaded'))
  render(
    <Provider store={app}>
      <CelebrateUpload />
    </Provider>,
  )
  expect(screen.queryByText('Congratulations!')).toBeNull()
  const load = (pending: boolean) => {
    const payload = page([medium('3'), medium('2'), medium('1', { pending })])
    act(() => void app.dispatch({ type: MY_MEDIA_LOADED, payload, meta: {} }))
  }
  load(true)
  expect(screen.getByText(/Once it’s reviewed/)).toBeTruthy()
  load(false)
  expect(screen.getByText(/is live/)).toBeTruthy()

  const press = () => act(async () => void fireEvent.press(screen.getByText('Share')))
  jest
    .mocked(share)
    .mockRejectedValueOnce(new Error('Nobody was chosen'))
    .mockResolvedValue('shared')
  await press()
  expect(trackEvent).not.toHaveBeenCalled()
  await press()
  expect(share).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: expect.stringMatching(/photo\/.*1$/) }),
  )
  expect(trackEvent).toHaveBeenCalledWith(expect.objectContaining({ label: '1' }))
  expect(screen.getByText('Congratulations!')).toBeTruthy()
})
