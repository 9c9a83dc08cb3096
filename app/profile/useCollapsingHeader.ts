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
/** Some members turn out to have posts, and a tab more, only when their record arrives. */
const MAX_TABS = 4
/** The name comes when the profile block's own has gone. */
const NAME_START = 50

type Options = {
  /** The tabs, and which of them shows. */
  keys: readonly string[]
  index: number
  isLandscape: boolean
  /** Stands for the height of the profile block until that is measured. */
  firstHeight: number
  /** How much sooner than the profile block the tab bar has arrived. */
  tabsAhead: number
}

/**
 * The motion of a profile: the profile block shrinks and the tab bar rises while the list of the active tab scrolls, and
 * a drag on either scrolls that list.
 */
export function useCollapsingHeader(options: Options) {
  const { keys, index, isLandscape, firstHeight, tabsAhead } = options
  // The tab bar would lie across a profile block that is measured late.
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
    /** For the profile block. */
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
    /** For what gives the name its place. Never quite gone, it can still be pressed. */
    menuOpacity: useInterpolated(offset, [0, NAME_START], [1, 0.01]),
    spinnerShift: useInterpolated(pull, [0, PULL], [-200, 0]),
  }
}
