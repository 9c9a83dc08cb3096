import type { Action } from '../core/actions'
import type { Id, Page } from '../core/api'
import { createListStream } from '../core/listStream'
import type { Stream } from '../core/stream'
import { path } from '../core/template'
import type { AppState } from '../state'
import type { KeyedPagedSlice, PagedSlice } from '../state/list'
import { type ListRow, lists } from '../state/lists'
import { get } from '../state/records'

type ListKey = keyof typeof lists
type ListAction = Action<ListRow['get']>

const idOf = ({ meta }: ListAction): Id => ('id' in meta ? meta.id : '')

function getList(state: AppState, key: ListKey, id: Id): PagedSlice<unknown> | undefined {
  const list: PagedSlice<unknown> | KeyedPagedSlice<unknown> = state[key]
  return isPaged(list) ? list : get(list, id)
}
const isPaged = (list: object): list is PagedSlice<unknown> => 'pagination' in list

const createStream = (key: ListKey, row: ListRow) =>
  createListStream<ListRow['get'], Page<unknown>>({
    get: row.get,
    reset: row.reset,
    getPath: (action) => {
      const address = path(row.path, { id: idOf(action) })
      if (!action.page) return address
      return `${address}${address.includes('?') ? '&' : '?'}page=${action.page}`
    },
    isHeld: (state, action) =>
      !action.refreshData && !!getList(state, key, idOf(action))?.pages[action.page ?? 1],
    isAskedAnew: ({ page }) => !!row.perishable || !!page,
    onLoad: (payload, { meta }) => ({ type: row.load, payload, meta }) as Action,
    onFail: (redirect, { meta }) =>
      ({ type: row.fail, redirect: row.noAuthRedirect ? null : redirect, meta }) as Action,
  })

/** Loads the pages of every list of the table. */
const listsStream: Stream = (...app) => {
  for (const key of Object.keys(lists) as ListKey[]) createStream(key, lists[key])(...app)
}

export default listsStream
