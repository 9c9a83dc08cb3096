import { combineReducers, legacy_createStore } from 'redux'
import { type Action, EXPLORE_OK, MEDIA_STATS_LOADED } from '../app/core/actions'
import { createStore } from '../app/core/store'
import { reducer } from '../app/state'
import { streamRegistry } from '../app/streams'

// Runs in a process of its own: how many million actions a second the app's store takes, or plain redux.

/** One action in four changes a slice, the others leave all as it was. None starts a request. */
const actions = Array.from({ length: 512 }, (_, i): Action => {
  if (i % 4) return { type: EXPLORE_OK, meta: { retry: true } }
  const attributes = { views: i, downloads: i }
  return { type: MEDIA_STATS_LOADED, payload: { id: `${i % 32}`, type: 'stats', attributes } }
})

type PlainState = { records: Readonly<Record<string, object>>; count: number }
type PlainAction = { type: string; id?: number; value?: object }

/** As many slices as the app has. */
const names = Object.keys(reducer(undefined, { type: EXPLORE_OK, meta: { retry: true } }))
const toLoaded = (name?: string) => `${name}/loaded`

function createPlainStore() {
  const toSlice = (name: string) => {
    const LOADED = toLoaded(name)
    const initial: PlainState = { records: {}, count: 0 }
    return (state = initial, { type, id = 0, value = {} }: PlainAction): PlainState =>
      type === LOADED
        ? { records: { ...state.records, [id]: value }, count: state.count + 1 }
        : state
  }
  return legacy_createStore(
    combineReducers(Object.fromEntries(names.map((name) => [name, toSlice(name)]))),
  )
}
const plainActions = actions.map(
  (_, i): PlainAction =>
    i % 4
      ? { type: `stream${i % 50}/get` }
      : { type: toLoaded(names[(i / 4) % names.length]), id: i % 32, value: { i } },
)

const TIME = 1000

function measure(dispatchAll: () => void) {
  const run = (until: number) => {
    let bursts = 0
    const start = performance.now()
    while (performance.now() < start + until) {
      dispatchAll()
      bursts++
    }
    return (bursts * actions.length) / (performance.now() - start) / 1000
  }
  run(TIME / 4)
  return run(TIME)
}

function measureApp() {
  const store = createStore(reducer, streamRegistry)
  return measure(() => {
    for (const action of actions) store.dispatch(action)
  })
}

function measurePlain() {
  const store = createPlainStore()
  return measure(() => {
    for (const action of plainActions) store.dispatch(action)
  })
}

console.log(`rate ${process.argv[2] === 'app' ? measureApp() : measurePlain()}`)
process.exit(0)
