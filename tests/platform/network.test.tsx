/*
 * Runs the network module over the real package, whose native part is a fake with a state that the
 * test can change. The module is imported only after the fakes are in place, so whatever it does
 * on loading meets them.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native'

// The real package, over a fake device.
jest.unmock('@react-native-community/netinfo')

test('the connection is asked of the device, anew each time, and of no foreign server', async () => {
  let state = { type: 'wifi', isConnected: true }
  Object.assign(NativeModules['RNCNetInfo'], {
    getCurrentState: async () => state,
    configure() {},
    addListener() {},
    removeListeners() {},
  })
  global.fetch = jest.fn(async () => new Response())
  const { getNetworkState, onNetworkChange } = await import('../../app/platform/network')
  expect(await getNetworkState()).toMatchObject(state)

  // A pause in the background: the change comes without an event.
  state = { type: 'none', isConnected: false }
  expect(await getNetworkState()).toMatchObject(state)

  const types: string[] = []
  const stop = onNetworkChange(({ type }) => types.push(type))
  const change = (type: string) =>
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', { type, isConnected: true })
  change('cellular')
  stop()
  change('wifi')
  // `none` is told on subscribing, without an event, and `wifi` is missing because it came after
  // `stop`.
  expect(types).toEqual(['none', 'cellular'])
  expect(fetch).not.toHaveBeenCalled()
})
