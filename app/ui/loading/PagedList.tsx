import { type ReactNode, type Ref, useRef } from 'react'
import { type FlatList, type LayoutChangeEvent, StyleSheet } from 'react-native'
import type { Paging } from '../../state/loadStatus'
import { AnimatedList, type AnimatedListProps } from '../scrolling/AnimatedList'
import { useEndReached } from '../scrolling/useEndReached'
import { LoadFoot } from './LoadFoot'
import { LoadState } from './LoadState'

type OwnProps<Item> = Paging & {
  items: readonly Item[]
  /** Shown when everything has loaded, and the list is empty. */
  empty: ReactNode
  footer?: ReactNode
  /** Why it failed, where more is known. */
  reason?: string
  /** On a dark ground. */
  darkMode?: boolean
  ref?: Ref<FlatList<Item>>
}

type Props<Item> = OwnProps<Item> &
  Omit<
    AnimatedListProps<Item>,
    'data' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent'
  >

/** Cards one below the other, with infinite scrolling. It takes what the list's connector gives. */
export function PagedList<Item>({
  items,
  status,
  onRetry,
  onTrigger,
  empty,
  footer,
  reason,
  darkMode,
  contentContainerStyle,
  ...list
}: Props<Item>) {
  const handleEnd = useEndReached(items, onTrigger)
  const side = list.horizontal ? 'width' : 'height'
  const visible = useRef(0)
  const handleLayout = (event: LayoutChangeEvent) => {
    visible.current = event.nativeEvent.layout[side]
    list.onLayout?.(event)
  }
  /** A `FlatList` doesn't report its end if that is visible from the start, as in a large window. */
  const handleSize = (width: number, height: number) => {
    if (items.length > 0 && { width, height }[side] <= visible.current) handleEnd()
    list.onContentSizeChange?.(width, height)
  }
  const state = { status, onRetry, onTrigger, reason, darkMode }
  return (
    <AnimatedList
      onEndReachedThreshold={0.5}
      scrollEventThrottle={16}
      {...list}
      data={items}
      contentContainerStyle={[items.length === 0 && styles.whole, contentContainerStyle]}
      onEndReached={handleEnd}
      onLayout={handleLayout}
      onContentSizeChange={handleSize}
      ListEmptyComponent={<LoadState {...state} empty={empty} />}
      ListFooterComponent={
        items.length > 0 ? (
          <>
            <LoadFoot {...state} />
            {footer}
          </>
        ) : null
      }
    />
  )
}

const styles = StyleSheet.create({
  /** Only an empty list: otherwise `onContentSizeChange` would not be called when a few items have loaded. */
  whole: { flexGrow: 1 },
})
