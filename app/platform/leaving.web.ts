import type * as phone from './leaving'

/**
 * Lets the browser ask before the page is closed or reloaded, while there is something to lose. Returns an unsubscribe
 * function.
 */
export const askBeforeLeaving: typeof phone.askBeforeLeaving = (isBusy) => {
  const listener = (event: Event) => {
    if (isBusy()) event.preventDefault()
  }
  globalThis.addEventListener?.('beforeunload', listener)
  return () => globalThis.removeEventListener?.('beforeunload', listener)
}
