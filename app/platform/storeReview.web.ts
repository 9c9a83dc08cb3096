import type * as phone from './storeReview'

/** A page is in no store. */
export const requestReview: typeof phone.requestReview = async () => {}
