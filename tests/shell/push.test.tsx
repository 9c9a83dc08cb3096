import { act, render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  AUTH_OUT,
  AUTH_UPDATE,
  getMe,
  ME_LOADED,
  SETTINGS_CHANGE,
  settingsReady,
  toAction,
} from '../../app/core/actions'
import * as platform from '../../app/platform/push'
import { isRequestDue } from '../../app/shell/listeners/pushSchedule'
import { usePushRequest } from '../../app/shell/listeners/usePushRequest'
import {
  connectPushNotifRequest,
  type PushNotifRequest,
} from '../../app/state/connectPushNotifRequest'
import { startApp } from '../app'

jest.mock('../../app/platform/push', () => ({
  __esModule: true,
  registersPushToken: false,
  canAskForPush: jest.fn(async () => true),
  getPushPermission: jest.fn(async () => 'denied'),
  requestPushPermission: jest.fn(async () => 'granted'),
  getPushToken: jest.fn(async () => 'token'),
}))

beforeEach(() => jest.clearAllMocks())

const DAY = 24 * 60 * 60 * 1000

test.each([
  { count: 0, days: undefined, due: true },
  { count: 1, days: 13, due: false },
  { count: 1, days: 14, due: true },
  { count: 2, days: 20, due: false },
  { count: 2, days: 21, due: true },
  { count: 3, days: 1000, due: false },
])('put off $count times, last $days days ago: due is $due', ({ count, days, due }) => {
  const date = days && new Date(Date.now() - days * DAY).toUTCString()
  expect(isRequestDue(count, date || null)).toBe(due)
})

/** Someone signed in opens the app. */
async function open() {
  const app = startApp({ token: 't', answer: { data: { id: '1', type: 'users', attributes: {} } } })
  let request: ReturnType<typeof usePushRequest> | undefined
  const Listener = connectPushNotifRequest((props: PushNotifRequest) => {
    request = usePushRequest(props)
    return null
  })
  render(
    <Provider store={app}>
      <Listener />
    </Provider>,
  )
  await act(async () => {
    app.dispatch(getMe())
    await app.settle()
    app.dispatch(settingsReady())
  })
  return { app, now: () => request, settings: () => app.getState().settings }
}

test('putting the question off counts once, and answering it ends the matter', async () => {
  const { app, now, settings } = await open()
  expect(now()?.isOpen).toBe(true)

  const { putOff } = now() ?? {}
  act(() => putOff?.())
  act(() => putOff?.())
  expect(settings().pushNotifRequestShown).toBe(1)
  expect(now()?.isOpen).toBe(false)

  await act(async () => {
    app.dispatch({ type: SETTINGS_CHANGE, field: 'pushNotifRequestDate', value: null })
  })
  expect(now()?.isOpen).toBe(true)
  const question = now()
  await act(async () => {
    question?.accept()
    question?.putOff()
  })
  expect(settings()).toMatchObject({ pushNotifRequestShown: 3, pushNotifStatus: 'granted' })
  expect(now()?.isOpen).toBe(false)
  // Only this registers an iPhone with Apple.
  expect(platform.getPushToken).toHaveBeenCalledTimes(1)
})

test('Android hands over its token, and a refusal there ends the matter, too', async () => {
  jest.replaceProperty(platform, 'registersPushToken', true)
  jest.mocked(platform.requestPushPermission).mockResolvedValueOnce('blocked')
  const { now, settings } = await open()

  await act(async () => now()?.accept())
  expect(settings()).toMatchObject({ pushNotifRequestShown: 3, pushNotifStatus: 'blocked' })
  expect(platform.getPushToken).not.toHaveBeenCalled()

  await act(async () => now()?.accept())
  expect(settings()).toMatchObject({ pushNotifRequestShown: 3, pushNotifStatus: 'granted' })
})

test('a phone that gets no token has not agreed yet, and the log says why', async () => {
  jest.replaceProperty(platform, 'registersPushToken', true)
  jest.mocked(platform.getPushToken).mockRejectedValueOnce(new Error('Firebase is missing'))
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const { now, settings } = await open()
  await act(async () => now()?.accept())
  expect(settings().pushNotifStatus).toBeUndefined()
  expect(warn).toHaveBeenCalledWith(expect.any(String), new Error('Firebase is missing'))
})

test.each(['Android', 'iOS'])('%s hands over its token for each new user', async (system) => {
  jest.replaceProperty(platform, 'registersPushToken', system === 'Android')
  jest.mocked(platform.getPushPermission).mockResolvedValue('granted')
  const tokens = jest.mocked(platform.getPushToken)
  const { app } = await open()
  expect(tokens).toHaveBeenCalledTimes(1)

  await act(async () => {
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle()
  })
  expect(tokens).toHaveBeenCalledTimes(1)
  const auth = { token: 'u', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
  await act(async () => {
    app.dispatch({ type: AUTH_UPDATE, auth })
    app.dispatch(toAction(ME_LOADED, { payload: { id: '2', type: 'users', attributes: {} } }))
  })
  expect(tokens).toHaveBeenCalledTimes(2)
})
