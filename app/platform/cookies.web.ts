import type * as phone from './cookies'

/** Browsers keep the cookies of a service from scripts. */
export const clearCookies: typeof phone.clearCookies = async () => false
