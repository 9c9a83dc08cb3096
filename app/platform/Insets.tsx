import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { firstInsets } from './firstInsets'

/**
 * Keeps the safe area insets that the app starts with. `device` reads them as soon as it runs, so it must run when
 * something in here is drawn, and not before: this module must not import it. `scripts/startRelease.mjs` checks that.
 */
export function Insets({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets()
  firstInsets.value ??= insets
  return children
}
