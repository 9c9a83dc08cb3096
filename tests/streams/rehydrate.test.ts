import { type Action, REHYDRATE } from '../../app/core/actions'
import { configStream } from '../../app/core/config'
import { createStore } from '../../app/core/store'
import type { Stream } from '../../app/core/stream'
import { reducer } from '../../app/state'
import { rehydrateStream } from '../../app/streams/session/rehydrate'

jest.useFakeTimers()

const auth = { token: 't', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const loads = ['@@me/get', '@@me/notifications/get', '@@media/following/get']

test.each([
  ['someone who is signed in', { auth }, loads],
  ['someone whose session has expired', { auth: {} }, []],
  ['a visitor', {}, []],
])('the first loads of %s wait for saved state and configuration', async (_, payload, first) => {
  configStream.next(undefined)
  const actions: Action[] = []
  const record: Stream = (actionStream) => actionStream.subscribe((action) => actions.push(action))
  const store = createStore(reducer, { record, rehydrateStream })
  const types = () => actions.map(({ type }) => type)

  // @ts-expect-error An expired session has lost its fields.
  store.dispatch({ type: REHYDRATE, payload })
  await jest.runAllTimersAsync()
  expect(types()).toEqual([REHYDRATE, 'network/CONNECTION_CHANGE'])

  configStream.next({})
  await jest.runAllTimersAsync()
  expect(types().slice(2)).toEqual([...first, '@@settings/ready'])
})
