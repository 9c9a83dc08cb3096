import { AUTH_OUT, alertError, promptSignUp } from '../actions'
import type { RouteName } from '../navigation/routes'
import type { StoreHandle } from '../store'
import { t } from '../texts/translation'
import type { Failure } from './failure'

type State = Pick<StoreHandle, 'getState'>

/**
 * Detects stale answers: returns a function that tells whether the current user is still the same, be it in another
 * session.
 */
export function watchPerson({ getState }: State) {
  const getId = () => getState().auth?.id
  const id = getId()
  return () => getId() === id
}

/** The same for the session itself: a new password begins another one for the same person. */
export function watchSession({ getState }: State) {
  const getToken = () => getState().auth?.token
  const token = getToken()
  return () => getToken() === token
}

/**
 * Ends a session that the service refused, on this device only, and tells its owner. Returns the route that the failure
 * leads to.
 */
export function signOutIfRefused(store: StoreHandle, failure: Failure): RouteName | null {
  if (!failure.noAuth) return null
  // A visitor has no session to end, only to begin.
  if (store.getState().auth) {
    store.dispatch({ type: AUTH_OUT, noReq: true })
    // The sign-out clears all alerts, so this one comes after it.
    store.dispatch(alertError('global', t('streams.me.signed_out')))
  }
  return 'Auth'
}

/**
 * The same for a change that somebody has just made, and opens the sign-in. It leads back to where they were, and so does
 * a step back. Returns whether the session had ended.
 */
export function rejoinIfRefused(store: StoreHandle, failure: Failure): boolean {
  if (!signOutIfRefused(store, failure)) return false
  store.dispatch(promptSignUp())
  return true
}
