import { createContext, type ReactNode, useMemo } from 'react'
import { units } from '../theme/units'
import { type CollapserProps, createCollapser } from './createCollapser'
import { makeMoving } from './moving'

type TabScroll = Omit<CollapserProps, 'show'>

/** The scrolling of screens whose head makes room for their lists, such as Home. */
export const TabScrollContext = createContext<TabScroll>({
  clampedScroll: makeMoving(0),
  collapserTranslate: makeMoving(0),
  collapserOpacity: makeMoving(1),
  onScroll() {},
})

type Props = CollapserProps & { children: ReactNode }

function Provider({
  clampedScroll,
  collapserTranslate,
  collapserOpacity,
  onScroll,
  children,
}: Props) {
  const scroll = useMemo(
    () => ({ clampedScroll, collapserTranslate, collapserOpacity, onScroll }),
    [clampedScroll, collapserTranslate, collapserOpacity, onScroll],
  )
  return <TabScrollContext value={scroll}>{children}</TabScrollContext>
}

export const TabScrollWrap = createCollapser(Provider, units.size.nav + units.size.bottomInset, {
  position: 'bottom',
})
