import type { Id, One, Page } from '../api'
import type { RouteName } from '../navigation/routes'

export type None = Record<never, never>

/** `id` names the record or the list that an action is about. */
export type Keyed = { id: Id }

/** `isGone`: the service no longer has the record. Without it, the request failed for another reason. */
export type RecordFailure = Keyed & { isGone?: boolean }

/** `retry`: the request waits while the device is offline, and is repeated after a failure of the service. */
export type Retry = { retry?: true }

/** Asks for one record, or for all that its screen shows. */
export type RecordRequest = Keyed & { meta?: Retry }

/** Navigates to a route; null stays on the present one. */
export type Redirect = { redirect: RouteName | null }

/** Asks for a page; the first one without `page`. `meta` travels with the request to its result. */
export type ListRequest<Meta = Retry> = {
  meta: Meta
  page?: number
  /** Drops what is held and loads anew. */
  refreshData?: true
  /** Refetches a page that is held. Until the answer comes, the list stays as it is. */
  refetch?: true
  /** The user refreshes the whole list: the answer takes its place, and they are told if none comes. */
  userRefresh?: true
  /** Makes each refresh different, so that it doesn't count as a duplicate of the one before. */
  requestTime?: string
}
export type ListResult<R, Meta = Retry> = { payload: Page<R>; meta: Meta; userRefresh?: true }
/** `isHeld`: the list shows the page from before, so it needn't show the failure. */
export type ListFailure<Meta = Retry> = Redirect & { meta: Meta; isHeld?: boolean }

/** The same for a list that belongs to a record: a person's likes, a post's comments. */
export type KeyedListRequest = ListRequest<Keyed & Retry>
export type KeyedListResult<R> = ListResult<R, Keyed & Retry>
export type KeyedListFailure = ListFailure<Keyed & Retry>

export type DetailResult<R> = Keyed & { payload: One<R> }

/** A change that shows at once. `undo` takes a refused one back: reducers apply it, streams ignore it. */
export type Optimistic = { undo?: true }

/** Called by the stream that serves the action. */
export type Callbacks = { onSuccess?: () => void; onReject?: () => void }
