import type { ReactElement, Ref } from 'react'
import type { FlatList, FlatListProps } from 'react-native'
import Animated from 'react-native-reanimated'

export type AnimatedListProps<Item> = Omit<
  FlatListProps<Item>,
  'CellRendererComponent' | 'onScrollBeginDrag'
> & {
  ref?: Ref<FlatList<Item>>
  /** Called when a person, and not the app, begins to scroll the list. */
  onScrollBeginDrag?: () => void
}

/** A list whose scrolling can move other views: it takes the `onScroll` of a collapser. */
export const AnimatedList: <Item>(props: AnimatedListProps<Item>) => ReactElement =
  Animated.FlatList
