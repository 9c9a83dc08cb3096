import { isEqual } from 'es-toolkit'
import { ALERT_RETRACT } from '../../core/actions'
import type { Id, User } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { many, type Read } from '../../core/requests/bodies'
import type { Failure } from '../../core/requests/failure'
import type { Request } from '../../core/requests/request'
import type { StoreHandle } from '../../core/store'
import type { AppState } from '../../state'
import { getCurrentUserId } from '../../state/users/me'

type Publication = { id: Id; attributes: { author?: User | null } }

type New<R> = {
  body: object
  read: Read<{ data: R }>
  /** The address of the latest ones. */
  newest: string
  hasSameText: (record: R) => boolean
}

/**
 * Sends new comments and posts. One whose answer got lost may have arrived all the same, so the next try looks for it
 * first: everybody would see it twice.
 */
export function createPublish<R extends Publication>(
  store: StoreHandle,
  request: Request,
  getHeld: (state: AppState, id: Id) => unknown,
) {
  const ask = createAsk(store, request)
  /** The last one without an answer, the state before its first try, and what its sender was told. */
  let lost: { sent: unknown; before: AppState; texts: readonly string[] } | undefined

  return async (
    address: string,
    { body, read, newest, hasSameText }: New<R>,
    onFail: (failure: Failure) => void,
  ): Promise<{ data: R } | undefined> => {
    const before = store.getState()
    const sent = [address, body]
    const tried = isEqual(lost?.sent, sent) ? lost : undefined
    if (tried) {
      store.dispatch({ type: ALERT_RETRACT, payload: tried.texts })
      // With a method, this read counts as a part of the change: when the session has ended, it opens the sign-in.
      const page = await ask(newest, { method: 'GET', read: many<R> }, onFail)
      if (!page) return
      const data = page.data.find(
        (record) =>
          record.attributes.author?.id === getCurrentUserId(before) &&
          hasSameText(record) &&
          !getHeld(tried.before, record.id),
      )
      lost = undefined
      if (data) return { data }
    }
    return ask(address, { method: 'POST', body, read }, (failure) => {
      if ([0, 408].includes(failure.status))
        lost = { sent, before: tried?.before ?? before, texts: failure.texts }
      onFail(failure)
    })
  }
}
