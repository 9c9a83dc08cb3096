/*
 * Checks that a reset begun without a configuration still reaches the widget, under the team id
 * that arrives later.
 */
import { configStream } from '../../app/core/config'
import { resetKeychainValue } from '../../app/core/keychain'
import { takeFromWidget } from '../../app/platform/widgetSecrets'

jest.mock('../../app/platform/widgetSecrets', () => ({ takeFromWidget: jest.fn(async () => {}) }))

test('a session that ends before the configuration is there is taken from the widget too', async () => {
  // Not awaited yet, because the configuration that it needs is sent on the next line.
  const isReset = resetKeychainValue({ type: 'user' })
  configStream.next({ base_apple_team_id: 'TEAM' })
  await isReset
  expect(takeFromWidget).toHaveBeenCalledWith(
    expect.stringMatching(/_user$/),
    expect.stringMatching(/^TEAM\./),
  )
})
