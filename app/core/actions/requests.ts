import type { Id } from '../api'

/** Makers of the creators that ask for records and lists. Without a page, for a list's first, if it isn't held. */

const paged = (page?: number) => (page ? { page } : {})
const refreshed = { page: 1, refetch: true, userRefresh: true } as const
/** For a list that is never shown as it was. */
export const fromScratch = () =>
  ({ page: 1, refreshData: true, requestTime: new Date().toUTCString() }) as const

export const recordGetter =
  <T extends string>(type: T) =>
  (id: Id) =>
    ({ type, id, meta: { retry: true } }) as const

export const listGetter =
  <T extends string>(type: T) =>
  (page?: number) =>
    ({ type, meta: { retry: true }, ...paged(page) }) as const

export const listRefresher =
  <T extends string>(type: T) =>
  () =>
    ({ type, meta: { retry: true }, ...refreshed }) as const

export const keyedListGetter =
  <T extends string>(type: T) =>
  (id: Id, page?: number) =>
    ({ type, meta: { id, retry: true }, ...paged(page) }) as const

export const keyedListRefresher =
  <T extends string>(type: T) =>
  (id: Id) =>
    ({ type, meta: { id, retry: true }, ...refreshed }) as const
