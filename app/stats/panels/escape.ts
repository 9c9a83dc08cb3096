import type { ViewProps } from 'react-native'

/** Lets those who go without fingers or a mouse leave what they have opened: screen readers have a gesture for it. */
export const getEscapeProps = (onEscape: () => void): ViewProps => ({
  onAccessibilityEscape: onEscape,
})
