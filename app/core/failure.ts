import { isString } from 'es-toolkit'
import { AUTH_OUT, type FormError } from './actions'
import type { ErrorBody } from './api'
import type { RouteName } from './navigation/routes'
import type { StoreHandle } from './store'

/** Why a call to the API has no result. */
export class Failure {
  readonly error: FormError

  constructor(
    body: ErrorBody = {},
    /** Of the answer; 0 when none came. */
    readonly status = 0,
    /** The service no longer accepts the session that the app has now. */
    readonly noAuth = false,
  ) {
    const { error_messages, error, message } = body
    const texts = [error_messages ?? error ?? message].flat().filter(isString)
    this.error = { ...body, error_messages: texts.length ? texts : [SORRY] }
  }

  /** The service was to blame: the same request may succeed later. */
  get mayPass() {
    return this.status === 408 || this.status >= 500
  }
}

const SORRY = 'Sorry, something went wrong. Please try again.'

/** Ends a session that the service refused, on this device only. Gives the route that the failure leads to. */
export function signOutIfRefused({ dispatch }: StoreHandle, failure: Failure): RouteName | null {
  if (!failure.noAuth) return null
  dispatch({ type: AUTH_OUT, noReq: true })
  return 'Auth'
}
