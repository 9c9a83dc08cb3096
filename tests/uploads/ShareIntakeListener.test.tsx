import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AUTH_UPDATE, comeBack, ME_LOADED } from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import { type IncomingFile, onIncomingFiles } from '../../app/platform/incomingFiles'
import { isToggleOpen } from '../../app/state/toggles'
import { ShareIntakeListener } from '../../app/uploads/ShareIntakeListener'
import { startApp } from '../app'
import { currentUser } from '../state/samples'

jest.mock('../../app/platform/incomingFiles', () => ({ onIncomingFiles: jest.fn(() => () => {}) }))

const sea = { path: 'file:///sea.jpg', mime: 'image/jpeg', width: 4000, height: 3000 }
const me = { type: ME_LOADED, payload: currentUser({ max: 10, remaining: 10 }) } as const
const { policy } = me.payload.meta
const meta = { policy: { ...policy, media: { ...policy.media, upload: false } } }
const unconfirmed = { ...me, payload: { ...me.payload, meta } }
const ownMedia = { routeName: 'Me', params: { tab: 'media' } }
const session = {
  type: AUTH_UPDATE,
  auth: { token: 'a', id: '1', email: '', providerId: -1, expires: '2100-01-01T00:00:00.000Z' },
} as const

async function open({ token = '', profile = me } = {}) {
  const app = startApp({ token, answer: () => new Promise<never>(() => {}) })
  if (token) app.dispatch(profile)
  render(
    <Provider store={app}>
      <ShareIntakeListener restored={Promise.resolve()} />
    </Provider>,
  )
  const share = (...files: IncomingFile[]) =>
    act(async () => jest.mocked(onIncomingFiles).mock.lastCall?.[0](files))
  const state = () => ({
    pending: app.getState().uploads.pendingUploads.length,
    isAsked: isToggleOpen(app.getState(), 'upload'),
  })
  return { ...app, share, state }
}
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)))

test('contributors come to the upload prompt at once, with each share that has files', async () => {
  const { share, state } = await open({ token: 'a' })
  await share()
  expect(state()).toEqual({ pending: 0, isAsked: false })
  await share(sea)
  expect(state()).toEqual({ pending: 1, isAsked: true })
})

test('a member who may not upload yet is led to what is missing', async () => {
  const { share, state, getState } = await open({ token: 'a', profile: unconfirmed })
  await share(sea)
  expect(state().isAsked).toBe(false)
  expect(getActiveRoute(getState().nav)).toMatchObject(ownMedia)
})

test('so is a visitor who joins for the files, once the sign-in has led back', async () => {
  const { share, getState, dispatch } = await open()
  await share(sea)
  await press('Sign in')
  for (const step of [session, unconfirmed, comeBack()]) act(() => void dispatch(step))
  expect(getActiveRoute(getState().nav)).toMatchObject(ownMedia)
})

test('a visitor signs in first, and finds the files again', async () => {
  const { share, state, dispatch, settle } = await open()
  await share(sea)
  expect(state()).toEqual({ pending: 1, isAsked: false })
  await press('Sign in')
  await settle(2000)
  expect(state()).toEqual({ pending: 1, isAsked: false })

  act(() => void dispatch(session))
  // Whether the user may upload is known only once the profile has loaded.
  expect(state().isAsked).toBe(false)
  act(() => void dispatch(me))
  expect(state()).toEqual({ pending: 1, isAsked: true })
})

test('a visitor who doesn’t want to drops the files', async () => {
  const { share, state } = await open()
  await share(sea)
  await press('Cancel')
  expect(state()).toEqual({ pending: 0, isAsked: false })
})
