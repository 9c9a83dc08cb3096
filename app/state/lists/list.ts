import { difference, mapValues, pick } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  CONNECTION_CHANGE,
  LIST_WAIT,
  type ListFailure,
  type ListResult,
  REHYDRATE,
} from '../../core/actions'
import type { Id, Page, Pagination, Time } from '../../core/api'
import { holdsAll } from '../entities'
import { getExpireKey } from '../expiry'
import { type ByKey, get, overlay, set } from '../records'
import type { SavedState } from '../saved'
import { type Slice, stay } from '../slice'
import { type ListRow, lists, type RecordOf } from './lists'
import { layPage, type Pages } from './pages'

/** A paginated list. Its items are ids, unless the list keeps its records whole. */
export type PagedSlice<Item = Id> = {
  readonly pages: Pages<Item>
  /** Of the furthest page that was loaded. Nobody knows the total before the first one. */
  readonly pagination: Readonly<Omit<Pagination, 'total_results'> & { total_results?: number }>
  /** A page that isn't held is being loaded. Only the stream that requests it can tell. */
  readonly requesting: boolean
  readonly failed: boolean
  /** The device has no connection: what fails now is not the list's fault. */
  readonly offline: boolean
  /** When a saved copy is too old to use. */
  readonly expires?: Time
  readonly meta?: object
}

/** One list for each record that has such a list. */
export type KeyedPagedSlice<Item = Id> = ByKey<PagedSlice<Item>>

const DEFAULT_PAGINATION = { current_page: 0, total_pages: 1 }
const DEFAULT_LOADED_PAGINATION = { current_page: 1, total_pages: 1 }

export const INITIAL_STATE: PagedSlice<never> = {
  failed: false,
  offline: false,
  pages: {},
  pagination: DEFAULT_PAGINATION,
  requesting: false,
}

type List = PagedSlice<unknown>
/** Handlers by action type. The table of lists sets the types, so the compiler can't know the actions. */
type Handlers<S> = Record<string, (state: S, action: never) => S>

/** What requests and the user do to a list. */
function listHandlers({ get, load, fail, add, remove, whole, keepMeta, expire }: ListRow) {
  const handlers: Handlers<List> = {
    [get]: (state, { refreshData, userRefresh }: Action<typeof get>) => {
      if (refreshData) return { ...state, pages: {} }
      // The answer replaces page 1, so what was added so far moves there. What is added from now on stays in page 0.
      const { 0: added, ...pages } = state.pages
      return userRefresh && added
        ? { ...state, pages: { ...pages, 1: getPage(1, state.pages) } }
        : state
    },
    [LIST_WAIT]: (state, action: Action<typeof LIST_WAIT>) =>
      action.get === get ? overlay(state, { requesting: action.isWaiting }) : state,
    [load]: (state, { payload, userRefresh }: ListResult<{ id: Id }>) => ({
      ...withPage(
        userRefresh ? { ...state, pages: pick(state.pages, [0]) } : state,
        whole ? payload.data : payload.data.map(({ id }) => id),
        payload,
      ),
      failed: false,
      ...(expire && { expires: getExpireKey(expire) }),
      ...(keepMeta && payload.meta && { meta: payload.meta }),
    }),
    [fail]: (state, { isHeld }: ListFailure) => {
      if (isHeld && hasItems(state)) return state
      // A held list without items may have some by now, so its failure shows.
      return overlay(state, { failed: !state.offline, ...(isHeld && { pages: {} }) })
    },
  }
  if (add) handlers[add] = (state, action: Items) => withItems(state, idsOf(action))
  if (remove) handlers[remove] = (state, action: Items) => withoutItems(state, idsOf(action))
  return handlers
}

const hasItems = ({ pages }: List) => Object.values(pages).some(({ length }) => length > 0)

function withPage(list: List, items: readonly unknown[], { pagination }: Page<unknown>): List {
  const loaded = pagination?.current_page ? pagination : DEFAULT_LOADED_PAGINATION
  const page = loaded.current_page
  const furthest = list.pagination.current_page
  const pages = layPage(list.pages, page, items)
  return {
    ...list,
    pages,
    // Loading an early page again must not change the place from which the list goes on.
    pagination: pages[furthest] ? { ...loaded, current_page: Math.max(page, furthest) } : loaded,
  }
}

type Items = { id: Id } | { ids: readonly Id[] }
const idsOf = (action: Items) => ('ids' in action ? action.ids : [action.id])

const counted = ({ pagination }: List, more: number) => ({
  ...pagination,
  total_results: (pagination.total_results ?? 0) + more,
})

const withItems = (list: List, ids: readonly Id[]): List => ({
  ...list,
  pages: { ...list.pages, 0: [...ids, ...(list.pages[0] ?? [])] },
  pagination: counted(list, ids.length),
})

const withoutItems = (list: List, ids: readonly Id[]): List => ({
  ...list,
  pages: pagedWithout(ids, list.pages),
  pagination: counted(list, -ids.length),
})

/** Pages that hold none of the items stay identical. */
const pagedWithout = <Item>(items: readonly Item[], pages: Pages<Item>): Pages<Item> =>
  mapValues(pages, (page) =>
    page.some((item) => items.includes(item)) ? difference(page, items) : page,
  )

/** The items of one page; the first begins with what was added on this device. */
export const getPage = <Item>(page: number | undefined, pages: Pages<Item>): readonly Item[] =>
  page === undefined || page === 1
    ? [...(pages[0] ?? []), ...(pages[1] ?? [])]
    : (pages[page] ?? [])

/** The slice of a list that isn't keyed. */
function plainSlice(row: ListRow, key: PlainListKey) {
  const handlers: Handlers<List> = {
    [CONNECTION_CHANGE]: (state, { payload }: Action<typeof CONNECTION_CHANGE>) =>
      overlay(state, { offline: !payload }),
  }
  if (row.expire) {
    handlers[REHYDRATE] = (state, { payload }: Action<typeof REHYDRATE>) =>
      restore(state, payload, row, key)
  }
  for (const type of row.reset ?? []) handlers[type] = () => INITIAL_STATE
  if (row.public) handlers[AUTH_OUT] = stay
  return { initial: INITIAL_STATE, handlers: { ...handlers, ...listHandlers(row) } }
}

/**
 * The saved copy, unless there is none or it has expired. The state of its requests is out of date, and is dropped. If
 * records are missing, the whole list is loaded anew: their ids would leave blank places that never fill.
 */
function restore(list: List, saved: SavedState, row: ListRow, key: PlainListKey): List {
  const copies: Partial<ListState> = saved
  const copy = copies[key]
  if (!copy) return list
  const { pages, pagination, expires } = copy
  const records = row.media ? 'media' : row.records
  const isWhole =
    pages && pagination && (!records || holdsAll(saved[records], Object.values(pages).flat()))
  return isWhole ? { ...list, failed: false, pages, pagination, expires } : list
}

/** An action tells whose list it is about. */
type KeyedAction = { meta: { id: Id } } | Action<typeof LIST_WAIT>
const ownerOf = (action: KeyedAction) => ('meta' in action ? action.meta.id : action.id)

/** The slice of a keyed list: one list for each record. */
function keyedSlice(row: ListRow) {
  const handlers: Handlers<ByKey<List>> = {}
  for (const [type, change] of Object.entries(listHandlers(row))) {
    handlers[type] = (lists, action: never) => {
      const id = ownerOf(action)
      if (!id) return lists
      const list = get(lists, id) ?? INITIAL_STATE
      const changed = change(list, action)
      return changed === list ? lists : set(lists, id, changed)
    }
  }
  if (row.gone) {
    handlers[row.gone] = (lists, { id }: { id: Id }) =>
      Object.entries(lists)
        .filter(([, list]) => holds(list, id))
        .reduce((all, [key, list]) => set(all, key, withoutItems(list, [id])), lists)
  }
  for (const type of row.reset ?? []) handlers[type] = () => ({})
  if (row.public) handlers[AUTH_OUT] = stay
  return { initial: {}, handlers }
}

export const holds = ({ pages }: List, item: unknown) =>
  Object.values(pages).some((page) => page.includes(item))

type ItemOf<Row> = Row extends { get: infer Get; whole: true } ? RecordOf<Get> : Id
type StateOf<Row> = Row extends { keyed: true }
  ? KeyedPagedSlice<ItemOf<Row>>
  : PagedSlice<ItemOf<Row>>
export type ListKey = keyof typeof lists
export type KeyedListKey = {
  [Key in ListKey]: (typeof lists)[Key] extends { keyed: true } ? Key : never
}[ListKey]
export type PlainListKey = Exclude<ListKey, KeyedListKey>
export type ListState = { readonly [Key in keyof typeof lists]: StateOf<(typeof lists)[Key]> }

/** The table of lists says of each whether it is keyed and what its items are; the compiler can't follow it here. */
export const listSlices = mapValues(lists, (row: ListRow, key) =>
  row.keyed ? keyedSlice(row) : plainSlice(row, key as PlainListKey),
) as unknown as { readonly [Key in keyof ListState]: Slice<ListState[Key]> }
