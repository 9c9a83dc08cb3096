import type { ReactNode } from 'react'

export type TabButtonProps = {
  /** For a tab that its words don't name. */
  label?: string
  isActive: boolean
  /** Takes room for what it holds, instead of an equal share of the bar. */
  isFitted?: boolean
  onPressIn?: () => void
  onPress: () => void
  children: ReactNode
}
