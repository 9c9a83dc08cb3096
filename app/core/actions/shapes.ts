import type { Id, One, Page } from '../api'
import type { RouteName } from '../navigation/routes'

export type None = Record<never, never>

/** `id` names the record or the list that an action is about. */
export type Keyed = { id: Id }

/** Why a record isn't there: the service no longer has it, or only couldn't tell. */
export type RecordFailure = Keyed & { isGone?: boolean }

/** `retry`: the request may wait for a connection, and is repeated when the service was to blame. */
export type Retry = { retry?: true }

/** Asks for one record, or for all that its screen shows. */
export type RecordRequest = Keyed & { meta?: Retry }

/** Moves to a route; null stays. */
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
  /** Makes a refresh differ from the one before. */
  requestTime?: string
}
export type ListResult<R, Meta = Retry> = { payload: Page<R>; meta: Meta; userRefresh?: true }
/** `isHeld`: the page is there from before, and nobody waits for the new one. */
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
