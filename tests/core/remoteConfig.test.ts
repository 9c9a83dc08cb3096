const mockTexts = new Map<string, string>()
jest.mock('../../app/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => mockTexts.get(key),
    set: async (key: string, value: string) => mockTexts.set(key, value),
  },
}))
jest.mock('../../app/platform/network')
jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })

type Report = (state: { type: string; isConnected: boolean }) => void

const fresh = { base_api_key: 'k1', base_new: 1, other: 'x' }

/** Starts the app's configuration in a new process; what is stored stays. */
async function start({ connected = true, answer }: { connected?: boolean; answer: () => unknown }) {
  jest.resetModules()
  const network = jest.requireMock('../../app/platform/network')
  let report: Report = () => {}
  network.getNetworkState.mockResolvedValue({ type: 'wifi', isConnected: connected })
  network.onNetworkChange.mockImplementation((listener: Report) => {
    report = listener
    return () => {}
  })
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const body = await answer()
    return new Response(typeof body === 'string' ? body : JSON.stringify(body))
  })
  fetch.mockClear()
  const { configStream } = await import('../../app/core/config')
  const { initRemoteConfig } = await import('../../app/core/remoteConfig')
  initRemoteConfig()
  await settle()
  return {
    key: () => configStream.value?.['base_api_key'],
    record: () => configStream.value,
    requests: () => fetch.mock.calls.length,
    reconnect: async () => {
      report({ type: 'none', isConnected: false })
      report({ type: 'wifi', isConnected: true })
      await settle()
    },
  }
}

const settle = async () => {
  for (let turn = 0; turn < 10; turn++) await new Promise(setImmediate)
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}))

test('the configuration comes from the service, then from the copy, then from the build', async () => {
  const broken = () => '<html>'
  const silent = () => new Promise(() => {})
  const first = await start({ answer: silent })
  expect(first.record()).toBeUndefined()
  jest.advanceTimersByTime(10_000)
  expect(first.key()).toBe('')

  const failed = await start({ answer: broken })
  expect(failed.key()).toBe('')

  let answer: () => unknown = broken
  const mended = await start({ answer: () => answer() })
  answer = () => fresh
  await mended.reconnect()
  expect(mended.record()).toMatchObject({ base_api_key: 'k1', base_new: '1' })
  expect(mended.record()).not.toHaveProperty('other')

  const again = await start({ answer: broken })
  expect([again.key(), again.requests()]).toEqual(['k1', 0])

  jest.setSystemTime(Date.now() + 3_600_000)
  const old = await start({ answer: broken })
  expect([old.key(), old.requests()]).toEqual(['k1', 1])

  const offline = await start({ connected: false, answer: () => ({ base_api_key: 'k2' }) })
  expect([offline.key(), offline.requests()]).toEqual(['k1', 0])
  await offline.reconnect()
  expect(offline.key()).toBe('k2')
})

test('the copy from another service is not used', async () => {
  const copy = { record: fresh, url: 'https://other.test/remote-config', time: Date.now() }
  mockTexts.set('@ombrix:config', JSON.stringify(copy))
  const { key } = await start({ answer: () => '<html>' })
  expect(key()).toBe('')
})

test('the address of the service may end with a slash', async () => {
  jest.setSystemTime(Date.now() + 3_600_000)
  const { record } = await start({ answer: () => ({ base_api_url: 'https://o.test/' }) })
  expect(record()).toMatchObject({ base_api_url: 'https://o.test' })
})

test('values that no request can be made with leave the defaults in place', async () => {
  jest.setSystemTime(Date.now() + 3_600_000)
  const answer = {
    base_api_url: null,
    base_api_key: 'schlüssel',
    base_feature_upload_mode: 'photo',
  }
  const { record } = await start({ answer: () => answer })
  expect(record()).toMatchObject({
    base_api_url: 'http://localhost:8081',
    base_api_key: '',
    base_feature_upload_mode: 'photo',
  })
})
