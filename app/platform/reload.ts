/**
 * Reloads the page, and with it the latest version of the app: the host may no longer have the code that an older
 * version has yet to load. Phones have no page.
 */
export const reloadPage: (() => void) | undefined = undefined
