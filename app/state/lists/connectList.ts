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
  getListStatus,
  isLastPage,
  nextPage,
} from './listView'

/** A keyed list is shown for the record `id`. */
type Own<Key> = Key extends KeyedListKey ? { id: Id } : { id?: undefined }

/** The creator that asks for a page of the list. */
type Get<Key> = Key extends KeyedListKey
  ? (id: Id, page?: number) => Action
  : Key extends 'curatedMedia'
    ? (cursor?: string) => Action
    : (page?: number) => Action

/** Asks for the page after those that are there. `next` is what `get` takes for a page of its list. */
const createTrigger = (get: Get<AnyListKey>, next: string | number, id?: Id) => {
  const ask = get as (...place: (string | number)[]) => void
  return () => ask(...(id === undefined ? [next] : [id, next]))
}

/** For infinite scroll: gives the items of a list and their `Paging`. */
export function mapForScrollLoad<Key extends AnyListKey>(key: Key, loadMore: Get<Key>) {
  const mapState = () => {
    // One cache for each component, so that none displaces another's `onTrigger`.
    const getTrigger = lruMemoize(createTrigger)

    return (state: AppState, { id }: Own<Key>) => ({
      getTrigger,
      canLoadMore: canLoadMore(state, key, id),
      isLastPage: isLastPage(state, key, id),
      items: getItems(state, key, id),
      nextPage: nextPage(state, key, id),
      stateKey: id === undefined ? key : `${key}.${id}`,
      status: getListStatus(state, key, id),
    })
  }
  return connect(mapState, { loadMore }, (list, { loadMore }, own) => {
    const { getTrigger, canLoadMore, ...shown } = list
    const onRetry = getTrigger(loadMore, list.nextPage, own.id)
    return { ...own, ...shown, loadMore, onRetry, onTrigger: canLoadMore ? onRetry : undefined }
  })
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
