import { useSyncExternalStore } from 'react'
import { View } from 'react-native'
import type * as phone from './KeyboardFrame'

/** The visible part of the page. Browsers don't report a keyboard: this part only gets smaller. */
const visible = globalThis.visualViewport

function getCovered() {
  // Zooming in makes the visible part smaller, too, without any keyboard.
  if (!visible || visible.scale > 1) return 0
  const { clientHeight } = document.documentElement
  return Math.max(0, Math.round(clientHeight - visible.height - visible.offsetTop))
}

function onChange(listener: () => void) {
  visible?.addEventListener('resize', listener)
  visible?.addEventListener('scroll', listener)
  return () => {
    visible?.removeEventListener('resize', listener)
    visible?.removeEventListener('scroll', listener)
  }
}

export const KeyboardFrame: typeof phone.KeyboardFrame = ({ style, children }) => {
  const paddingBottom = useSyncExternalStore(onChange, getCovered)
  return <View style={[style, { paddingBottom }]}>{children}</View>
}
