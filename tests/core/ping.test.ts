import { CONNECTION_CHANGE } from '../../app/core/actions'
import { type ConfigRecord, remoteConfigDefaults } from '../../app/core/config'
import { pingWhileOffline } from '../../app/core/requests/ping'
import { startApp } from '../app'

test.each<{ told: ConfigRecord; asked: string }>([
  { told: { base_ping_server_url: '/ping' }, asked: '/ping' },
  { told: { base_api_url: '/service' }, asked: '/service/api/v2/feed' },
])('while offline $asked is asked for a sign of life, until it gives one', async (row) => {
  const silence = new Promise<never>(() => {})
  const answers = ['no connection' as const, silence, 500, 200]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  const stop = pingWhileOffline(app, { ...remoteConfigDefaults, ...row.told })
  await app.settle(60_000)
  expect(app.requests).toEqual([])

  app.dispatch({ type: CONNECTION_CHANGE, payload: false })
  await app.settle(200_000)
  expect(app.requests).toEqual(Array(4).fill(`HEAD ${row.asked}`))
  expect(app.sent[1]?.signal?.aborted).toBe(true)
  expect(app.getState().network.isConnected).toBe(true)
  stop()
})
