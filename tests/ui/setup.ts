require('react-native-reanimated').setUpTests()

// Fonts are there at once: no test waits for the icons that are glyphs.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }))

// The device has a connection, which never changes.
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
)

// Nothing of the system lies over the window.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

// There is no player in tests.
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({ play() {}, pause() {}, addListener: () => ({ remove() {} }) }),
}))

// React Redux recognises React Native by this. Otherwise, nested connected components would miss changes of the state.
Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' } })
