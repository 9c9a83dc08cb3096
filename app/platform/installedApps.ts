import { Linking, Platform } from 'react-native'

/**
 * Tells whether an app on this device opens the address, such as "plimoeditor://open". Phones answer no
 * for every scheme that `app.json` doesn't list.
 */
export const isAppInstalled = (address: string): Promise<boolean> =>
  Linking.canOpenURL(address).catch(() => false)

/** Android can hand a video only to an app that is running, so this opens the app by its address. */
export async function wakeForVideo(address: string): Promise<void> {
  if (Platform.OS !== 'android') return
  await Linking.openURL(address).catch((error) => console.error(`${address} did not open:`, error))
}
