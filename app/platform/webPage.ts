import { Linking } from 'react-native'

/** Other addresses than those of the web could make the device do anything. */
export const isWebPage = (address?: string | null): address is string =>
  /^https?:\/\/[^/\s]/i.test(address ?? '')

/** What a text of the service or of members may lead to. */
export const isLink = (address: string) => isWebPage(address) || /^(mailto|tel):./i.test(address)

/** Opens a page outside the app. */
export function openWebPage(address: string) {
  if (isWebPage(address)) openLink(address)
}

export function openLink(address: string) {
  if (!isLink(address)) return
  Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
}
