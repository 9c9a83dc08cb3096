import type { ReactElement, Ref } from 'react'
import type { FlatList, FlatListProps } from 'react-native'
import Animated from 'react-native-reanimated'

type Props<Item> = Omit<FlatListProps<Item>, 'CellRendererComponent'> & {
  ref?: Ref<FlatList<Item>>
}

/** A list whose scrolling can move other views: it takes the `onScroll` of a collapser. */
export const AnimatedList: <Item>(props: Props<Item>) => ReactElement = Animated.FlatList
