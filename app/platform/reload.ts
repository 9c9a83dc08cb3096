/**
 * Loads the page anew, with the latest version of the app: what an older one has yet to fetch may be gone from its host.
 * Phones have no page.
 */
export const reloadPage: (() => void) | undefined = undefined
