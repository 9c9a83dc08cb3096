import { Linking } from 'react-native'

/** Tells whether an app on this device opens the address, such as "plimoeditor://open". */
export const isAppInstalled = (address: string): Promise<boolean> =>
  Linking.canOpenURL(address).catch(() => false)

/** Opens another app by its address, or the store at one of its pages. */
export const openApp = (address: string): Promise<void> =>
  Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
