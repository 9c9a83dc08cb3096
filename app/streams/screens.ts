import { isEqual } from 'es-toolkit'
import { ALERT_ERROR, DEFAULT_ERROR_TIMEOUT, type FormError } from '../core/actions'
import { getActiveRoute } from '../core/navigation/state'
import type { StoreHandle } from '../core/store'

/** Tells later whether the user is still where they are now. Nobody is led away from another screen. */
export function watchScreen(getState: StoreHandle['getState']) {
  const before = getActiveRoute(getState().nav)
  return () => isEqual(getActiveRoute(getState().nav), before)
}

/**
 * For what the form on this screen sends. Gives what is left for the form to say of a refusal: whoever is elsewhere by
 * then is told there.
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
