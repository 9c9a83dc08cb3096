import type { ReactNode } from 'react'

export type TabButtonProps = {
  /** What screen readers call a tab whose text doesn't name it, such as an icon. */
  label?: string
  isActive: boolean
  /** Makes the tab as wide as its content, instead of an equal share of the bar. */
  isFitted?: boolean
  onPressIn?: () => void
  onPress: () => void
  children: ReactNode
}
