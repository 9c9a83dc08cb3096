import { isEqual } from 'es-toolkit'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { getPostById } from '../community/postDetails'
import type { LoadStatus } from '../loadStatus'
import { isMediumBlocked } from '../media/blockedMedia'
import { isMediumDeleted } from '../media/deletedMedia'
import { getMediaById } from '../media/media'
import { isConnected } from '../network'
import { get } from '../records'
import { isUserBlocked } from '../users/blockedUsers'
import { getCurrentUserId } from '../users/me'
import type { CursorPagedSlice } from './cursorList'
import {
  holds,
  INITIAL_STATE,
  type KeyedListKey,
  type KeyedPagedSlice,
  type ListKey,
  type PagedSlice,
} from './list'
import { type ListRow, lists } from './lists'
import { toKey } from './pages'

// The selectors for lists. Screens needn't know how a list is paged.

/** Also the feed that goes on from cursors. */
export type AnyListKey = ListKey | 'curatedMedia'
export type ListItem<Key extends AnyListKey> = AppState[Key] extends
  | PagedSlice<infer Item>
  | KeyedPagedSlice<infer Item>
  ? Item
  : Id

type AnyList = PagedSlice<unknown> | CursorPagedSlice

/** A keyed list without an `id` is empty. */
export function getList(state: AppState, key: ListKey, id?: Id): PagedSlice<unknown> {
  const list: PagedSlice<unknown> | KeyedPagedSlice<unknown> = state[key]
  return isPlain(list, lists[key]) ? list : (get(list, id ?? '') ?? INITIAL_STATE)
}
/** Only the table of lists can tell: any text can be an id, so a keyed list may have the same fields. */
const isPlain = (_list: object, row: ListRow): _list is PagedSlice<unknown> => !row.keyed

const find = (state: AppState, key: AnyListKey, id?: Id): AnyList =>
  key === 'curatedMedia' ? state.curatedMedia : getList(state, key, id)

/** The records in whose list of this kind an item stands. */
export const getOwners = (state: AppState, key: KeyedListKey, item: Id): Id[] =>
  Object.entries<PagedSlice<unknown>>(state[key])
    .filter(([, list]) => holds(list, item))
    .map(([owner]) => owner)

type Selector<Answer> = (state: AppState, key: AnyListKey, id?: Id) => Answer

export const getRequesting: Selector<boolean> = (...list) => find(...list).requesting

export const isLastPage: Selector<boolean> = (...list) => {
  const { pages, pagination } = find(...list)
  if ('cursor' in pagination) return !pagination.more_data
  const { current_page, total_pages } = pagination
  return Object.hasOwn(pages, current_page) && current_page >= total_pages
}

/** The number of the next page, or its cursor. While a list is loaded anew, that is the first page. */
export const nextPage: Selector<number | string> = (...list) => {
  const { pages, pagination } = find(...list)
  if ('cursor' in pagination) return pagination.cursor
  return Object.hasOwn(pages, pagination.current_page) ? pagination.current_page + 1 : 1
}

export const getListStatus: Selector<LoadStatus> = (state, ...list) => {
  const { requesting, failed } = find(state, ...list)
  if (requesting) return 'loading'
  if (isLastPage(state, ...list)) return 'complete'
  if (!isConnected(state)) return 'offline'
  if (failed) return 'failed'
  const next = nextPage(state, ...list)
  return next === 1 || next === '' ? 'idle' : 'ready'
}

export const canLoadMore: Selector<boolean> = (...list) => {
  const status = getListStatus(...list)
  return status === 'idle' || status === 'ready'
}

/**
 * What a list shows: its pages in order, each item once, without what the user has blocked or deleted. It is the
 * identical list until that changes; changes of the media themselves don't count.
 */
export const getItems = <Key extends AnyListKey>(state: AppState, key: Key, id?: Id) =>
  getVisible(state, key, id) as readonly ListItem<Key>[]

type Page = readonly unknown[]
type Answer = Pick<AppState, 'blockedMedia' | 'blockedUsers' | 'deletedMedia'> & {
  /** The user that it is for, whose own work always shows. */
  readonly user: Id | null
  readonly source: AnyList['pages']
  readonly pages: readonly Page[]
  /** Grows with the list. */
  readonly seen: Set<unknown>
  readonly items: Page
}

const none: Page = []

/**
 * The cache of `getItems`: one answer for each list, by its first page, which stays identical while the list grows. So
 * nothing is compared but identities, only new pages are worked on, and no list on screen displaces another's answer.
 */
const answers = new WeakMap<Page, Answer>()

function getVisible(state: AppState, key: AnyListKey, id?: Id): Page {
  const list = find(state, key, id)
  const first = getFirst(list)
  if (!first) return none

  const { blockedMedia, blockedUsers, deletedMedia } = state
  const user = getCurrentUserId(state)
  const last = answers.get(first)
  const isAsBefore =
    last?.user === user &&
    last.blockedMedia === blockedMedia &&
    last.blockedUsers === blockedUsers &&
    last.deletedMedia === deletedMedia
  if (isAsBefore && last.source === list.pages) return last.items

  const pages = inOrder(list)
  const grows = isAsBefore && last.pages.every((page, place) => page === pages[place])
  const seen = grows ? last.seen : new Set()
  const isNew = (item: unknown) => seen.size < seen.add(toKey(item)).size
  const row: Partial<ListRow> = key === 'curatedMedia' ? { media: true } : lists[key]
  const isShown = (item: unknown) => !isHidden(state, row, item)

  const added = pages
    .slice(grows ? last.pages.length : 0)
    .flat()
    .filter((item) => isShown(item) && isNew(item))
  const all = grows ? [...last.items, ...added] : added
  const items = last && isEqual(all, last.items) ? last.items : all

  const hidden = { blockedMedia, blockedUsers, deletedMedia }
  answers.set(first, { ...hidden, user, source: list.pages, pages, seen, items })
  return items
}

const getFirst = (list: AnyList): Page | undefined =>
  'order' in list
    ? get(list.pages, list.order[0] ?? '')
    : (list.pages[0] ?? list.pages[1] ?? Object.values(list.pages)[0])

const inOrder = (list: AnyList): readonly Page[] =>
  'order' in list
    ? list.order.map((cursor) => get(list.pages, cursor) ?? none)
    : Object.values(list.pages)

const isHidden = (state: AppState, { media, posts }: Partial<ListRow>, item: unknown) =>
  typeof item === 'string' &&
  ((media && isMediumHidden(state, item)) || (posts && isPostHidden(state, item)))

const isMediumHidden = (state: AppState, id: Id) =>
  isMediumBlocked(state, id) ||
  isMediumDeleted(state, id) ||
  isUserBlocked(state, getMediaById(state, id)?.user ?? '')

const isPostHidden = (state: AppState, id: Id) =>
  isUserBlocked(state, getPostById(state, id)?.attributes?.author ?? '')
