import type * as phone from './installedApps'

/** A page isn't told. */
export const isAppInstalled: typeof phone.isAppInstalled = async () => false
export const wakeForVideo: typeof phone.wakeForVideo = async () => {}
