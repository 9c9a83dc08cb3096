import { difference, isEqual, union } from 'es-toolkit'
import {
  AUTH_OUT,
  CONNECTION_CHANGE,
  CURATED_MEDIA_FAIL,
  CURATED_MEDIA_GET,
  CURATED_MEDIA_LOAD,
  LIST_WAIT,
} from '../../core/actions'
import type { CursorPagination, Id } from '../../core/api'
import { type ByKey, get, overlay, set } from '../records'
import { slice, stay } from '../slice'

/** A feed with cursors in place of page numbers: each page names the one that asks for the page after it. */
export type CursorPagedSlice = {
  /** The cursors of the loaded pages, in the order of the feed. */
  readonly order: readonly string[]
  readonly pages: ByKey<readonly Id[]>
  /** Of the last page. */
  readonly pagination: CursorPagination
  /** These three say the same as those of a list with page numbers. */
  readonly requesting: boolean
  readonly failed: boolean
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
  [LIST_WAIT]: (state, { get, isWaiting }) =>
    get === CURATED_MEDIA_GET ? overlay(state, { requesting: isWaiting }) : state,
  [CURATED_MEDIA_FAIL]: (state, { isHeld }) =>
    isHeld ? state : overlay(state, { failed: !state.offline }),
  [CURATED_MEDIA_LOAD]: (state, { payload, meta }) => {
    const { order, pages } = meta.reset ? INITIAL_STATE : state
    const cursor = payload.pagination?.cursor || START
    const items = payload.data.map(({ id }) => id)
    const isHeld = order.includes(cursor)
    const last = order.at(-1)
    const loaded = { ...state, failed: false }
    const isKnown = difference(items, Object.values(pages).flat()).length === 0
    // If the page after the last one brings only known or newer media, the feed has gone round: it ends here.
    const isBack = isHeld || isKnown || Date.parse(cursor) > Date.parse(last ?? '')
    if (isBack && last !== undefined && meta.after === last) {
      return {
        ...loaded,
        pages: set(pages, last, union([...(get(pages, last) ?? [])], items)),
        pagination: { cursor: last, more_data: false },
      }
    }
    const more_data = items.length > 0 && (payload.pagination?.more_data ?? true)
    return {
      ...loaded,
      order: isHeld ? order : [...order, cursor],
      pages: isEqual(get(pages, cursor), items) ? pages : set(pages, cursor, items),
      // Loading a held page again must not change the place from which the feed goes on.
      pagination: isHeld && cursor !== last ? state.pagination : { cursor, more_data },
    }
  },
  [CONNECTION_CHANGE]: (state, { payload }) => overlay(state, { offline: !payload }),
  [AUTH_OUT]: stay,
})
