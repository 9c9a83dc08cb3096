import { uniq } from 'es-toolkit'
import { type Action, toAction } from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import type { ListKey } from '../state/lists/list'
import { lists } from '../state/lists/lists'
import { getList } from '../state/lists/listView'

/**
 * The requests that bring back an item which a list drops too early: for the first page, which counts, and for the one
 * that shows the item. Ask before it goes. `id` tells whose list it is, where each record has one.
 */
export function getRereads(state: AppState, key: ListKey, items: readonly Id[], id?: Id): Action[] {
  const shown = Object.entries(getList(state, key, id).pages)
    .filter(([, page]) => items.some((item) => page.includes(item)))
    .map(([page]) => Number(page) || 1)
  const meta = { ...(id && { id }), retry: true }
  return uniq([1, ...shown]).map((page) => toAction(lists[key].get, { meta, page, again: true }))
}
