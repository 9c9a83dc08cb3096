const unasked = { granted: false, canAskAgain: true }
const refused = { granted: false, canAskAgain: false }
const granted = { granted: true, canAskAgain: true }

let mockAnswer = unasked
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: async () => mockAnswer,
  requestPermissionsAsync: async () => mockAnswer,
}))

test.each([
  { phone: { OS: 'ios', Version: '18.0' }, answer: unasked, word: 'denied', canAsk: true },
  { phone: { OS: 'ios', Version: '18.0' }, answer: refused, word: 'blocked', canAsk: false },
  { phone: { OS: 'ios', Version: '18.0' }, answer: granted, word: 'granted', canAsk: false },
  { phone: { OS: 'android', Version: 33 }, answer: unasked, word: 'denied', canAsk: true },
  { phone: { OS: 'android', Version: 33 }, answer: refused, word: 'blocked', canAsk: true },
  { phone: { OS: 'android', Version: 33 }, answer: granted, word: 'granted', canAsk: false },
  { phone: { OS: 'android', Version: 32 }, answer: refused, word: 'unavailable', canAsk: false },
])('$phone: $answer is "$word"', async ({ phone, answer, word, canAsk }) => {
  jest.resetModules()
  const openSettings = jest.fn()
  jest.doMock('react-native', () => ({ Platform: phone, Linking: { openSettings } }))
  const push = await import('../../app/platform/push')
  mockAnswer = answer
  expect(await push.requestPushPermission()).toBe(word)
  expect(openSettings).toHaveBeenCalledTimes(word === 'blocked' ? 1 : 0)
  expect(await push.canAskForPush()).toBe(canAsk)
})
