import type * as phone from './ShareIntakeListener'

/** No app shares its files with a page. */
export const ShareIntakeListener: typeof phone.ShareIntakeListener = () => null
