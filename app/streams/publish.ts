import { ALERT_RETRACT } from '../core/actions'
import type { Id } from '../core/api'
import { createAsk } from '../core/requests/ask'
import { many, type Read } from '../core/requests/bodies'
import type { Failure } from '../core/requests/failure'
import type { Request } from '../core/requests/request'
import type { StoreHandle } from '../core/store'
import type { AppState } from '../state'

type New<R> = {
  body: object
  read: Read<{ data: R }>
  /** The address of the latest ones. */
  newest: string
  /** Whether this may be what the user has sent. */
  isSame: (record: R) => boolean
}

/**
 * Sends new comments, posts and collections. One whose answer got lost may have arrived all the same, so the next try
 * looks for it first: it would be there twice.
 */
export function createPublish<R extends { id: Id }>(
  store: StoreHandle,
  request: Request,
  getHeld: (state: AppState, id: Id) => unknown,
) {
  const ask = createAsk(store, request)
  /** Those without an answer, by sender and content: the state before the first try, and what the sender was told. */
  const lost = new Map<string, { before: AppState; texts: readonly string[] }>()

  return async (
    address: string,
    { body, read, newest, isSame }: New<R>,
    onFail: (failure: Failure) => void,
  ): Promise<{ data: R } | undefined> => {
    const before = store.getState()
    const sent = JSON.stringify([before.auth?.id, address, body])
    const tried = lost.get(sent)
    if (tried) {
      store.dispatch({ type: ALERT_RETRACT, payload: tried.texts })
      // With a method, this read counts as a part of the change: when the session has ended, it opens the sign-in.
      const page = await ask(newest, { method: 'GET', read: many<R> }, onFail)
      if (!page) return
      const data = page.data.find((record) => isSame(record) && !getHeld(tried.before, record.id))
      lost.delete(sent)
      if (data) return { data }
    }
    return ask(address, { method: 'POST', body, read }, (failure) => {
      // None came, or it was cut, or a gateway gave up: it may have arrived all the same.
      if (failure.status < 400 || [408, 502, 504].includes(failure.status))
        lost.set(sent, { before: tried?.before ?? before, texts: failure.texts })
      onFail(failure)
    })
  }
}
