import type { ReactElement, Ref } from 'react'
import type { FlatList, FlatListProps, ScrollView, ScrollViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

type ListProps<Item> = Omit<FlatListProps<Item>, 'CellRendererComponent'> & {
  ref?: Ref<FlatList<Item>>
}

/** A list whose scrolling can move other views: it takes the `onScroll` of a collapser. */
export const AnimatedList: <Item>(props: ListProps<Item>) => ReactElement = Animated.FlatList

export const AnimatedScrollView: (
  props: ScrollViewProps & { ref?: Ref<ScrollView> },
) => ReactElement = Animated.ScrollView
