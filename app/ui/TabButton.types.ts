import type { ReactNode } from 'react'

export type TabButtonProps = {
  label: string
  isActive: boolean
  /** Takes room for what it holds, instead of an equal share of the bar. */
  isFitted?: boolean
  onPressIn?: () => void
  onPress: () => void
  children: ReactNode
}
