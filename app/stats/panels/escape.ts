import type { ViewProps } from 'react-native'

/** Lets people close something by the escape gesture of screen readers, or by the Escape key in browsers. */
export const getEscapeProps = (onEscape: () => void): ViewProps => ({
  onAccessibilityEscape: onEscape,
})
