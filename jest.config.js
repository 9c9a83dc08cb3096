const [untranspiled, ...others] = require('jest-expo/ios/jest-preset').transformIgnorePatterns
/** Packages that come as ES modules only. */
const foreign = 'marked/|d3-array/|internmap/|entities/|yoga-layout/'
const modules = { '\\.(yml|svg)$': '<rootDir>/scripts/transformer.js' }
const node = {
  testEnvironment: 'node',
  transform: {
    ...modules,
    '\\.(mjs|[jt]sx?)$': [
      'babel-jest',
      { caller: { name: 'metro', bundler: 'metro', platform: 'web', preserveEnvVars: true } },
    ],
  },
  transformIgnorePatterns: [`/node_modules/(?!${foreign})`],
  // the browser's side of each pair of files
  moduleFileExtensions: ['web.tsx', 'web.ts', 'tsx', 'ts', 'jsx', 'js', 'json', 'node'],
  moduleNameMapper: {
    '^react-native$': 'react-native-web/dist/cjs',
    '^react-native-web/dist/(?!cjs)(.*)$': 'react-native-web/dist/cjs/$1',
  },
}
const phone = {
  transform: { ...modules, '\\.mjs$': 'babel-jest' },
  // react-redux and uuid give React Native ES modules, and the icons are drawings.
  transformIgnorePatterns: [
    untranspiled.replace('(?!', `(?!react-redux/|uuid/|@phosphor-icons/|${foreign}|`),
    ...others,
  ],
  resolver: '<rootDir>/tests/ui/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/tests/ui/setup.ts'],
}

module.exports = {
  // A slow machine is no failure: this only ends a test that hangs.
  testTimeout: 180_000,
  // A journey keeps a browser and a service busy beside its worker.
  maxWorkers: '50%',
  projects: [
    // Plain node: state, streams, formats, the local back end.
    {
      ...node,
      displayName: 'logic',
      testMatch: ['<rootDir>/tests/**/*.test.ts'],
      testPathIgnorePatterns: ['<rootDir>/tests/browser/'],
    },
    // Components, as on a phone.
    {
      ...phone,
      displayName: 'ui',
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/tests/**/*.test.tsx'],
    },
    // All screens once more, as on Android, and the tests of what differs there.
    {
      ...phone,
      displayName: 'android',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/tests/shell/{keyboard,screens}.test.tsx'],
    },
    // The built app in chromium; `tests/README.md` tells how to build it.
    { ...node, displayName: 'browser', testMatch: ['<rootDir>/tests/browser/**/*.test.ts'] },
  ],
}
