// `node scripts/startRelease.mjs <bundle>` starts Android's release in Node, and fails if the theme misses the system's
// bar at the foot. A release leaves out the code of other systems, and that can change the order in which modules run:
// neither Jest nor a development build shows it. The bundle must be exported with `--no-bytecode`.
import { readFileSync } from 'node:fs'
import { createContext, runInContext } from 'node:vm'

const insets = { top: 24, right: 0, bottom: 48, left: 0 }

function nothing() {}
/** Stands in for any native code: each of its members, and the result of each call, is itself again. */
const anything = new Proxy(nothing, {
  get: (_, name) => (name === Symbol.toPrimitive ? () => '{}' : anything),
  apply: () => anything,
})

const modules = {
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: null,
  ExceptionsManager: {
    reportException: ({ message, isFatal }) => isFatal && reportCrash(message),
  },
}

let safeAreaProvider
const renderer = {
  createNode(_tag, name, _root, _props, fiber) {
    if (name === 'RNCSafeAreaProvider') safeAreaProvider = fiber
  },
}

const phone = createContext({
  TextEncoder,
  // Timeouts end at once, so the app no longer waits for its configuration when the phone reports its insets.
  setTimeout: setImmediate,
  clearTimeout: clearImmediate,
  setInterval() {},
  expo: anything,
  __workletsModuleProxy: anything,
  __reanimatedModuleProxy: anything,
  nativeModuleProxy: {},
  nativeFabricUIManager: new Proxy(renderer, { get: (_, name) => renderer[name] ?? anything }),
  __turboModuleProxy: (name) => (name in modules ? modules[name] : anything),
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
})

function fail(message) {
  console.error(message)
  process.exit(1)
}

const reportCrash = (error) =>
  fail(
    `The release crashes as it starts. If it lacks native code, this script needs a stand-in for that.\n${error}`,
  )

/** Lets promises and timeouts run, and all that they start. */
async function settle() {
  for (let round = 0; round < 50; round++) await new Promise(setImmediate)
}

const code = readFileSync(process.argv[2], 'utf8')
// Modules have numbers in a release. That of `platform/device` is known by its warning.
const [, id] = /platform\/device ran before Insets.*},(\d+),\[/.exec(code) ?? []
if (!id)
  fail(
    'This script knows app/platform/device.ts by its warning, and the bundle has none that begins like it: give both the same words.',
  )

process.on('uncaughtException', reportCrash)
runInContext('global = globalThis', phone)
runInContext(code, phone)
phone.RN$AppRegistry.runApplication('main', { rootTag: 1 })
await settle()
if (!safeAreaProvider) fail('The release draws no SafeAreaProvider: nothing tells it the insets.')
safeAreaProvider.pendingProps.onInsetsChange({ nativeEvent: { insets } })
await settle()

const { bottomInset } = phone.__r(Number(id)).device
if (bottomInset !== insets.bottom)
  fail(
    `The theme has a bottom inset of ${bottomInset} instead of ${insets.bottom}, since platform/device ran before Insets had drawn. Find the module that imports it and runs that early.`,
  )
process.exit()
