/** The load status of what a screen shows: a record, or a list and its next page. */
export type LoadStatus =
  /** Nobody has asked for it. */
  | 'idle'
  | 'loading'
  /** It comes when there is a connection again. */
  | 'offline'
  | 'failed'
  /** There is more, which can be asked for. */
  | 'ready'
  /** Everything is loaded. */
  | 'complete'

/** What every connector of a list gives, and everything that shows one takes. */
export type Paging = {
  status: LoadStatus
  /** Asks again for what failed. */
  onRetry: () => void
  /** Asks for the next page; missing while there is none to ask for. */
  onTrigger?: () => void
}
