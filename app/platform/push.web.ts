import type * as phone from './push'

/** A page needs a push service of its own, which Ombrix has not: asking for permission would promise nothing. */
export const hasPush: typeof phone.hasPush = false
export const getPushPermission: typeof phone.getPushPermission = async () => 'unavailable'
export const requestPushPermission: typeof phone.requestPushPermission = async () => 'unavailable'
export const canAskForPush: typeof phone.canAskForPush = async () => false
export const registersPushToken: typeof phone.registersPushToken = false
export const getPushToken: typeof phone.getPushToken = async () => undefined
