import { startService } from '../backend/service'

jest.mock('../../app/platform/secureStorage', () => ({
  secureStorage: { get: async () => undefined, set: async () => {} },
}))

const usual = startService()
const other = startService()

test('one setting of the build leads the app to another service', async () => {
  const { base_api_url } = (await other.ask('GET /remote-config')).json
  process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL = `${base_api_url}/remote-config`
  const { initRemoteConfig } = await import('../../app/core/remoteConfig')
  const { createRequest } = await import('../../app/core/requests/request')
  const { reducer } = await import('../../app/state')

  await initRemoteConfig()
  const state = reducer(undefined, { type: '@@store/flush' })
  const { status } = await createRequest({ getState: () => state })('/api/v2/feed')
  expect(status).toBe(200)

  const calls = async ({ ask }: typeof usual) =>
    (await ask('GET /stand-in/requests')).json.map(({ path }: { path: string }) => path)
  expect(await calls(other)).toContain('/api/v2/feed')
  expect(await calls(usual)).not.toContain('/api/v2/feed')
})
