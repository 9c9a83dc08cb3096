import type * as phone from './windows'

let channel: BroadcastChannel | undefined
const open = () => (channel ??= new BroadcastChannel('ombrix-session'))

export const tellOtherWindows: typeof phone.tellOtherWindows = (slice) => open().postMessage(slice)

export const onOtherWindow: typeof phone.onOtherWindow = (listener) =>
  open().addEventListener('message', ({ data }) => listener(data ?? undefined))
