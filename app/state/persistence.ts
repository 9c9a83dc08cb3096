import { attempt, difference, isEqual, omit, withTimeout } from 'es-toolkit'
import { AUTH_OUT, type AuthRecord, alertError, navigate, REHYDRATE } from '../core/actions'
import type { AppStore } from '../core/store'
import { t } from '../core/texts/translation'
import { getAppState, onAppStateChange } from '../platform/appState'
import { secureStorage } from '../platform/secureStorage'
import { storage } from '../platform/storage'
import { onOtherWindow, tellOtherWindows } from '../platform/windows'
import type { AppState } from '.'
import { layChanges } from './layChanges'
import { type SavedKey, type SavedState, savedKeys, savedSlices } from './saved'
import { toSaved } from './savedRecords'
import { getChosen } from './settings'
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

/** These are saved at once: what people decide is expected to hold, whatever happens next. */
const choices: readonly SavedKey[] = ['settings', 'blockedMedia', 'blockedUsers', 'reportedUsers']

/** The slices in the order in which they are needed. All but those of the device belong to the last person. */
const ofDevice: readonly SavedKey[] = ['settings', 'blockedMedia', 'blockedUsers']
const ofSession: readonly SavedKey[] = ['auth', 'reportedUsers']
const others = difference(savedKeys, [...ofDevice, ...ofSession])

/** Storage that answers late, or never, must not keep the app from starting. */
const READ_TIMEOUT = 5000

/** Rehydrates the state with what was saved, then saves what changes. Called once. */
export async function persist(store: AppStore) {
  const initial = store.getState()
  const saver = createSaver(store, initial)
  /** The owner of the saved copies; undefined for a visitor's. A session that has expired lacks its id. */
  let owner: Partial<AuthRecord> | undefined

  function bringBack(copies: SavedState) {
    const before = store.getState()
    owner ??= copies.auth ?? undefined
    // Before a late copy comes, its owner may have left, and somebody else may have signed in.
    const isOwner = !owner || owner.id === (before.auth ?? copies.auth)?.id
    const isLeft = (key: SavedKey) => !isOwner && !ofDevice.includes(key)
    const brought = isOwner ? copies : withoutCommunity(copies)

    const keys = savedKeys.filter((key) => key in copies)
    const payload: SavedState = Object.fromEntries(
      keys
        .filter((key) => copies[key] !== undefined && !isLeft(key))
        .map((key) => {
          const now = key === 'settings' ? getChosen(before.settings) : before[key]
          return [key, layChanges(brought[key], initial[key], now, savedSlices[key])]
        }),
    )
    let offered = payload
    try {
      store.dispatch({ type: REHYDRATE, payload })
    } catch (error) {
      console.error('The saved state does not fit the app:', error)
      offered = {}
      store.dispatch({ type: REHYDRATE, payload: {} })
    }

    // What came from the storage is saved already; what changed before it came isn't. A copy that its slice refused
    // is written over, since another start might take it, and so is what somebody else has left.
    for (const key of keys) {
      const now = store.getState()[key]
      if (isLeft(key)) saver.watch(key, undefined)
      else if (now === initial[key]) saver.watch(key, offered[key] ?? now)
      else if (before[key] === initial[key] && brought[key] === copies[key]) saver.watch(key, now)
      else saver.watch(key, copies[key] ?? initial[key])
    }
    // A session that has expired or can't be read ends like any other: what its owner left is not for the next.
    if (owner && isOwner && !store.getState().auth) store.dispatch({ type: AUTH_OUT, noReq: true })
    saver.save()
  }

  // All are asked for at once: phones answer in this order, and large slices must not hold up the others.
  const device = read(ofDevice, initial)
  const session = read(ofSession, initial)
  const rest = read(others, initial)
  const inTime: SavedState = {}
  let take = (copies: SavedState): void => {
    Object.assign(inTime, copies)
  }
  const all = Promise.all([
    device.then(async (copies) => {
      // Whoever has signed in by now may be somebody else: the session tells whose community was saved.
      if (store.getState().auth) await session
      take(copies)
    }),
    session.then((copies) => take(copies)),
    // These belong to a person, so they wait for the session.
    Promise.all([rest, session]).then(([copies]) => take(copies)),
  ])
  await withTimeout(() => all, READ_TIMEOUT).catch(() => {})
  take = bringBack
  bringBack(inTime)
}

/** Settings are the device's, save for the community that a person has chosen. */
const withoutCommunity = ({ settings, ...copies }: SavedState): SavedState => ({
  ...copies,
  settings: settings && omit(settings, ['myCommunityId', 'isDefaultCommunity']),
})

/** What was saved of some slices. One that can't be read or used has no value, the others stay. */
async function read(keys: readonly SavedKey[], initial: AppState): Promise<SavedState> {
  const copies: Record<string, unknown> = {}
  const readSlice = async (key: SavedKey) => {
    const { storage, name } = placeOf(key)
    copies[key] = undefined
    try {
      const text = await storage.get(name)
      if (text !== undefined) copies[key] = parse(text, initial[key])
    } catch (error) {
      console.error(`What was saved of "${key}" is dropped:`, error)
      // Somebody was here, but nobody knows who.
      if (key === 'auth') copies[key] = {}
    }
  }
  await Promise.all(keys.map(readSlice))
  return copies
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
  /** Each slice as it was last stored without a failure: the next write brings what a failed one would have saved. */
  const stored = new Map<SavedKey, unknown>()
  /** What other windows of the browser may have written too. Large slices are read again only if one has. */
  const shared = new Set<string>(choices)
  let timer: ReturnType<typeof setTimeout> | undefined

  /** `isOther`: another person is there now, so nothing of the saved copies may stay. */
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

  /** Saves what a slice changes from now on. `copy` is what the storage has of it. */
  const watch = (key: SavedKey, copy: unknown) => {
    saved.set(key, copy)
    stored.set(key, copy)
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

  let unsubscribe = store.subscribe(save)
  /** Another window has saved the end of the session, and maybe what the next person has done since. */
  const leave = () => {
    unsubscribe()
    store.dispatch({ type: AUTH_OUT, noReq: true })
    const state = store.getState()
    for (const key of saved.keys()) watch(key, state[key])
    unsubscribe = store.subscribe(save)
  }

  onAppStateChange((state) => {
    if (state !== 'active') saveAll()
  })
  onOtherWindow((slice) => {
    if (slice) shared.add(slice)
    else if (saved.has('auth')) leaveWithOthers(store, leave)
  })
  return { save, watch }
}

/** Windows share what is saved. One that missed a sign-out would save its person's records over those of the next. */
async function leaveWithOthers({ getState, dispatch }: AppStore, leave: () => void) {
  const { storage, name } = placeOf('auth')
  await writes.get('auth')
  const text = await storage.get(name)
  const { auth } = getState()
  if (!auth || (text && JSON.parse(text).id === auth.id)) return
  leave()
  dispatch(navigate('Home'))
  const tell = () => dispatch(alertError('global', t('streams.me.signed_out')))
  if (getAppState() === 'active') return tell()
  // The alert would be over before anybody looks at a hidden window.
  const stop = onAppStateChange((state) => {
    if (state !== 'active') return
    stop()
    tell()
  })
}

async function writeSession(auth: Auth, before: unknown) {
  const { storage, name } = placeOf('auth')
  if (auth) return storage.set(name, JSON.stringify(auth))
  // Another window may have begun a session since: that one stays.
  const text = before ? await storage.get(name) : undefined
  if (!parseRest(text, null) || text === JSON.stringify(before)) await storage.remove(name)
}

/** A queue for each slice, by its last write: encrypting takes its time, and a later write must not be overtaken. */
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
