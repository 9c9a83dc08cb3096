import { type Action, ME_FAIL, ME_GET, ME_LOADED, ME_OK } from '../core/actions'
import type { CurrentUser, One } from '../core/api'
import { Failure } from '../core/failure'
import { setKeychainValue } from '../core/keychain'
import { signOutIfRefused, watchSession } from '../core/session'
import { ofType, type Stream } from '../core/stream'

export const API = '/api/v2/me'

/** Keeps the signed-in user's own profile in step with the back end. */
const meStream: Stream = (actionStream, store, request) => {
  async function onGet({ refresh }: Action<typeof ME_GET>) {
    const { attributes, fresh } = store.getState().me
    if (fresh && attributes.confirmed && !refresh) return store.dispatch({ type: ME_OK })

    const isSameSession = watchSession(store)
    const answer = await request.json<One<CurrentUser>>(API)
    // The next person must not see this one's profile.
    if (!isSameSession()) return
    if (answer instanceof Failure) {
      const redirect = signOutIfRefused(store, answer)
      return store.dispatch({ type: ME_FAIL, payload: answer.error, redirect })
    }
    store.dispatch({ type: ME_LOADED, payload: answer.data })
    await setKeychainValue({ type: 'user', value: store.getState().auth?.token })
    store.dispatch({ type: ME_OK })
  }

  actionStream.pipe(ofType(ME_GET)).subscribe(onGet)
}

export default meStream
