import { Linking } from 'react-native'

/** Only the addresses of web pages are safe to open: others could make the device do anything. */
export const isWebPage = (address?: string | null): address is string =>
  /^https?:\/\/[^/\s]/i.test(address ?? '')

/** Whether a link in a text of the service or of a member may be opened. */
export const isLink = (address: string) => isWebPage(address) || /^(mailto|tel):./i.test(address)

/** Opens a page outside the app. */
export function openWebPage(address: string) {
  if (isWebPage(address)) openLink(address)
}

export function openLink(address: string) {
  if (!isLink(address)) return
  Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
}
