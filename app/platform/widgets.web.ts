import type * as phone from './widgets'

/** Pages have no widgets. */
export const getWidgets: typeof phone.getWidgets = async () => undefined
