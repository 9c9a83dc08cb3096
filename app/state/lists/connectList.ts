import { uniq } from 'es-toolkit'
import { lruMemoize } from 'reselect'
import type { Action } from '../../core/actions'
import type { Id } from '../../core/api'
import type { Dispatch } from '../../core/store'
import type { AppState } from '..'
import { connect } from '../connect'
import { getPage, type KeyedListKey, type PlainListKey } from './list'
import {
  type AnyListKey,
  canLoadMore,
  getItems,
  getOffline,
  getRequesting,
  isLastPage,
  nextPage,
} from './listView'

/** A list that each record has is shown for the record `id`. */
type Own<Key> = Key extends KeyedListKey ? { id: Id } : { id?: undefined }

/** The creator that asks for a page of the list. */
type Get<Key> = Key extends KeyedListKey
  ? (id: Id, page?: number) => Action
  : Key extends 'curatedMedia'
    ? (cursor?: string) => Action
    : (page?: number) => Action

/** Asks for the page after those that are there. `next` is what `get` takes for a page of its list. */
const createTrigger = (get: Get<AnyListKey>, next: string | number, isLast: boolean, id?: Id) => {
  const ask = get as (...place: (string | number)[]) => void
  return () => {
    if (!isLast) ask(...(id === undefined ? [next] : [id, next]))
  }
}

/** For a list that goes on while it is scrolled: it calls `onTrigger` near its end while `isReady`. */
export function mapForScrollLoad<Key extends AnyListKey>(key: Key, loadMore: Get<Key>) {
  const mapState = () => {
    // One for each component, so that none displaces another's `onTrigger`.
    const getTrigger = lruMemoize(createTrigger)

    return (state: AppState, { id }: Own<Key>) => ({
      getTrigger,
      isLastPage: isLastPage(state, key, id),
      isOffline: getOffline(state, key, id),
      isReady: canLoadMore(state, key, id),
      isWorking: getRequesting(state, key, id),
      items: getItems(state, key, id),
      nextPage: nextPage(state, key, id),
      stateKey: id === undefined ? key : `${key}.${id}`,
    })
  }
  return connect(mapState, { loadMore }, ({ getTrigger, ...list }, { loadMore }, own) => ({
    ...own,
    ...list,
    loadMore,
    onTrigger: getTrigger(loadMore, list.nextPage, list.isLastPage, own.id),
  }))
}

/** Only the items. */
export const mapItems = <Key extends AnyListKey>(key: Key) =>
  connect((state: AppState, { id }: Own<Key>) => ({ items: getItems(state, key, id) }))

type Paged = { page?: number }

/** For a list that shows one page at a time. */
export const mapPagination = <Key extends PlainListKey>(key: Key, get: Get<Key>) => ({
  connectList: connect(() => {
    const getItems = lruMemoize((page: number | undefined, pages) => uniq(getPage(page, pages)))
    return (state: AppState, { page }: Paged) => ({ items: getItems(page, state[key].pages) })
  }),
  connectNav: connect((state: AppState) => ({ pages: state[key].pagination.total_pages || 1 })),
  connectLoad: connect(null, (dispatch: Dispatch) => ({
    onMount: () => dispatch(get()),
    onUpdate: (before: Paged, { page }: Paged) => {
      if (page !== before.page) dispatch(get(page))
    },
  })),
})
