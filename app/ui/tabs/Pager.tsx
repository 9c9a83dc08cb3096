import type { ReactNode } from 'react'
import { useIsIdle } from '../useIsIdle'
import { Page } from './Page'
import { Row } from './Row'

type Props = {
  /** The keys of the pages, in their order. */
  keys: readonly string[]
  index: number
  /** Called with the index of the page that a swipe led to, once the pages have come to rest. */
  onChange: (index: number) => void
  /** Called on phones with the index of the page that a swipe begins to uncover. */
  onReveal?: (index: number) => void
  swipeEnabled?: boolean
  renderPage: (key: string) => ReactNode
}

/** Pages side by side, of which one shows. */
export function Pager({ keys, index, swipeEnabled = true, renderPage, ...listeners }: Props) {
  const count = keys.length
  // The other pages wait until the first one is there.
  const isIdle = useIsIdle()
  return (
    <Row {...listeners} count={count} index={index} swipeEnabled={swipeEnabled && count > 1}>
      {keys.map((key, i) => (
        <Page key={key} isCurrent={i === index} width={`${100 / count}%`}>
          {(isIdle || i === index) && renderPage(key)}
        </Page>
      ))}
    </Row>
  )
}
