import type { Id } from '../api'

/** Factories for action creators that request records and lists. Without `page`: the first one, unless it is held. */

const paged = (page?: number) => (page ? { page } : {})
const refreshed = { page: 1, refetch: true, userRefresh: true } as const
/** For a list whose held pages are dropped before it loads. */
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
