/*
 * Runs the app's reducer with `rehydrateStream` and checks which loads follow restored state. A
 * second stream, `record`, keeps the actions in the order they pass, and running the fake timers
 * out shows that nothing more is to come. `configStream` outlives a single test, so each one sets
 * it before the store is made.
 */
import {
  type Action,
  getMe,
  getMeWithEverything,
  navigate,
  REHYDRATE,
  SETTINGS_READY,
} from '../../app/core/actions'
import { configStream } from '../../app/core/config'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { createStore } from '../../app/core/store'
import type { Stream } from '../../app/core/stream'
import { reducer } from '../../app/state'
import { rehydrateStream } from '../../app/streams/session/rehydrate'
import { after } from '../state/samples'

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

  // Both conditions are met from here on. The two actions seen before are skipped; without a
  // usable session just the ready signal is left.
  configStream.next({})
  await jest.runAllTimersAsync()
  expect(types().slice(2)).toEqual([...first, '@@settings/ready'])
})

test('a session that comes late leads its owner away from the sign-in, and loads what they see', async () => {
  configStream.next({})
  const actions: Action[] = []
  const record: Stream = (actionStream) => actionStream.subscribe((action) => actions.push(action))
  const store = createStore(reducer, { record, rehydrateStream })
  store.dispatch({ type: REHYDRATE, payload: {} })
  store.dispatch(navigate('Login'))
  await jest.runAllTimersAsync()
  // The array is emptied in place because `record` goes on pushing into this same one.
  actions.length = 0

  store.dispatch({ type: REHYDRATE, payload: { auth } })
  // No timer has run since the dispatch, so the route must change within it.
  expect(getActiveRouteName(store.getState().nav)).toBe('Me')
  await jest.runAllTimersAsync()
  expect(actions).toEqual(expect.arrayContaining([getMe(), getMeWithEverything()]))

  actions.length = 0
  // Restored state that brings no session must not repeat the loads, though somebody is signed in
  // by now.
  store.dispatch({ type: REHYDRATE, payload: { media: after([]).media } })
  await jest.runAllTimersAsync()
  expect(actions.map(({ type }) => type)).toEqual([REHYDRATE, SETTINGS_READY])
})
