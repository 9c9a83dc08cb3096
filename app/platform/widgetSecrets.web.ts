import type * as phone from './widgetSecrets'

export const shareWithWidget: typeof phone.shareWithWidget = async () => {}
export const takeFromWidget: typeof phone.takeFromWidget = async () => {}
