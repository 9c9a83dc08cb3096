// Prefetching before the app's script runs. Only a browser's page does that: `app/shell/start/page`.

/** The prefetched answer of an address. Each is given once. */
export const takePrefetched = (_url: string): Promise<Response> | undefined => undefined

/** Removes the placeholder that the page showed meanwhile, once the app has drawn the same photographs. */
export function takeOver() {}

/** Tells the page what to prefetch at its next start: a visitor's feed in this language, or nothing. */
export function prepareNextStart(_language: string | undefined) {}

/** Milliseconds that people had waited for the page before the app's script ran. */
export const getEarlierWait = (): number => 0
