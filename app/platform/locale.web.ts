import type * as phone from './locale'

export const getDeviceLocale: typeof phone.getDeviceLocale = () => navigator.language
