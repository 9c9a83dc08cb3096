import type { ReactNode } from 'react'

/** `children` are as many pages as `count`, side by side. */
export type RowProps = {
  count: number
  index: number
  /** Called with the index of the page that a swipe led to, once the row has come to rest. */
  onChange: (index: number) => void
  /** Called with the page that a swipe begins to uncover. Browsers know by themselves which pictures they need. */
  onReveal?: (index: number) => void
  swipeEnabled: boolean
  children: ReactNode
}
