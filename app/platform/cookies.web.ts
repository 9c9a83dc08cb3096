import type * as phone from './cookies'

/** Scripts can't reach the service's cookies. */
export const clearCookies: typeof phone.clearCookies = async () => false
