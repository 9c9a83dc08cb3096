import { isEqual } from 'es-toolkit'
import {
  AUTH_OUT,
  CONNECTION_CHANGE,
  CURATED_MEDIA_FAIL,
  CURATED_MEDIA_GET,
  CURATED_MEDIA_LOAD,
  OFFLINE_FETCH,
} from '../../core/actions'
import type { CursorPagination, Id } from '../../core/api'
import { type ByKey, get, overlay, set } from '../records'
import { slice, stay } from '../slice'

/** A feed that goes on from a cursor: each page names the one that asks for the page after it. */
export type CursorPagedSlice = {
  /** The cursors of the loaded pages, in the order of the feed. */
  readonly order: readonly string[]
  readonly pages: ByKey<readonly Id[]>
  /** Of the last page. */
  readonly pagination: CursorPagination
  readonly requesting: boolean
  readonly failed: boolean
  /** The last page waits for a connection. */
  readonly offline: boolean
}

const DEFAULT_PAGINATION = { cursor: '', more_data: true }

const INITIAL_STATE: CursorPagedSlice = {
  failed: false,
  offline: false,
  order: [],
  pages: {},
  pagination: DEFAULT_PAGINATION,
  requesting: false,
}

/** Stands for the cursor of an answer that names none. */
const START = new Date().toISOString()

/** The photos and videos that the editors chose. It begins anew at each start of the app. */
export const curatedMedia = slice<CursorPagedSlice>(INITIAL_STATE, {
  [CURATED_MEDIA_GET]: (state, { cursor = state.pagination.cursor }) =>
    overlay(state, {
      offline: false,
      // Only what continues the list lets the reader wait.
      requesting: !state.failed && cursor === (state.order.at(-1) ?? ''),
    }),
  [CURATED_MEDIA_FAIL]: (state) => overlay(state, { requesting: false, failed: !state.offline }),
  [CURATED_MEDIA_LOAD]: (state, { payload, meta }) => {
    const { order, pages } = meta.reset ? INITIAL_STATE : state
    const pagination = {
      cursor: payload.pagination?.cursor || START,
      more_data: payload.pagination?.more_data ?? true,
    }
    const { cursor } = pagination
    const items = payload.data.map(({ id }) => id)
    const isHeld = order.includes(cursor)
    return {
      ...state,
      failed: false,
      requesting: false,
      order: isHeld ? order : [...order, cursor],
      pages: isEqual(get(pages, cursor), items) ? pages : set(pages, cursor, items),
      // A held page that is loaded again doesn't send the reader back to it.
      pagination: isHeld && cursor !== order.at(-1) ? state.pagination : pagination,
    }
  },
  [CONNECTION_CHANGE]: (state, { payload }) => overlay(state, { offline: !payload }),
  [OFFLINE_FETCH]: (state, { payload }) =>
    payload.prevAction.type === CURATED_MEDIA_GET
      ? overlay(state, { offline: true, requesting: false })
      : state,
  [AUTH_OUT]: stay,
})
