import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ViewToken,
} from '@shopify/flash-list'
import {
  type ComponentType,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useEndReached } from '../../ui/scrolling/useEndReached'
import type { LongListProps } from './LongList.types'

/** Accepts the `onScroll` of a collapser. `createAnimatedComponent` loses the type of the entries. */
const AnimatedFlashList = Animated.createAnimatedComponent(
  FlashList as ComponentType<FlashListProps<unknown>>,
) as <E>(props: FlashListProps<E> & { ref: Ref<FlashListRef<E>> }) => ReactElement

/** The list keeps its place when entries are added above. At its very top, it goes up to them. */
const keptPlace = { autoscrollToTopThreshold: 0 }
const viewability = { itemVisiblePercentThreshold: 25, waitForInteraction: true }

/** A virtualised list: of thousands of entries, only those near the view are drawn. */
export function LongList<E>({
  entries,
  getKey,
  getHeight,
  drawEntry,
  columns = 1,
  header,
  footer,
  style,
  onScroll,
  onScrollBeginDrag,
  setScrollRef,
  endDistance = 4,
  onEndReached,
  onWidth,
  onViewChange,
  onHold,
  isHeld,
}: LongListProps<E>) {
  const list = useRef<FlashListRef<E>>(null)
  useImperativeHandle(
    setScrollRef,
    () => ({
      scrollTo: ({ y, animated }) => list.current?.scrollToOffset({ offset: y, animated }),
    }),
    [],
  )
  const handleEnd = useEndReached(entries, onEndReached)
  const [start] = useState(() => (isHeld ? entries.findIndex(isHeld) : -1))
  const handleViewChange = ({ viewableItems }: { viewableItems: ViewToken<E>[] }) => {
    onViewChange?.(viewableItems.map(({ item }) => item))
    onHold?.(viewableItems[0]?.item)
  }
  return (
    <AnimatedFlashList
      ref={list}
      data={entries}
      // The height includes the gap below the entry.
      renderItem={({ item, index }) => (
        <View style={{ minHeight: getHeight(item) }}>{drawEntry(item, index)}</View>
      )}
      keyExtractor={getKey}
      initialScrollIndex={start < 0 ? undefined : start}
      numColumns={columns}
      masonry={columns > 1}
      ListHeaderComponent={<View>{header}</View>}
      ListFooterComponent={<View>{footer}</View>}
      contentContainerStyle={style}
      onScroll={onScroll}
      onScrollBeginDrag={onScrollBeginDrag}
      onLayout={({ nativeEvent }) => onWidth?.(nativeEvent.layout.width)}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={keptPlace}
      keyboardDismissMode="on-drag"
      onEndReachedThreshold={endDistance}
      onEndReached={handleEnd}
      viewabilityConfig={viewability}
      onViewableItemsChanged={handleViewChange}
    />
  )
}
