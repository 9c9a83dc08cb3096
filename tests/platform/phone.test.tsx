/*
 * Tries the small platform modules one after another: storage, keychain, reports, cookies,
 * haptics, reviews and orientation. The tests look either at what a module returns or at what it
 * passes to the package below it. Some fakes are shared by the whole suite, and the tests set
 * their answers just before the call.
 */
import { NotificationFeedbackType, notificationAsync } from 'expo-haptics'
import { getOrientationAsync, Orientation } from 'expo-screen-orientation'
import * as Review from 'expo-store-review'
import { Dimensions, Networking } from 'react-native'
import * as Keychain from 'react-native-keychain'
import { clearCookies } from '../../app/platform/cookies'
import { playHaptic } from '../../app/platform/haptics'
import { getOrientation } from '../../app/platform/orientation'
import { secureStorage } from '../../app/platform/secureStorage'
import { storage } from '../../app/platform/storage'
import { requestReview } from '../../app/platform/storeReview'
import { openTracker } from '../../app/platform/tracker'
import { shareWithWidget } from '../../app/platform/widgetSecrets'

// Only the packages that need a real phone are replaced.

const mockSecrets = new Map<string, string>()
// Jest lifts these calls above the declarations and lets a factory refer to outer variables only
// if their names begin with `mock`. The map is touched only when a function is called, by which
// time it exists.
jest.mock('expo-secure-store', () => ({
  setItemAsync: async (name: string, value: string) => mockSecrets.set(name, value),
  // Gives null for an unknown name, whereas `secureStorage.get` is expected to give undefined.
  getItemAsync: async (name: string) => mockSecrets.get(name) ?? null,
  deleteItemAsync: async (name: string) => mockSecrets.delete(name),
}))
jest.mock('react-native-keychain', () => ({ setInternetCredentials: jest.fn(async () => {}) }))
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('react-native-get-random-values', () => {})
// The real enums stay, so the tests compare with the values that the package itself defines.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(),
}))
jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  getOrientationAsync: jest.fn(),
}))
jest.mock('expo-store-review', () => ({ isAvailableAsync: jest.fn(), requestReview: jest.fn() }))

test('a text is kept until it is removed, and then is undefined', async () => {
  await storage.set('draft', 'Sea')
  expect(await storage.get('draft')).toBe('Sea')
  await storage.remove('draft')
  expect(await storage.get('draft')).toBeUndefined()
})

test('secrets go to the keychain, under names that it takes', async () => {
  await secureStorage.set('@ombrix:persist:auth', 'secret')
  // `@` and `:` each become an underscore, because the package takes only letters, digits, dots,
  // hyphens and underscores in a name.
  expect([...mockSecrets]).toEqual([['_ombrix_persist_auth', 'secret']])
  expect(await secureStorage.get('@ombrix:persist:auth')).toBe('secret')
  await secureStorage.remove('@ombrix:persist:auth')
  expect(await secureStorage.get('@ombrix:persist:auth')).toBeUndefined()
})

test('the widget finds its secrets in the part of the keychain that it may read', async () => {
  await shareWithWidget('host_user', 'token', 'TEAM.widget')
  const { setInternetCredentials } = jest.mocked(Keychain)
  // The user name stays empty and the secret goes in the place of the password.
  expect(setInternetCredentials).toHaveBeenCalledWith('host_user', '', 'token', {
    accessGroup: 'TEAM.widget',
  })
})

test('reports reach the collector in the form that it reads', async () => {
  const bodies: string[] = []
  const arrived = new Promise<string>((resolve) => {
    global.fetch = async (input) => {
      const request = new Request(input)
      // The body is stored before the promise resolves, so `bodies[0]` is filled once `arrived`
      // has been awaited.
      bodies.push(await request.text())
      resolve(request.url)
      return new Response()
    }
  })
  const tracker = await openTracker({
    namespace: 'appTracker',
    endpoint: 'http://service.test/collector',
    appVersion: '1.2.3',
  })
  // The user is set before the event, which is why the event carries `uid`.
  tracker.setUser('7')
  tracker.event({ category: 'share', action: 'tap' })

  expect(await arrived).toBe('http://service.test/collector/com.snowplowanalytics.snowplow/tp2')
  const [event] = JSON.parse(bodies[0] ?? '').data
  expect(event).toMatchObject({ e: 'se', se_ca: 'share', se_ac: 'tap', uid: '7' })
})

test('cookies that cannot be cleared stop no sign-in', async () => {
  const clear = jest.spyOn(Networking, 'clearCookies')
  clear.mockImplementationOnce((done) => done(true))
  expect(await clearCookies()).toBe(true)
  // A throw, unlike a callback, would reach the caller of `clearCookies` if it weren't caught; it
  // has to end as false.
  clear.mockImplementationOnce(() => {
    throw new Error('There is no web view')
  })
  expect(await clearCookies()).toBe(false)
})

test('a device that cannot vibrate is no error', () => {
  const refusal = Promise.reject(new Error('There is no motor'))
  // `playHaptic` isn't awaited here, so the spy records the promise that its `catch` returns.
  const caught = jest.spyOn(refusal, 'catch')
  jest.mocked(notificationAsync).mockReturnValue(refusal)
  playHaptic('notificationError')
  expect(notificationAsync).toHaveBeenCalledWith(NotificationFeedbackType.Error)
  // The test waits for that promise, which resolves only if the handler swallows the error. Had no
  // `catch` been attached, there would be no promise and the check would fail.
  return expect(caught.mock.results[0]?.value).resolves.toBeUndefined()
})

test.each([true, false])('a review is asked for only where a store is: %s', async (hasStore) => {
  const store = jest.mocked(Review)
  // Forgets the call of the row before, so that the count of 0 or 1 belongs to this row.
  store.requestReview.mockClear()
  store.isAvailableAsync.mockResolvedValue(hasStore)
  await requestReview()
  expect(store.requestReview).toHaveBeenCalledTimes(hasStore ? 1 : 0)
})

test.each([
  { answer: Orientation.LANDSCAPE_RIGHT, width: 390, orientation: 'LANDSCAPE-RIGHT' },
  // So says an iPhone while the app starts.
  { answer: Orientation.UNKNOWN, width: 844, orientation: 'LANDSCAPE-LEFT' },
  { answer: Orientation.UNKNOWN, width: 390, orientation: 'PORTRAIT' },
])('a phone $width points wide that answers $answer is in $orientation', async (phone) => {
  const { answer, width, orientation } = phone
  jest.mocked(getOrientationAsync).mockResolvedValue(answer)
  // The two sides add up to 1234: a width of 844 leaves a height of 390, which is landscape, and
  // 390 leaves 844, which is portrait. The first row has the upright shape too, yet its clear
  // answer wins; the shape counts only when the answer is unknown.
  const size = { width, height: 1234 - width, scale: 3, fontScale: 1 }
  jest.spyOn(Dimensions, 'get').mockReturnValue(size)
  expect(await getOrientation()).toBe(orientation)
})
