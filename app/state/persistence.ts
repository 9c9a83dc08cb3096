import { isEqual, withTimeout } from 'es-toolkit'
import { AUTH_OUT, navigate, REHYDRATE } from '../core/actions'
import type { AppStore } from '../core/store'
import { onAppStateChange } from '../platform/appState'
import { secureStorage } from '../platform/secureStorage'
import { storage } from '../platform/storage'
import { onOtherWindow, tellOtherWindows } from '../platform/windows'
import type { AppState } from '.'
import { type SavedKey, type SavedState, savedKeys } from './saved'
import { toSaved } from './savedRecords'

export const persistConfig = {
  key: '@ombrix:persist',
  whitelist: savedKeys,
  /** Milliseconds between two rounds of saving. */
  throttle: 2000,
}

/** Where a slice is kept: the session encrypted. */
const placeOf = (key: SavedKey) => ({
  storage: key === 'auth' ? secureStorage : storage,
  name: `${persistConfig.key}:${key}`,
})

/** Storage that never answers must not keep the app from starting. */
const PATIENCE = 5000

/** Brings back what was saved, then saves what changes. Called once. */
export async function persist(store: AppStore) {
  const initial = store.getState()
  const payload = await restore(initial)

  const before = store.getState()
  let offered: SavedState = {}
  try {
    store.dispatch({ type: REHYDRATE, payload })
    offered = payload
  } catch (error) {
    console.error('The saved state does not fit the app:', error)
    store.dispatch({ type: REHYDRATE, payload: {} })
  }

  // What came from the storage is saved already; what changed while it was read isn't. A copy that its slice
  // refused is written over: another start might take it.
  const saved = new Map<SavedKey, unknown>()
  for (const key of persistConfig.whitelist) {
    const now = store.getState()[key]
    if (now === initial[key]) saved.set(key, offered[key] ?? now)
    else saved.set(key, before[key] === initial[key] ? now : initial[key])
  }
  // A session that has expired or can't be read ends like any other: what its owner left is not for the next.
  if ('auth' in payload && !store.getState().auth) store.dispatch({ type: AUTH_OUT, noReq: true })
  keepSaving(store, saved)
  onOtherWindow(() => leaveWithOthers(store))
}

/** What was saved of each slice. One that can't be read or used has no value, the others stay. */
async function restore(initial: AppState): Promise<SavedState> {
  const restored: Record<string, unknown> = {}
  const readSlice = async (key: SavedKey) => {
    const { storage, name } = placeOf(key)
    try {
      const text = await withTimeout(() => storage.get(name), PATIENCE)
      if (text === undefined) return
      const value = dropExpired(JSON.parse(text))
      if (!fits(value, initial[key])) throw new Error('It has another shape.')
      restored[key] = value
    } catch (error) {
      console.error(`What was saved of "${key}" is dropped:`, error)
      restored[key] = undefined
    }
  }
  await Promise.all(persistConfig.whitelist.map(readSlice))
  return restored
}

/** A record or a list. */
const hasParts = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

/** Whether there are lists and records wherever the app expects them: reducers rely on that. */
function fits(value: unknown, model: unknown): boolean {
  if (!hasParts(model)) return true
  if (!hasParts(value) || Array.isArray(value) !== Array.isArray(model)) return false
  return Object.entries(model).every(
    ([field, part]) => !(field in value) || fits(value[field], part),
  )
}

const toSeconds = (time: number) => Math.round(time / 1000)

/** Empties every record whose own `expires` has passed. Changes the given value, which may be large. */
export function dropExpired(value: unknown): unknown {
  if (!hasParts(value)) return value
  const { expires } = value
  if (typeof expires === 'string' && toSeconds(Date.parse(expires)) < toSeconds(Date.now()))
    return {}
  for (const [field, part] of Object.entries(value)) {
    if (hasParts(part)) value[field] = dropExpired(part)
  }
  return value
}

const hasExpired = (text: string) => isEqual(dropExpired(JSON.parse(text)), {})

/** What people decide is expected to hold, whatever happens next. */
const choices: readonly SavedKey[] = ['settings', 'blockedMedia', 'blockedUsers']

function keepSaving(store: AppStore, saved: Map<SavedKey, unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined

  const save = (keys: readonly SavedKey[]) => {
    const state = store.getState()
    for (const key of keys) {
      const before = saved.get(key)
      if (state[key] === before) continue
      saved.set(key, state[key])
      write(key, toSaved(key, state[key], state), before)
    }
  }
  const saveAll = () => {
    clearTimeout(timer)
    timer = undefined
    save(persistConfig.whitelist)
  }
  const handleChange = () => {
    // Nothing that belongs to a session may outlast it.
    if (store.getState().auth !== saved.get('auth')) return saveAll()
    save(choices)
    timer ??= setTimeout(saveAll, persistConfig.throttle)
  }

  handleChange()
  store.subscribe(handleChange)
  onAppStateChange((state) => {
    if (state !== 'active') saveAll()
  })
}

/** Windows share what is saved. One whose person has left elsewhere would write their records over the next one's. */
async function leaveWithOthers({ getState, dispatch }: AppStore) {
  const { storage, name } = placeOf('auth')
  await writes.get('auth')
  const text = await storage.get(name)
  const { auth } = getState()
  if (!auth || (text && JSON.parse(text).id === auth.id)) return
  dispatch({ type: AUTH_OUT, noReq: true })
  dispatch(navigate('Home'))
}

/** The last write of each slice: encrypting takes its time, and a later write must not be overtaken. */
const writes = new Map<SavedKey, Promise<void>>()

function write(key: SavedKey, value: unknown, before?: unknown): Promise<void> {
  const { storage, name } = placeOf(key)
  const update = async () => {
    if (value !== null) return storage.set(name, JSON.stringify(value))
    // Another window of the browser may have begun a session since: that one stays.
    const text = before ? await storage.get(name) : undefined
    const isKnown = !text || text === JSON.stringify(before) || hasExpired(text)
    if (isKnown) await storage.remove(name)
  }
  const done = (writes.get(key) ?? Promise.resolve())
    .then(update)
    .then(() => {
      if (key === 'auth') tellOtherWindows()
    })
    .catch((error) => console.error(`"${key}" could not be saved:`, error))
  writes.set(key, done)
  return done
}

/** Removes what was saved of some slices. The state itself stays as it is. */
export const removeSaved = async (keys: readonly SavedKey[]) => {
  await Promise.all(keys.map((key) => write(key, null)))
}
