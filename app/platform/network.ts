import NetInfo from '@react-native-community/netinfo'

/** `type` is a word such as "wifi", "cellular" or "none"; `isConnected` is null while the device can't tell. */
export type NetworkState = { type: string; isConnected: boolean | null }

// The package would ask a foreign server whether the internet answers; the app asks its own service.
NetInfo.configure({ reachabilityShouldRun: () => false })

/** Asks the device anew: what it reported last may be from before a pause in the background. */
export const getNetworkState = (): Promise<NetworkState> => NetInfo.refresh()

/** Calls the listener at once and on every change. Returns an unsubscribe function. */
export const onNetworkChange = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener)
