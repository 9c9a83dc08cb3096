import type * as phone from './haptics'

/** People don't expect a page to shake their device. */
export const playHaptic: typeof phone.playHaptic = () => {}
