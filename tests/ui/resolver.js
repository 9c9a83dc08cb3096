/** React Native's resolver, but worklets use their JavaScript-only files, since tests have no native part. */
const native = require('@react-native/jest-preset/jest/resolver.js')
const worklets = require('react-native-worklets/jest/resolver.js')
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    defaultResolver: (r, o) => native(r, { ...o, defaultResolver: options.defaultResolver }),
  })
