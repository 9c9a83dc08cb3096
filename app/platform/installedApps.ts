import { Linking } from 'react-native'

/** Tells whether an app on this device opens the address, such as "plimoeditor://open". */
export const isAppInstalled = (address: string): Promise<boolean> =>
  Linking.canOpenURL(address).catch(() => false)
