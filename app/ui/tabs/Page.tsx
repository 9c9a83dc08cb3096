import type { ReactNode } from 'react'
import { View } from 'react-native'

export type PageProps = {
  /** Only the page that shows can be reached by keyboards and screen readers. */
  isCurrent: boolean
  width: `${number}%`
  children: ReactNode
}

export const Page = ({ isCurrent, width, children }: PageProps) => (
  <View
    accessibilityElementsHidden={!isCurrent}
    importantForAccessibility={isCurrent ? 'auto' : 'no-hide-descendants'}
    style={{ width }}
  >
    {children}
  </View>
)
