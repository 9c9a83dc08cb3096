import { isEqual } from 'es-toolkit'
import { ALERT_ERROR, DEFAULT_ERROR_TIMEOUT, type FormError } from '../core/actions'
import { getActiveRoute } from '../core/navigation/state'
import type { StoreHandle } from '../core/store'

/** Returns a function that tells whether this screen still shows: nobody must be led away from another one. */
export function watchScreen(getState: StoreHandle['getState']) {
  const before = getActiveRoute(getState().nav)
  return () => isEqual(getActiveRoute(getState().nav), before)
}

/**
 * For requests by the form on this screen. Returns a function that takes an error and returns what the form has to show
 * of it. If the screen was left meanwhile, an alert shows the messages instead.
 */
export function watchForm(store: StoreHandle) {
  const isStillThere = watchScreen(store.getState)
  return (error: FormError): FormError => {
    if (isStillThere()) return error
    const payload = error.error_messages
    const timeout = DEFAULT_ERROR_TIMEOUT
    store.dispatch({ type: ALERT_ERROR, section: 'global', payload, timeout })
    return { ...error, error_messages: [] }
  }
}
