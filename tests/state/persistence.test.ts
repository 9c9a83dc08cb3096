import { serialize } from 'node:v8'
import 'fake-indexeddb/auto'
import { createStore as openDatabase, set, values } from 'idb-keyval'
import {
  AUTH_OUT,
  AUTH_UPDATE,
  FOLLOWING_MEDIA_LOAD,
  MEDIA_BLOCK,
  MEDIA_LOADED_MULTI,
  POPULAR_USERS_LOAD,
  SETTINGS_CHANGE,
} from '../../app/core/actions'
import { createStore } from '../../app/core/store'
import { secureStorage } from '../../app/platform/secureStorage'
import { storage } from '../../app/platform/storage'
import { reducer } from '../../app/state'
import { getIds } from '../../app/state/entities'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { dropExpired, persist, removeSaved } from '../../app/state/persistence'
import { savedKeys } from '../../app/state/saved'
import { getUserById } from '../../app/state/users/users'
import { after, flatUser, medium, page, user } from './samples'

let mockHide = () => {}
jest.mock('../../app/platform/appState', () => ({
  getAppState: () => 'active',
  onAppStateChange: (listener: (state: string) => void) => {
    mockHide = () => listener('background')
  },
}))
let mockTell = () => {}
jest.mock('../../app/platform/windows', () => ({
  onOtherWindow: (listener: () => void) => {
    mockTell = listener
  },
  tellOtherWindows: () => {},
}))
jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] })

/** Starts the app; what is stored stays from one start to the next. */
async function start() {
  const store = createStore(reducer, {})
  await persist(store)
  return store
}

const past = '2020-01-01T00:00:00.000Z'
const future = '2100-01-01T00:00:00.000Z'

const AUTH = '@ombrix:persist:auth'
const SETTINGS = '@ombrix:persist:settings'

/** Waits until something was written, however long that takes. If it never is, the test times out. */
async function until(isTrue: () => Promise<boolean>) {
  while (!(await isTrue())) await new Promise(setImmediate)
}
const isSaved = async (text: string, place = SETTINGS) =>
  (await storage.get(place))?.includes(text) ?? false

const auth = { token: 'a-token', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }

test('a session is saved at once and encrypted, and gone after signing out', async () => {
  const app = await start()
  app.dispatch({ type: AUTH_UPDATE, auth })
  await until(async () => (await secureStorage.get(AUTH)) !== undefined)

  const sealed = await values(openDatabase('ombrix-secrets', 'secrets'))
  const open = await values(openDatabase('ombrix', 'texts'))
  expect(sealed).toHaveLength(1)
  expect(serialize([...sealed, ...open]).includes('a-token')).toBe(false)

  const next = await start()
  expect(next.getState().auth).toEqual(auth)
  next.dispatch({ type: AUTH_OUT })
  await until(async () => (await secureStorage.get(AUTH)) === undefined)
  expect((await start()).getState().auth).toBeNull()
})

test('a window whose session has ended leaves the newer one of another window', async () => {
  const app = await start()
  app.dispatch({ type: AUTH_UPDATE, auth })
  await until(async () => (await secureStorage.get(AUTH)) !== undefined)
  const other = await start()
  app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, token: 'b-token' } })
  await until(async () => (await secureStorage.get(AUTH))?.includes('b-token') ?? false)

  other.dispatch({ type: AUTH_OUT })
  for (let turn = 0; turn < 50; turn++) await new Promise(setImmediate)
  expect(await secureStorage.get(AUTH)).toContain('b-token')
  await removeSaved(['auth'])
})

test('who signs out in one window, or is followed by somebody else, has left the others', async () => {
  const app = await start()
  for (const next of [null, { ...auth, id: '2' }]) {
    app.dispatch({ type: AUTH_UPDATE, auth })
    await until(async () => (await secureStorage.get(AUTH)) !== undefined)
    const other = await start()
    mockTell()
    await new Promise(setImmediate)
    expect(other.getState().auth).toEqual(auth)

    app.dispatch(next ? { type: AUTH_UPDATE, auth: next } : { type: AUTH_OUT })
    mockTell()
    await until(async () => other.getState().auth === null)
    expect(other.getState().alerts.global).toHaveLength(1)
  }
  await removeSaved(['auth'])
})

test('a session that has expired ends, with all that its owner left', async () => {
  const FEED = '@ombrix:persist:followingMedia'
  const MEDIA = '@ombrix:persist:media'
  const liked = after([
    { type: MEDIA_LOADED_MULTI, payload: page([medium('7', { liked: true })]) },
    { type: FOLLOWING_MEDIA_LOAD, meta: {}, payload: page([medium('7')]) },
  ])
  await secureStorage.set(AUTH, JSON.stringify({ ...auth, expires: past }))
  await storage.set(FEED, JSON.stringify(liked.followingMedia))
  await storage.set(MEDIA, JSON.stringify(liked.media))

  const state = (await start()).getState()
  expect(state.followingMedia.pages).toEqual({})
  expect(getMediaById(state, '7')?.liked).toBe(false)
  await until(async () => (await secureStorage.get(AUTH)) === undefined)
  await until(async () => !(await storage.get(FEED))?.includes('"7"'))
  await until(async () => !(await storage.get(MEDIA))?.includes('"liked":true'))
  await removeSaved(['media'])
})

test.each(['lost', { type: 'secret' }, undefined])(
  'a damaged key is replaced, and the session with it: %j',
  async (damaged) => {
    const keys = openDatabase('ombrix-keys', 'keys')
    await secureStorage.set(AUTH, JSON.stringify(auth))
    await set('AES-GCM', damaged, keys)

    await jest.isolateModulesAsync(async () => {
      const { secureStorage: next } = await import('../../app/platform/secureStorage')
      await expect(next.get(AUTH)).rejects.toThrow()
      expect(await next.get(AUTH)).toBeUndefined()
      await next.set(AUTH, 'new')
      expect(await next.get(AUTH)).toBe('new')
    })
    await removeSaved(['auth'])
  },
)

test.each([5, null, {}, { fullCode: 'xx-xx' }, { fullCode: 'fr-fr', fullCodeI18n: 7 }])(
  'a damaged language is dropped, and other settings stay: %j',
  async (locale) => {
    await storage.set(SETTINGS, JSON.stringify({ locale, downloadWidth: '444' }))
    expect((await start()).getState().settings).toEqual({ downloadWidth: '444' })
    await removeSaved(['settings'])
  },
)

test('what is set is saved at once, the rest after two seconds or when the page is hidden', async () => {
  const app = await start()
  const load = (id: string) =>
    app.dispatch({ type: MEDIA_LOADED_MULTI, payload: { data: [medium(id)] } })
  const isLoadSaved = (id: string) => isSaved(`"${id}"`, '@ombrix:persist:media')
  load('111')
  app.dispatch({ type: SETTINGS_CHANGE, field: 'downloadWidth', value: '111' })
  await until(() => isSaved('111'))
  jest.advanceTimersByTime(1999)
  await new Promise(setImmediate)
  expect(await isLoadSaved('111')).toBe(false)
  jest.advanceTimersByTime(1)
  await until(() => isLoadSaved('111'))

  load('222')
  mockHide()
  await until(() => isLoadSaved('222'))

  await removeSaved(['settings'])
  expect((await start()).getState().settings).toEqual({})
})

test('damaged slices are dropped one by one, with a line in the console', async () => {
  const app = await start()
  app.dispatch({ type: SETTINGS_CHANGE, field: 'downloadWidth', value: '333' })
  app.dispatch({ type: MEDIA_BLOCK, id: '7' })
  mockHide()
  await until(() => isSaved('333'))
  await storage.set('@ombrix:persist:users', '{"groups":')
  await storage.set('@ombrix:persist:media', '{"groups":[]}')
  await storage.set('@ombrix:persist:blogs', 'null')

  const log = jest.spyOn(console, 'error').mockImplementation(() => {})
  const { blockedMedia, blogs, media, settings, users } = (await start()).getState()
  const fresh = reducer(undefined, { type: AUTH_OUT })
  expect(settings.downloadWidth).toBe('333')
  expect(blockedMedia).toEqual({ 7: true })
  expect({ blogs, media, users }).toEqual({
    blogs: fresh.blogs,
    media: fresh.media,
    users: fresh.users,
  })
  expect(log).toHaveBeenCalledTimes(3)
})

test('a list that was left out with its media does not come back with other media', async () => {
  const MINE = '@ombrix:persist:myMedia'
  await storage.set(MINE, JSON.stringify({ pages: { 1: ['7'] }, pagination: {} }))
  await removeSaved(['media'])
  await start()
  mockHide()
  await until(async () => !(await storage.get(MINE))?.includes('"7"'))
})

test('of very many media and people, those are saved that the saved lists need', async () => {
  const ids = (start: number, count: number) =>
    Array.from({ length: count }, (_, index) => String(start + index))
  const load = (all: string[]) => page(all.map((id) => medium(id, { user: flatUser(`9${id}`) })))
  const app = await start()
  app.dispatch({ type: MEDIA_LOADED_MULTI, payload: load(ids(1000, 1200)) })
  app.dispatch({ type: FOLLOWING_MEDIA_LOAD, meta: {}, payload: load(ids(3000, 20)) })
  app.dispatch({ type: POPULAR_USERS_LOAD, meta: {}, payload: page([user('8')]) })
  mockHide()
  await until(() => isSaved('"8"', '@ombrix:persist:popularUsers'))
  await until(() => isSaved('"3019"', '@ombrix:persist:media'))
  await until(() => isSaved('"93019"', '@ombrix:persist:users'))

  const state = (await start()).getState()
  expect(getIds(state.media)).toHaveLength(1000)
  expect(getIds(state.users)).toHaveLength(1000)
  expect(getItems(state, 'popularUsers')).toEqual(['8'])
  const listed = getItems(state, 'followingMedia')
  expect(listed).toHaveLength(20)
  for (const id of listed) expect(getUserById(state, getMediaById(state, id)?.user)).toBeDefined()
  await removeSaved(savedKeys)
})

test.each([
  ['a list that expired', { pages: [1], expires: past }, {}],
  ['one that did not', { pages: [1], expires: future }, { pages: [1], expires: future }],
  [
    'single records',
    { 1: { a: 1, expires: past }, 2: { a: 2, expires: future } },
    { 1: {}, 2: { a: 2, expires: future } },
  ],
  ['records in lists', [{ expires: past }, 'text', null], [{}, 'text', null]],
  ['no time', { expires: '' }, { expires: '' }],
  ['no readable time', { expires: 'soon' }, { expires: 'soon' }],
])('what has expired is emptied: %s', (_, saved, restored) => {
  expect(dropExpired(saved)).toEqual(restored)
})
