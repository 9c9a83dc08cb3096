import { Platform } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from './device'

/** The height of the system's bar under the tab bar. It changes when an Android phone turns: its buttons go to the side. */
export function useBottomInset(): number {
  const { bottom } = useSafeAreaInsets()
  return Platform.OS === 'android' ? bottom : device.bottomInset
}
