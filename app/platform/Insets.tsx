import type { ReactNode } from 'react'
import { Platform } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from './device'
import { firstInsets } from './firstInsets'

/**
 * Keeps the safe area insets that the app starts with. `device` reads them as soon as it runs, and Metro lets modules
 * run late: so that happens when something in here is drawn.
 */
export function Insets({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets()
  firstInsets.value ??= insets
  return children
}

/** What lies under the tab bar now: Android's three buttons go to the side when the phone does. */
export function useBottomInset(): number {
  const { bottom } = useSafeAreaInsets()
  return Platform.OS === 'android' ? bottom : device.bottomInset
}
