import type * as phone from './leaving'

/** Lets the browser ask before the page is closed or loaded anew, while there is something to lose. */
export const askBeforeLeaving: typeof phone.askBeforeLeaving = (isBusy) =>
  globalThis.addEventListener?.('beforeunload', (event) => {
    if (isBusy()) event.preventDefault()
  })
