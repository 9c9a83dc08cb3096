import type { ComponentProps } from 'react'
import { View } from 'react-native'
import type { LoadStatus } from '../../state/loadStatus'
import { Strip } from '../scrolling/Strip'
import type { CardGrid } from './CardGrid'
import { LoadState } from './LoadState'
import { PagedList } from './PagedList'

type Props<Item> = Omit<ComponentProps<typeof CardGrid<Item>>, 'columns'> & {
  /** The height that the cards will have. It is reserved, so that nothing below jumps when they have loaded. */
  height?: number
}

const coming: ReadonlySet<LoadStatus> = new Set(['idle', 'loading', 'ready'])

/** Cards in one row that scrolls sideways, with the properties of `CardGrid`. */
export function CardRow<Item>({
  renderItem,
  header,
  height,
  style,
  setScrollRef,
  ...list
}: Props<Item>) {
  // Texts in a row that scrolls sideways would never wrap, so the loading or empty state replaces the row.
  if (list.items.length === 0) {
    return (
      <View style={coming.has(list.status) && { minHeight: height }}>
        <LoadState {...list} />
      </View>
    )
  }
  return (
    <Strip>
      <PagedList
        {...list}
        ref={setScrollRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={style}
        renderItem={({ item }) => renderItem(item)}
        ListHeaderComponent={<View>{header}</View>}
      />
    </Strip>
  )
}
