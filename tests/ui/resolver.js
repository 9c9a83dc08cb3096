/** React Native's resolver, save that worklets take their JavaScript-only files (there is no native part in tests). */
const native = require('@react-native/jest-preset/jest/resolver.js')
const worklets = require('react-native-worklets/jest/resolver.js')
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    defaultResolver: (r, o) => native(r, { ...o, defaultResolver: options.defaultResolver }),
  })
