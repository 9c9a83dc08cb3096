import type { ReactNode } from 'react'
import type { NativeScrollEvent, StyleProp, ViewStyle } from 'react-native'
import type { Scroller } from '../../ui/scrolling/scroller'

type ScrollEvent = { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }

/** Its functions are memoised by whoever draws the list. */
export type LongListProps<E> = {
  /** An entry that stays the identical object is not drawn again. */
  entries: readonly E[]
  getKey: (entry: E) => string
  /** Known before the entry is drawn, with what stands between it and the next. */
  getHeight: (entry: E) => number
  drawEntry: (entry: E, index: number) => ReactNode
  /** The next entry goes to the shortest one. */
  columns?: number
  header?: ReactNode
  footer?: ReactNode
  style?: StyleProp<ViewStyle>
  onScroll?: (event: ScrollEvent) => void
  /** Someone takes hold of the list, to move it themselves. */
  onScrollBeginDrag?: () => void
  /** For a screen that moves the list itself, as when its header is dragged. */
  setScrollRef?: (scroller: Scroller | null) => void
  /** Called when the end is less than so many views away, and again when the list or the function has changed. */
  endDistance?: number
  onEndReached?: () => void
  /** Told how wide it is, before anyone sees it, and whenever that changes. */
  onWidth?: (width: number) => void
  /** Tells the entries that are in view, once someone has scrolled. */
  onViewChange?: (entries: readonly E[]) => void
  /** Tells which entry someone has scrolled to; none at the start of the list. */
  onHold?: (entry?: E) => void
  /** That entry keeps its place in the view when the layout changes, as when a phone is turned. */
  isHeld?: (entry: E) => boolean
}
