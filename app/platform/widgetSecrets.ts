import { NativeModules, Platform } from 'react-native'
import * as Keychain from 'react-native-keychain'

/** Leaves a text for the home-screen widget, which runs outside the app. `accessGroup` is the keychain's part that both may read. */
export async function shareWithWidget(name: string, value: string, accessGroup: string) {
  if (Platform.OS === 'ios') await Keychain.setInternetCredentials(name, '', value, { accessGroup })
  else await NativeModules['PrivateStoreModule'].setEntry(name, value)
}

export async function takeFromWidget(name: string, accessGroup: string) {
  if (Platform.OS === 'ios') await Keychain.resetInternetCredentials({ server: name, accessGroup })
  else await NativeModules['PrivateStoreModule'].setEntry(name, '')
}
