import { Linking } from 'react-native'

/** Other addresses than those of the web could make the device do anything. */
export const isWebPage = (address?: string | null): address is string =>
  /^https?:\/\/[^/\s]/i.test(address ?? '')

/** Opens a page outside the app. */
export function openWebPage(address: string) {
  if (!isWebPage(address)) return
  Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
}
