import type * as phone from './origin'

// Tests run this in plain node, where there is no page.
export const pageOrigin: typeof phone.pageOrigin = globalThis.location?.origin
