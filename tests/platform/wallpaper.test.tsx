const mockStart = jest.fn()
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: mockStart }))

// Without the flag, the system's preview may not read the photo.
const preview = { data: 'content://media/7', type: 'image/jpeg', flags: 1 }

test.each([
  { OS: 'android', resultCode: -1, shown: [preview], isSet: true },
  { OS: 'android', resultCode: 0, shown: [preview], isSet: false },
  { OS: 'ios', resultCode: -1, shown: [], isSet: false },
])('a wallpaper on $OS, result $resultCode: $isSet', async ({ OS, resultCode, shown, isSet }) => {
  jest.resetModules()
  jest.doMock('react-native', () => ({ Platform: { OS } }))
  mockStart.mockReset().mockResolvedValue({ resultCode })
  const { setWallpaper } = await import('../../app/platform/wallpaper')
  expect(await setWallpaper('content://media/7')).toBe(isSet)
  expect(mockStart.mock.calls.map(([, params]) => params)).toEqual(shown)
})
