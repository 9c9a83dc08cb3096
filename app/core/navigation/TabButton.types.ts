/*
 * Props of a tab button; `onPressIn` is optional, `onPress` is required.
 */
import type { ReactNode } from 'react'

export type TabButtonProps = {
  label: string
  isActive: boolean
  onPressIn?: () => void
  onPress: () => void
  children: ReactNode
}
