import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { type FlatList, RefreshControl, StyleSheet, View, type ViewToken } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { PagedList } from '../../ui/loading/PagedList'
import type { PostRowsProps } from './PostRows.types'

/** A virtualised list: only the posts near the view are drawn. */
export function PostRows({
  ids,
  drawPost,
  header,
  empty,
  style,
  setScrollRef,
  onScrollBeginDrag,
  isRefreshing,
  onRefresh,
  onMove,
  onView,
  onFocus,
  ...list
}: PostRowsProps) {
  const rows = useRef<FlatList<Id>>(null)
  useImperativeHandle(
    setScrollRef,
    () => ({
      scrollTo: ({ y, animated }) => rows.current?.scrollToOffset({ offset: y, animated }),
    }),
    [],
  )
  const pairs = useViewability(onView, onFocus)
  const handleBegin = () => {
    onMove()
    onScrollBeginDrag?.()
  }
  const { paddingTop } = StyleSheet.flatten(style) ?? {}
  return (
    <PagedList
      {...list}
      ref={rows}
      items={ids}
      onScrollBeginDrag={handleBegin}
      empty={empty}
      keyExtractor={(id) => id}
      renderItem={({ item, index }) => drawPost(item, index)}
      ListHeaderComponent={<View>{header}</View>}
      contentContainerStyle={style}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={onRefresh}
          colors={[colors.white]}
          progressBackgroundColor={colors.blacker}
          tintColor={colors.blacker}
          // Shows the indicator below the header, which covers the top of the list.
          progressViewOffset={typeof paddingTop === 'number' ? paddingTop : 0}
        />
      }
      initialNumToRender={5}
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={100}
      windowSize={5}
      removeClippedSubviews
      // New posts come above the one that somebody reads. Whoever is at the very top is taken up to them.
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 0 }}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      viewabilityConfigCallbackPairs={pairs}
    />
  )
}

type Tell = PostRowsProps['onView']

/** A `FlatList` throws if it gets other pairs later, so these stay the same and call the latest handlers. */
function useViewability(onView: Tell, onFocus: Tell) {
  const latest = useRef({ onView, onFocus })
  useLayoutEffect(() => {
    latest.current = { onView, onFocus }
  })
  const [pairs] = useState(() => {
    const pair = (name: keyof typeof latest.current, share: number, time: number) => ({
      viewabilityConfig: { viewAreaCoveragePercentThreshold: share, minimumViewTime: time },
      onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<Id>[] }) =>
        latest.current[name](viewableItems.map(({ item }) => item)),
    })
    return [pair('onView', 65, 200), pair('onFocus', 50, 100)]
  })
  return pairs
}
