import {
  AUTH_OUT,
  back,
  CONNECTION_CHANGE,
  HOME_GET,
  jumpTo,
  ME_GET_MULTI,
  ME_NOTIFICATIONS_GET,
  MEDIA_GET,
  navigate,
  promptSignUp,
  REHYDRATE,
  UPLOAD_EDIT_OPEN,
} from '../../../app/core/actions'
import { getActiveRouteName } from '../../../app/core/navigation/state'
import { getRecordStatus } from '../../../app/state/failed'
import { startApp } from '../../app'
import { medium } from '../../state/samples'

function open(token?: string) {
  const app = startApp({ token })
  app.dispatch(navigate('Home'))
  return {
    ...app,
    getScreen: () => getActiveRouteName(app.getState().nav),
    count: (type: string) => app.actions.filter((action) => action.type === type).length,
  }
}
const restored = { type: REHYDRATE, payload: {} } as const

test.each([
  { token: undefined, shows: 'Signup', loads: 0 },
  { token: 'secret', shows: 'Me', loads: 1 },
])('the profile tab shows $shows with the session $token', async ({ token, shows, loads }) => {
  const app = open(token)
  await app.settle()
  app.dispatch(restored)

  app.dispatch(jumpTo('Profile'))
  expect(app.getScreen()).toBe(shows)
  await app.settle(3000)
  expect(app.getScreen()).toBe(shows)
  expect(app.count(ME_GET_MULTI)).toBe(loads)

  app.dispatch(back())
  expect(app.getScreen()).toBe('Home')
})

test('a session that is read late leads to what its owner has asked for', async () => {
  const app = open()
  app.dispatch(restored)
  app.dispatch(navigate('Notifications'))
  await app.settle(3000)
  expect(app.getScreen()).toBe('Signup')

  const auth = { token: 'a', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
  app.dispatch({ type: REHYDRATE, payload: { auth } })
  expect(app.getScreen()).toBe('Notifications')
})

test('a step back from the sign-in passes over the composer, which has nothing for a visitor', () => {
  const app = open('a')
  app.dispatch(navigate('PostEdit', { id: '3' }))
  app.dispatch({ type: AUTH_OUT, noReq: true })
  app.dispatch(promptSignUp())
  app.dispatch(back())
  expect(app.getScreen()).toBe('Home')
})

test('of quick navigations the last one counts, and is sent away when it is barred', async () => {
  const app = open()
  app.dispatch(navigate('Upload'))
  app.dispatch(navigate('Notifications'))
  await app.settle()
  expect(app.getScreen()).toBe('Signup')
  expect(app.count(UPLOAD_EDIT_OPEN)).toBe(0)
})

test.each(['7', 7])(
  'what a screen needs is asked for once the saved state is back: %j',
  async (id) => {
    const app = open()
    await app.settle()
    app.dispatch(navigate('Media', { id }))
    await app.settle(3000)
    expect(app.count(MEDIA_GET)).toBe(0)

    app.dispatch(restored)
    await app.settle()
    expect(app.count(MEDIA_GET)).toBe(1)
  },
)

test('a screen whose photo was only for the member says so when the session ends', async () => {
  const answers = [{ data: medium('7', { pending: true }) }]
  const app = startApp({ answer: () => answers.shift() ?? 404, token: 'a' })
  app.dispatch(restored)
  app.dispatch(navigate('Media', { id: '7' }))
  await app.settle(3000)
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle(3000)
  expect(getRecordStatus(app.getState(), 'media', '7')).toBe('failed')
})

test.each([
  { minutes: 59, screen: 'Media', loads: 0, news: 0 },
  { minutes: 60, screen: 'Media', loads: 1, news: 1 },
  { minutes: 60, screen: 'Home', loads: 0, news: 1 },
] as const)('after $minutes minutes away, $screen is loaded $loads times', async (row) => {
  const { minutes, screen, loads, news } = row
  const app = open('a')
  app.dispatch(restored)
  app.dispatch(navigate(screen, { id: '7' }))
  await app.settle()
  app.actions.length = 0

  jest.setSystemTime(Date.now() + minutes * 60_000)
  for (const _ of [1, 2]) {
    // Reported at each return.
    app.dispatch({ type: CONNECTION_CHANGE, payload: true })
    await app.settle()
  }
  expect([app.count(MEDIA_GET), app.count(HOME_GET)]).toEqual([loads, 0])
  expect(app.count(ME_NOTIFICATIONS_GET)).toBe(news)
})
