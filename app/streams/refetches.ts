import { chunk, uniq } from 'es-toolkit'
import { type Action, getUsers, MEDIA_GET_MULTI, toAction } from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import { getIds } from '../state/entities'
import type { ListKey } from '../state/lists/list'
import { lists } from '../state/lists/lists'
import { getList, isLastPage } from '../state/lists/listView'

/**
 * The refetches that bring back an item when its optimistic removal is refused: of the first page, which has the
 * totals, and of the one that shows the item. Call this before the removal. `id` names the owner of a keyed list.
 */
export function getRefetches(
  state: AppState,
  key: ListKey,
  items: readonly Id[],
  id?: Id,
): Action[] {
  const shown = Object.entries(getList(state, key, id).pages)
    .filter(([, page]) => items.some((item) => page.includes(item)))
    .map(([page]) => Number(page) || 1)
  return uniq([1, ...shown]).map((page) => refetch(key, page, id))
}

/**
 * The refetch that follows a deletion: all later items have moved up, so the next page would skip the one that now ends
 * the last page.
 */
export function getRefill(state: AppState, key: ListKey, id?: Id): Action[] {
  const { pages, pagination } = getList(state, key, id)
  const last = pagination.current_page
  return pages[last] && !isLastPage(state, key, id) ? [refetch(key, last, id)] : []
}

/** A list that is held stays as it is until the answer comes. */
export const refetch = (key: ListKey, page: number, id?: Id): Action =>
  toAction(lists[key].get, { meta: { ...(id && { id }), retry: true }, page, refetch: true })

/** How many records are asked for in one go. */
const MAX_IDS = 100

/** The requests for what a visitor has seen so far: whoever signs in likes some of it, and follows some of the people. */
export const getSeen = ({ media, users }: AppState): Action[] => [
  ...chunk(getIds(media), MAX_IDS).map((ids) => ({ type: MEDIA_GET_MULTI, ids }) as const),
  ...chunk(getIds(users), MAX_IDS).map(getUsers),
]
