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
  /** A page is on its way that isn't held. Only the stream that asks for it can tell. */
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
/** What an action type does; which actions reach it is settled by the table of lists. */
type Handlers<S> = Record<string, (state: S, action: never) => S>

/** What requests and the user do to a list. */
function listHandlers({ get, load, fail, add, remove, whole, keepMeta, expire }: ListRow) {
  const handlers: Handlers<List> = {
    [get]: (state, { refreshData, userRefresh }: Action<typeof get>) => {
      if (refreshData) return { ...state, pages: {} }
      // The answer may lack what is added from now on.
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
      // One that was empty may have items by now: nobody knows.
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
    // An early page that is loaded again doesn't send the reader back to it.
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

/** A list that there is once. */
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
 * The saved copy, if there is one; nothing is left of one that was too old. What was requested then says nothing
 * about now. An id without its record would be a blank place that never fills: such a list is loaded anew.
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

/** A list that many records have. */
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
