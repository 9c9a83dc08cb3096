import type { ComponentProps, ReactElement, ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Scrollable } from '../scrolling/scroller'
import { units } from '../theme/units'
import { PagedList } from './PagedList'

type Props<Item> = Omit<
  ComponentProps<typeof PagedList<Item>>,
  'renderItem' | 'ref' | 'style' | 'contentContainerStyle'
> & {
  columns: number
  renderItem: (item: Item) => ReactElement
  /** Scrolls with the cards. */
  header?: ReactNode
  /** The style of the list's content, as for the grids of media. */
  style?: StyleProp<ViewStyle>
  /** For a screen that moves the list itself. */
  setScrollRef?: (list: Scrollable | null) => void
}

/** Cards side by side. Each takes an equal share of the width, whatever that is. */
export const CardGrid = <Item,>({
  columns,
  renderItem,
  header,
  style,
  setScrollRef,
  ...list
}: Props<Item>) => (
  <PagedList
    // A `FlatList` can't change its number of columns while it is mounted.
    key={columns}
    {...list}
    ref={setScrollRef}
    contentContainerStyle={[styles.content, style]}
    numColumns={columns}
    columnWrapperStyle={columns > 1 && styles.row}
    renderItem={({ item }) => (
      <View style={[{ width: `${100 / columns}%` }, columns === 1 && styles.row]}>
        {renderItem(item)}
      </View>
    )}
    ListHeaderComponent={<View style={styles.header}>{header}</View>}
  />
)

const styles = StyleSheet.create({
  content: { paddingBottom: units.size.navClearanceBottom },
  row: { paddingHorizontal: units.spacing },
  header: { marginBottom: 2 * units.spacing },
})
