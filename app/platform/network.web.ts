import type * as phone from './network'

declare global {
  interface Navigator {
    /** Not in every browser, and the type of the connection only on some devices. */
    readonly connection?: EventTarget & { readonly type?: string }
  }
}

// Tests run this in plain node, which has neither page nor navigator.
const { navigator, window }: Partial<typeof globalThis> = globalThis

const read = (): phone.NetworkState => {
  const isConnected = navigator?.onLine ?? true
  return { type: isConnected ? (navigator?.connection?.type ?? 'unknown') : 'none', isConnected }
}

export const getNetworkState: typeof phone.getNetworkState = async () => read()

export const onNetworkChange: typeof phone.onNetworkChange = (listener) => {
  const report = () => listener(read())
  const sources = [
    [window, 'online'],
    [window, 'offline'],
    [navigator?.connection, 'change'],
  ] as const
  for (const [source, event] of sources) source?.addEventListener(event, report)
  report()
  return () => {
    for (const [source, event] of sources) source?.removeEventListener(event, report)
  }
}
