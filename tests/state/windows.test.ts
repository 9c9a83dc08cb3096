import 'fake-indexeddb/auto'
import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  FLUSH,
  MEDIA_BLOCK,
  MEDIA_LOADED_MULTI,
  MY_MEDIA_LOADED,
  SETTINGS_CHANGE,
  USER_BLOCK,
  USER_REPORT_DONE,
  USER_UNBLOCK,
} from '../../app/core/actions'
import { createStore } from '../../app/core/store'
import { toLocaleSetting } from '../../app/core/texts/localeSetting'
import { storage } from '../../app/platform/storage'
import { type AppState, reducer } from '../../app/state'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { persist, removeSaved } from '../../app/state/persistence'
import { savedKeys } from '../../app/state/saved'
import { medium, page } from './samples'

const mockWindows = new Set<(slice?: string) => void>()
jest.mock('../../app/platform/windows', () => ({
  onOtherWindow: (listener: () => void) => mockWindows.add(listener),
  tellOtherWindows: (slice?: string) => {
    // The one that tells hears it too, which changes nothing for it.
    for (const tell of mockWindows) tell(slice)
  },
}))
// Encrypting takes a time of its own.
const mockSecrets = new Map<string, string>()
jest.mock('../../app/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => mockSecrets.get(key),
    set: async (key: string, value: string) => void mockSecrets.set(key, value),
    remove: async (key: string) => void mockSecrets.delete(key),
  },
}))
const mockListeners = new Set<(state: string) => void>()
jest.mock('../../app/platform/appState', () => ({
  getAppState: () => 'background',
  onAppStateChange: (listener: () => void) => {
    mockListeners.add(listener)
    return () => mockListeners.delete(listener)
  },
}))
const turn = (state: 'active' | 'background') => {
  for (const listener of mockListeners) listener(state)
}
jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] })

/** Opens a window; what is stored stays from one to the next. */
async function open() {
  const store = createStore(reducer, {})
  await persist(store)
  return store
}

/** Lets everything be written, and heard of in the other window. */
async function settle() {
  turn('background')
  for (let round = 0; round < 200; round++) await new Promise(setImmediate)
}

afterEach(async () => {
  mockWindows.clear()
  mockListeners.clear()
  await removeSaved(savedKeys)
})

const auth = { token: 'a', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const load = (id: string, liked = false): Action => ({
  type: MEDIA_LOADED_MULTI,
  payload: page([medium(id, { liked })]),
})
const german = { ...toLocaleSetting('de-de'), manuallySelected: true }

type Row = {
  first?: Action[]
  one: Action[]
  other: Action[]
  read: (state: AppState) => unknown
  result: unknown
}

test.each<[string, Row]>([
  [
    'each blocks somebody',
    {
      one: [{ type: USER_BLOCK, id: '7' }],
      other: [{ type: USER_BLOCK, id: '8' }],
      read: (state) => state.blockedUsers,
      result: { 7: true, 8: true },
    },
  ],
  [
    'one unblocks somebody, the other blocks somebody else',
    {
      first: [{ type: USER_BLOCK, id: '7' }],
      one: [{ type: USER_UNBLOCK, id: '7' }],
      other: [{ type: USER_BLOCK, id: '8' }],
      read: (state) => state.blockedUsers,
      result: { 7: false, 8: true },
    },
  ],
  [
    'one takes another language, the other a community',
    {
      one: [{ type: SETTINGS_CHANGE, field: 'locale', value: german }],
      other: [{ type: SETTINGS_CHANGE, field: 'myCommunityId', value: '3' }],
      read: ({ settings }) => [settings.locale?.fullCode, settings.myCommunityId],
      result: ['de-de', '3'],
    },
  ],
  [
    'the own uploads are loaded in one, other photos in the other',
    {
      first: [{ type: AUTH_UPDATE, auth }],
      one: [{ type: MY_MEDIA_LOADED, meta: {}, payload: page([medium('11'), medium('12')]) }],
      other: [load('13')],
      read: (state) => [getItems(state, 'myMedia'), getMediaById(state, '13')?.status],
      result: [['11', '12'], 'approved'],
    },
  ],
  [
    'one signs out of what both have',
    {
      first: [{ type: AUTH_UPDATE, auth }],
      one: [load('11', true), { type: USER_REPORT_DONE, id: '7' }, { type: AUTH_OUT }],
      other: [
        load('12', true),
        { type: USER_REPORT_DONE, id: '8' },
        { type: MEDIA_BLOCK, id: '5' },
      ],
      read: (state) => [
        state.auth,
        state.reportedUsers,
        ['11', '12'].some((id) => getMediaById(state, id)?.liked),
        state.blockedMedia,
      ],
      result: [null, {}, false, { 5: true }],
    },
  ],
  [
    'one begins anew',
    {
      one: [{ type: USER_BLOCK, id: '7' }, { type: FLUSH }],
      other: [{ type: USER_BLOCK, id: '8' }],
      read: (state) => state.blockedUsers,
      result: {},
    },
  ],
])('what two windows leave is there at the next start: %s', async (_, row) => {
  const before = await open()
  row.first?.forEach(before.dispatch)
  await settle()

  const [one, other] = [await open(), await open()]
  row.other.forEach(other.dispatch)
  await settle()
  // The other window has closed by then, so the first one must put the saved copy right alone.
  mockWindows.clear()
  row.one.forEach(one.dispatch)
  await settle()
  expect(row.read((await open()).getState())).toEqual(row.result)
  expect(mockSecrets.size).toBe(one.getState().auth ? 1 : 0)
})

test('a window that hears late of a sign-out leaves the next person what is theirs', async () => {
  const [one, late] = [await open(), await open()]
  one.dispatch({ type: AUTH_UPDATE, auth })
  late.dispatch({ type: AUTH_UPDATE, auth })
  await settle()
  const listeners = [...mockWindows]
  mockWindows.clear()
  const next: Action[] = [
    { type: AUTH_OUT },
    { type: AUTH_UPDATE, auth: { ...auth, id: '2' } },
    { type: SETTINGS_CHANGE, field: 'myCommunityId', value: '3' },
    { type: MY_MEDIA_LOADED, meta: {}, payload: page([medium('11')]) },
  ]
  next.forEach(one.dispatch)
  await settle()

  for (const tell of listeners) tell()
  await settle()
  expect(late.getState().auth).toBeNull()
  expect(late.getState().alerts.global).toEqual([])
  turn('active')
  expect(late.getState().alerts.global).toHaveLength(1)
  late.dispatch({ type: USER_BLOCK, id: '7' })
  await settle()
  const state = (await open()).getState()
  expect(state.settings.myCommunityId).toBe('3')
  expect(getItems(state, 'myMedia')).toEqual(['11'])
  expect(state.blockedUsers).toEqual({ 7: true })
})

test('what the storage refused once is saved with the next change, beside what others have saved', async () => {
  const [one, other] = [await open(), await open()]
  jest.spyOn(console, 'error').mockImplementationOnce(() => {})
  jest.spyOn(storage, 'update').mockRejectedValueOnce(new Error('full'))
  for (const [window, id] of [
    [one, '7'],
    [other, '8'],
    [one, '9'],
  ] as const) {
    window.dispatch({ type: USER_BLOCK, id })
    await settle()
  }
  expect((await open()).getState().blockedUsers).toEqual({ 7: true, 8: true, 9: true })
})
