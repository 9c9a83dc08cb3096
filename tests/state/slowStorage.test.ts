import { delay } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  MEDIA_LOADED_MULTI,
  MY_COMMUNITIES_LOAD,
  MY_MEDIA_LOADED,
  SETTINGS_CHANGE,
  USER_BLOCK,
} from '../../app/core/actions'
import type { Community } from '../../app/core/api'
import { createStore } from '../../app/core/store'
import type { Stream } from '../../app/core/stream'
import { toLocaleSetting } from '../../app/core/texts/localeSetting'
import { type AppState, reducer } from '../../app/state'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { persist } from '../../app/state/persistence'
import { after, medium, page } from './samples'

jest.mock('../../app/platform/appState', () => ({ onAppStateChange: () => {} }))
jest.mock('../../app/platform/windows', () => ({
  onOtherWindow: () => {},
  tellOtherWindows: () => {},
}))
const mockTexts = new Map<string, string>()
let mockWait = (_key: string) => Promise.resolve()
const mockStorage = {
  get: async (key: string) => {
    await mockWait(key)
    return mockTexts.get(key)
  },
  set: async (key: string, text: string) => void mockTexts.set(key, text),
  remove: async (key: string) => void mockTexts.delete(key),
  update: async (key: string, toNext: (held?: string) => string) =>
    void mockTexts.set(key, toNext(mockTexts.get(key))),
}
jest.mock('../../app/platform/storage', () => ({
  get storage() {
    return mockStorage
  },
}))
jest.mock('../../app/platform/secureStorage', () => ({
  get secureStorage() {
    return mockStorage
  },
}))
jest.useFakeTimers()

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

const session = { token: 'a', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }
const other = { ...session, token: 'b', id: '2' }
const chosen = (code: string) => ({ ...toLocaleSetting(code), manuallySelected: true })
const community = (id: string): Community => ({
  id,
  type: 'community',
  attributes: { name: id, slug: id },
  meta: { policy: { '1024_community_experience': true } },
})

const member = after([
  { type: AUTH_UPDATE, auth: session },
  { type: SETTINGS_CHANGE, field: 'locale', value: chosen('de-de') },
  { type: SETTINGS_CHANGE, field: 'myCommunityId', value: '3' },
  { type: USER_BLOCK, id: '7' },
  { type: MY_MEDIA_LOADED, meta: {}, payload: page([medium('11', { liked: true })]) },
])

/** Starts the app until it no longer waits for its storage. By default, that answers three seconds later. */
async function start(saved: object = {}, wait = () => delay(8000)) {
  mockTexts.clear()
  for (const [key, slice] of Object.entries({ ...member, ...saved }))
    mockTexts.set(`@ombrix:persist:${key}`, JSON.stringify(slice))
  mockWait = wait
  const actions: Action[] = []
  const record: Stream = (actionStream) => actionStream.subscribe((action) => actions.push(action))
  const store = createStore(reducer, { record })
  const started = persist(store)
  await pass(5000)
  await started
  return { ...store, actions }
}

const look = (state: AppState) => ({
  person: state.auth?.id,
  language: state.settings.locale?.fullCode,
  community: state.settings.myCommunityId ?? undefined,
  blocked: Object.keys(state.blockedUsers).join(' '),
  uploads: getItems(state, 'myMedia').join(' '),
  liked: getMediaById(state, '11')?.liked,
})
const all = {
  person: '1',
  language: 'de-de',
  community: '3',
  blocked: '7',
  uploads: '11',
  liked: true,
}

async function lookAtNextStart() {
  mockWait = async () => {}
  const store = createStore(reducer, {})
  await persist(store)
  return look(store.getState())
}

/** What the app does by itself for somebody of whom it knows nothing. */
const defaults: Action[] = [
  { type: SETTINGS_CHANGE, field: 'locale', value: toLocaleSetting('en-us') },
  { type: MY_COMMUNITIES_LOAD, meta: {}, payload: page([community('2'), community('3')]) },
]

test.each<[string, { saved?: object; meanwhile: Action[]; result: object }]>([
  ['nothing has happened', { meanwhile: [], result: all }],
  ['the app has set its defaults', { meanwhile: defaults, result: all }],
  [
    'people have chosen and seen something',
    {
      meanwhile: [
        ...defaults,
        { type: SETTINGS_CHANGE, field: 'locale', value: chosen('fr-fr') },
        { type: SETTINGS_CHANGE, field: 'myCommunityId', value: '2' },
        { type: USER_BLOCK, id: '8' },
        { type: MEDIA_LOADED_MULTI, payload: page([medium('12')]) },
      ],
      result: { ...all, language: 'fr-fr', community: '2', blocked: '7 8' },
    },
  ],
  [
    'the same person has signed in again',
    { meanwhile: [{ type: AUTH_UPDATE, auth: { ...session, token: 'c' } }], result: all },
  ],
  [
    'somebody else has signed in',
    {
      meanwhile: [{ type: AUTH_UPDATE, auth: other }],
      result: { ...all, person: '2', community: undefined, uploads: '', liked: undefined },
    },
  ],
  [
    'somebody else has signed in, and is in a community of theirs',
    {
      meanwhile: [{ type: AUTH_UPDATE, auth: other }, ...defaults],
      result: { ...all, person: '2', community: '2', uploads: '', liked: undefined },
    },
  ],
  [
    'the session has expired',
    {
      saved: { auth: { ...session, expires: '2020-01-01T00:00:00.000Z' } },
      meanwhile: [],
      result: { ...all, person: undefined, community: undefined, uploads: '', liked: false },
    },
  ],
])(
  'a storage that answers late loses nothing: %s',
  async (_, { saved = {}, meanwhile, result }) => {
    const app = await start(saved)
    expect(app.getState().auth).toBeNull()
    const before = new Map(mockTexts)
    meanwhile.forEach(app.dispatch)
    await pass(2900)
    expect(mockTexts).toEqual(before)
    expect(app.actions.some(({ type }) => type === AUTH_OUT)).toBe(false)

    await pass(10_000)
    expect(look(app.getState())).toEqual(result)

    expect(await lookAtNextStart()).toEqual(result)
  },
)

test.each([
  { leaves: false, result: all },
  {
    leaves: true,
    result: { ...all, person: undefined, community: undefined, uploads: '', liked: undefined },
  },
])(
  'large slices hold up neither session nor choices, and come only for their owner: $leaves',
  async (row) => {
    let turn = Promise.resolve()
    // The storage answers one read after the other, as on a phone.
    const app = await start({}, () => (turn = turn.then(() => delay(900))))
    expect(look(app.getState())).toEqual({ ...all, uploads: '', liked: undefined })

    if (row.leaves) app.dispatch({ type: AUTH_OUT })
    await pass(30_000)
    expect(look(app.getState())).toEqual(row.result)
    expect(await lookAtNextStart()).toEqual(row.result)
  },
)
