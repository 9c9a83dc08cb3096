import { useEffect, useLayoutEffect, useState } from 'react'
import { useInterpolated } from '../ui/scrolling/sharedNumber'
import { useTabScrolls } from '../ui/scrolling/useTabScrolls'
import { units } from '../ui/theme/units'
import { createHeaderScroll, PULL } from './createHeaderScroll'
import { useHeight } from './useHeight'

/** What stays of the profile block behind the tab bar's round corners. */
const REMAINING_HEIGHT = units.cardSpacing
/** The tab bar begins this much above its place. */
const LIFT = 40
/** The greatest number of tabs: a member's tab of posts may only appear when their record has loaded. */
const MAX_TABS = 4
/** How far the list is scrolled when the name in the profile block has gone, and the one in the header bar appears. */
const NAME_START = 50

type Options = {
  /** The tabs, and which of them shows. */
  keys: readonly string[]
  index: number
  isLandscape: boolean
  /** Stands for the height of the profile block until that is measured. */
  firstHeight: number
  /** By how many points of scrolling the tab bar reaches its place before the profile block has collapsed. */
  tabsAhead: number
}

/**
 * The motion of a profile: the profile block shrinks and the tab bar rises while the list of the active tab scrolls, and
 * a drag on either scrolls that list.
 */
export function useCollapsingHeader(options: Options) {
  const { keys, index, isLandscape, firstHeight, tabsAhead } = options
  // If the profile block were measured late, the tab bar would lie across it at first.
  const { height, measured } = useHeight(firstHeight)
  const [scroll] = useState(createHeaderScroll)
  const { offset, pull } = scroll
  const scrolls = useTabScrolls(MAX_TABS, scroll)

  useLayoutEffect(
    () => scroll.setHeight(isLandscape ? null : height),
    [scroll, isLandscape, height],
  )
  const key = keys[index] ?? ''
  useLayoutEffect(() => scroll.show(key, index), [scroll, key, index])
  useEffect(() => scroll.stop, [scroll])

  return {
    scroll,
    height,
    /** Props for the profile block, by which it is measured. */
    measured,
    getOnScroll: (tab: string) => scrolls[keys.indexOf(tab)],

    blockCut: useInterpolated(offset, [0, height], [0, height - REMAINING_HEIGHT]),
    tabsShift: useInterpolated(
      offset,
      [0, height - tabsAhead],
      [-LIFT, -(height + REMAINING_HEIGHT)],
    ),
    nameShift: useInterpolated(offset, [NAME_START, height], [-100, 0]),
    nameOpacity: useInterpolated(offset, [NAME_START, height], [0, 1]),
    /** The opacity of the menu, which makes room for the name. Above 0, the menu can still be pressed. */
    menuOpacity: useInterpolated(offset, [0, NAME_START], [1, 0.01]),
    spinnerShift: useInterpolated(pull, [0, PULL], [-200, 0]),
  }
}
