import { attempt, isEqual, withTimeout } from 'es-toolkit'
import { AUTH_OUT, navigate, REHYDRATE } from '../core/actions'
import type { AppStore } from '../core/store'
import { onAppStateChange } from '../platform/appState'
import { secureStorage } from '../platform/secureStorage'
import { storage } from '../platform/storage'
import { onOtherWindow, tellOtherWindows } from '../platform/windows'
import type { AppState } from '.'
import { layChanges } from './layChanges'
import { type SavedKey, type SavedState, savedKeys, savedSlices } from './saved'
import { toSaved } from './savedRecords'
import type { Auth } from './users/auth'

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

/** What people decide is expected to hold, whatever happens next. */
const choices: readonly SavedKey[] = ['settings', 'blockedMedia', 'blockedUsers', 'reportedUsers']

/** What belongs to the device, whoever is there. */
const ofDevice: readonly SavedKey[] = ['settings', 'blockedMedia', 'blockedUsers']

/** Storage that never answers must not keep the app from starting. */
const PATIENCE = 5000

/** Brings back what was saved, then saves what changes. Called once. */
export async function persist(store: AppStore) {
  const initial = store.getState()
  const saver = createSaver(store, initial)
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
  for (const key of persistConfig.whitelist) {
    const now = store.getState()[key]
    if (now === initial[key]) saver.watch(key, offered[key] ?? now)
    else saver.watch(key, before[key] === initial[key] ? now : initial[key])
  }
  // A session that has expired or can't be read ends like any other: what its owner left is not for the next.
  if ('auth' in payload && !store.getState().auth) store.dispatch({ type: AUTH_OUT, noReq: true })
  saver.save()
}

/** What was saved of each slice. One that can't be read or used has no value, the others stay. */
async function restore(initial: AppState): Promise<SavedState> {
  const restored: Record<string, unknown> = {}
  const readSlice = async (key: SavedKey) => {
    const { storage, name } = placeOf(key)
    try {
      const text = await withTimeout(() => storage.get(name), PATIENCE)
      if (text === undefined) return
      restored[key] = parse(text, initial[key])
    } catch (error) {
      console.error(`What was saved of "${key}" is dropped:`, error)
      restored[key] = undefined
    }
  }
  await Promise.all(persistConfig.whitelist.map(readSlice))
  return restored
}

function parse(text: string, model: unknown): unknown {
  const value = dropExpired(JSON.parse(text))
  if (!fits(value, model)) throw new Error('It has another shape.')
  return value
}

/** What is left of a copy; nothing of one that has expired or is damaged. */
function parseRest(text: string | undefined, model: unknown): unknown {
  const [, copy] = attempt(() => parse(text ?? '{}', model))
  return isEqual(copy, {}) ? null : copy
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

/** Writes down what changes in the slices that it watches. Those whose copy hasn't been read yet are left alone. */
function createSaver(store: AppStore, initial: AppState) {
  /** Each slice as it was last given to the storage. */
  const saved = new Map<SavedKey, unknown>()
  /** The same as far as the storage has taken it: what it refused is laid over the copy with the next change. */
  const stored = new Map<SavedKey, unknown>()
  /** What other windows of the browser may have written too. Large slices are read again only if one has. */
  const shared = new Set<string>(choices)
  let timer: ReturnType<typeof setTimeout> | undefined

  /** `isOther`: nothing stays of what was saved for the person before. */
  const saveSlices = (keys: readonly SavedKey[], isOther = false) => {
    const state = store.getState()
    for (const key of keys) {
      if (!saved.has(key) || state[key] === saved.get(key)) continue
      saved.set(key, state[key])
      const isWhole = isOther && !ofDevice.includes(key)
      write(key, async () => {
        const before = stored.get(key)
        if (key === 'auth') await writeSession(state.auth, before)
        else await writeSlice(key, state, isWhole ? undefined : before)
        stored.set(key, state[key])
      })
    }
  }

  /** Lays over the saved copy what has changed since `before`. Without that, nothing of the copy stays. */
  function writeSlice(key: SavedKey, state: AppState, before: unknown) {
    const { name } = placeOf(key)
    const now = state[key]
    const toText = (slice: unknown) => JSON.stringify(toSaved(key, slice, state))
    // What was emptied is saved empty, whatever other windows have added.
    if (before === undefined || now === initial[key] || !shared.has(key))
      return storage.set(name, toText(now))
    return storage.update(name, (held) => {
      const copy = parseRest(held, initial[key])
      return toText(copy ? layChanges(copy, before, now, savedSlices[key]) : now)
    })
  }

  const saveAll = (isOther?: boolean) => {
    clearTimeout(timer)
    timer = undefined
    saveSlices(savedKeys, isOther)
  }
  const save = () => {
    const { auth } = store.getState()
    const before = saved.get('auth') as Auth | undefined
    // Nothing that belongs to a session may outlast it.
    if (saved.has('auth') && auth !== before) return saveAll(!auth || auth.id !== before?.id)
    saveSlices(choices)
    timer ??= setTimeout(saveAll, persistConfig.throttle)
  }

  store.subscribe(save)
  onAppStateChange((state) => {
    if (state !== 'active') saveAll()
  })
  onOtherWindow((slice) => {
    if (slice) shared.add(slice)
    else if (saved.has('auth')) leaveWithOthers(store)
  })
  return {
    save,
    /** `copy`: what is in the storage. */
    watch(key: SavedKey, copy: unknown) {
      saved.set(key, copy)
      stored.set(key, copy)
    },
  }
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

async function writeSession(auth: Auth, before: unknown) {
  const { storage, name } = placeOf('auth')
  if (auth) return storage.set(name, JSON.stringify(auth))
  // Another window may have begun a session since: that one stays.
  const text = before ? await storage.get(name) : undefined
  if (!parseRest(text, null) || text === JSON.stringify(before)) await storage.remove(name)
}

/** The last write of each slice: encrypting takes its time, and a later write must not be overtaken. */
const writes = new Map<SavedKey, Promise<void>>()

function write(key: SavedKey, update: () => Promise<void>): Promise<void> {
  const done = (writes.get(key) ?? Promise.resolve())
    .then(update)
    .then(() => tellOtherWindows(key === 'auth' ? undefined : key))
    .catch((error) => console.error(`"${key}" could not be saved:`, error))
  writes.set(key, done)
  return done
}

/** Removes what was saved of some slices. The state itself stays as it is. */
export const removeSaved = async (keys: readonly SavedKey[]) => {
  await Promise.all(
    keys.map((key) => {
      const { storage, name } = placeOf(key)
      return write(key, () => storage.remove(name))
    }),
  )
}
