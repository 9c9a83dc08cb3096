import type { Id, One, Page } from '../api'
import type { RouteName } from '../navigation/routes'

/** `retry`: the request may wait for a connection, and is repeated when the service was to blame. */
export type Retry = { retry?: true }
/** `id` names the record or the list that a request is about. */
export type Keyed = { id: Id }

/** Asks for a page; the first one without `page`. `refreshData` loads the list anew. */
export type ListRequest<M = Retry> = {
  meta?: M
  page?: number
  refreshData?: true
  /** Makes a refresh differ from the one before. */
  requestTime?: string
}
export type ListResult<R, M = Retry> = { payload: Page<R>; meta?: M }
export type ListFailure<M = Retry> = { redirect: RouteName | null; meta?: M }

export type DetailRequest = { id: Id }
export type DetailResult<R> = { id: Id; payload: One<R> }
export type DetailFailure = { id: Id }

/** One request that starts several others. */
export type FanOut = { id?: Id; meta?: Retry }
export type FanOutFailure = FanOut & { redirect: RouteName | null }

/** A change that shows at once. `undo` takes a refused one back: reducers apply it, streams ignore it. */
export type Optimistic = { undo?: true }

/** Called by the stream that serves the action. */
export type Callbacks = { onSuccess?: () => void; onReject?: () => void }

export type None = Record<never, never>
