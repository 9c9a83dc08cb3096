import type * as phone from './memory'

/** Browsers look after their memory themselves. */
export const clearImageMemory: typeof phone.clearImageMemory = async () => false
export const watchMemory: typeof phone.watchMemory = () => () => {}
