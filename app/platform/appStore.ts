import { Linking, Platform } from 'react-native'

/** Opens a page in the store of this device. Browsers open the page for iOS. */
export async function openStore(page: { android: string; ios: string }): Promise<void> {
  const address = Platform.OS === 'android' ? page.android : page.ios
  await Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
}
