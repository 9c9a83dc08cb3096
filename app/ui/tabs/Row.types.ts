import type { ReactNode } from 'react'

/** `children` are as many pages as `count`, side by side. */
export type RowProps = {
  count: number
  index: number
  /** Tells the page that a swipe led to, once it has come to rest there. */
  onChange: (index: number) => void
  /** Tells the page that a finger begins to show. A browser sees by itself which pictures it needs. */
  onReveal?: (index: number) => void
  swipeEnabled: boolean
  children: ReactNode
}
