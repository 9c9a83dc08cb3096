/** An answer to what the page asked before the app was there. Each is given once. */
export const takeFirstAnswer = (_url: string): Promise<Response> | undefined => undefined

/** Lets the app take the place of the photographs that the page showed meanwhile. */
export function takeOver() {}

/** Tells the page what to ask at its next start: a visitor's feed in this language, or nothing. */
export function prepareNextStart(_language: string | undefined) {}

/** Milliseconds that people have waited for the app before it could count them. */
export const getEarlierWait = (): number => 0
