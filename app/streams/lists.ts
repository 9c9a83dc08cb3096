import { type Action, POPULAR_SEARCH_GET, toAction } from '../core/actions'
import type { Id, Page } from '../core/api'
import { many, searches } from '../core/requests/bodies'
import { path } from '../core/requests/template'
import type { Stream } from '../core/stream'
import type { ListKey } from '../state/lists/list'
import { getResets, type ListRow, lists } from '../state/lists/lists'
import { getList } from '../state/lists/listView'
import { createListStream } from './listStream'

type ListAction = Action<ListRow['get']>

const idOf = ({ meta }: ListAction): Id => ('id' in meta ? meta.id : '')

/** For a page that doesn't exist, the service may send another or an empty one: then the list ends. */
function endIfStuck(payload: Page<unknown>, asked: number): Page<unknown> {
  const { data, pagination } = payload
  if (!pagination || (pagination.current_page >= asked && data.length > 0)) return payload
  return { ...payload, pagination: { ...pagination, total_pages: pagination.current_page } }
}

const createStream = (key: ListKey, row: ListRow) =>
  createListStream({
    get: row.get,
    reset: getResets(row),
    read: row.get === POPULAR_SEARCH_GET ? searches : many<unknown>,
    getPath: (action) => {
      const address = path(row.path, { id: idOf(action) })
      if (!action.page) return address
      return `${address}${address.includes('?') ? '&' : '?'}page=${action.page}`
    },
    isHeld: (state, action) =>
      !action.refreshData && !!getList(state, key, idOf(action)).pages[action.page ?? 1],
    isNext: (state, { page = 1, ...action }) =>
      page === 1 || !!getList(state, key, idOf(action)).pages[page - 1],
    isAskedAnew: ({ page }) => !!row.perishable || !!page,
    onLoad: (loaded, { page = 1, meta, userRefresh }) =>
      toAction(row.load, {
        payload: endIfStuck(loaded, page),
        meta,
        ...(userRefresh && { userRefresh }),
      }),
    onFail: (failure, { meta }) =>
      toAction(row.fail, { ...failure, ...(row.noAuthRedirect && { redirect: null }), meta }),
  })

/** Loads the pages of every list of the table. */
const listsStream: Stream = (...app) => {
  for (const key of Object.keys(lists) as ListKey[]) createStream(key, lists[key])(...app)
}

export default listsStream
