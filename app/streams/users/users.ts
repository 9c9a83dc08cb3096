import {
  type Action,
  USER_FAIL,
  USER_GET,
  USER_GET_BULK,
  USER_LOADED,
  USER_LOADED_BULK,
  USER_REPORT,
  USER_REPORT_DONE,
} from '../../core/actions'
import type { User } from '../../core/api'
import { createAsk, createRead, getKnownState } from '../../core/requests/ask'
import { anything, many, one } from '../../core/requests/bodies'
import { alertFailure, Failure } from '../../core/requests/failure'
import { signOutIfRefused } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { keepNewerChoices } from '../../state/newerChoices'
import { isUserReported } from '../../state/users/reportedUsers'
import { createDetailStream } from '../detailStream'

export const API = '/api/v3/users/:id'
export const API_BULK = '/api/v2/users/bulk'

/** Loads people, one or many at once, and reports those who misbehave. */
const usersStream: Stream = (actionStream, store, request) => {
  const ask = createAsk(store, request)
  const read = createRead(store, request)

  const loadUser = createDetailStream({
    get: USER_GET,
    read: one<User>,
    getPath: ({ id }) => path(API, { id }),
    onLoad: ({ data }, { id }) => ({ type: USER_LOADED, id, payload: data }),
    onFail: (failure, { id }) => ({
      type: USER_FAIL,
      id,
      isGone: failure.isGone,
      redirect: signOutIfRefused(store, failure),
    }),
  })
  loadUser(actionStream, store, request)

  async function onGetBulk({ payload: ids }: Action<typeof USER_GET_BULK>) {
    const known = getKnownState(store)
    const query = ids.map((id) => `ids[]=${encodeURIComponent(id)}`).join('&')
    const payload = await read(`${API_BULK}?${query}`, { read: many<User> })
    // Screens can do without these people.
    if (payload instanceof Failure) return
    const newest = keepNewerChoices(payload, known, store.getState())
    store.dispatch({ type: USER_LOADED_BULK, payload: newest })
  }

  async function onReport({ id, onSuccess, onReject }: Action<typeof USER_REPORT>) {
    if (isUserReported(store.getState(), id)) return onSuccess?.()
    const options = { method: 'POST', read: anything }
    const isTaken = await ask(path(`${API}/report`, { id }), options, (failure) =>
      store.dispatch(alertFailure(failure)),
    )
    if (!isTaken) return onReject?.()
    store.dispatch({ type: USER_REPORT_DONE, id })
    onSuccess?.()
  }

  actionStream.pipe(ofType(USER_GET_BULK)).subscribe(onGetBulk)
  actionStream.pipe(ofType(USER_REPORT)).subscribe(onReport)
}

export default usersStream
