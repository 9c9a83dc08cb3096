import type { ReactNode } from 'react'
import type { NativeScrollEvent, StyleProp, ViewStyle } from 'react-native'
import type { Scroller } from '../../ui/scrolling/scroller'

type ScrollEvent = { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }

/** The component that draws the list must memoise the functions that it passes. */
export type LongListProps<E> = {
  /** An entry that stays the identical object is not drawn again. */
  entries: readonly E[]
  getKey: (entry: E) => string
  /** The height of an entry and of the gap below it. It must be known before the entry is drawn. */
  getHeight: (entry: E) => number
  drawEntry: (entry: E, index: number) => ReactNode
  /** The number of columns. Each entry goes to the one that is shortest so far. */
  columns?: number
  header?: ReactNode
  footer?: ReactNode
  style?: StyleProp<ViewStyle>
  onScroll?: (event: ScrollEvent) => void
  /** Called when a person, and not the app, begins to scroll the list. */
  onScrollBeginDrag?: () => void
  /** For a screen that moves the list itself, as when its header is dragged. */
  setScrollRef?: (scroller: Scroller | null) => void
  /** `onEndReached` is called when the end is fewer views away, and again when the list or the function changes. */
  endDistance?: number
  onEndReached?: () => void
  /** Called with the width of the list, before the list is visible and whenever the width changes. */
  onWidth?: (width: number) => void
  /** Called with the entries that are in view, once someone has scrolled. */
  onViewChange?: (entries: readonly E[]) => void
  /** Called with the entry that someone has scrolled to, and without one at the start of the list. */
  onHold?: (entry?: E) => void
  /** Whether someone has scrolled to this entry: it keeps its place in the view when the layout changes. */
  isHeld?: (entry: E) => boolean
}
