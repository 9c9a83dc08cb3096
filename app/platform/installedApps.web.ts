import type * as phone from './installedApps'

/** A page can't know which apps are installed. */
export const isAppInstalled: typeof phone.isAppInstalled = async () => false
export const wakeForVideo: typeof phone.wakeForVideo = async () => {}
