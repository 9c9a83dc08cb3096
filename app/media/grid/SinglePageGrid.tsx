/*
 * Lays out a whole list at once, in packed rows inside a plain view, with no scrolling or paging
 * of its own. The sizes come from the connector, and the width starts from the window and then
 * follows what is measured. Both go to the packer, whose rows are drawn with the margins that it
 * was given.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import SmallMedia from '../cards/SmallMedia'
import { connectGrid } from './connectGrid'
import type { TileProps } from './MediaGrid'
import { createPacker, type SizedItem } from './packing'
import { useWidth } from './useWidth'

type Props = {
  sizedItems: readonly SizedItem[] | null
  parentWidth: number
  header?: ReactNode
  GridElement?: ComponentType<TileProps>
  itemHeight?: number
  maxMargin?: number
  minMargin?: number
  parentWidthOffset?: number
  style?: StyleProp<ViewStyle>
  onItemPress?: () => void
  /** Also gets the position in the list, which begins at 1. */
  bindItemPress?: (id: Id, position: number) => void
}

const { gap, tablet } = units.defaultGrid

/** All media of a list in rows, for a page that has its own scrolling. */
export const SinglePageGrid = connectGrid(function SimpleGrid({
  sizedItems,
  parentWidth: windowWidth,
  header,
  GridElement = SmallMedia,
  itemHeight = units.size.media.small,
  maxMargin,
  minMargin,
  parentWidthOffset = 0,
  style,
  onItemPress,
  bindItemPress,
}: Props) {
  const [pack] = useState(createPacker)
  const space = useWindow().isTablet ? tablet.gap : gap
  // The same margin pads both sides of a row and separates it from the next one, so minMargin also
  // sets the vertical gap.
  const margin = minMargin ?? space
  // The first width must be the one that will be measured, or each photo would be fetched twice.
  const { marginHorizontal = 0 } = StyleSheet.flatten(style) ?? {}
  // Takes the margin off both sides: a window of 390 with a marginHorizontal of 16 starts at 358.
  // The margin must be a plain number, as a percentage would become NaN.
  const [parentWidth, measured] = useWidth(windowWidth - 2 * Number(marginHorizontal))
  // Comes after the hooks, whose order must not change between renders. Without any sizes, the
  // header is not drawn either.
  if (!sizedItems?.length) return null

  // Must match the paddingHorizontal of the rows below: a parentWidth of 358 with margins of 8 and
  // no offset leaves 342 for tiles.
  const containerWidth = parentWidth - parentWidthOffset - 2 * margin
  const options = { containerWidth, itemHeight, maxMargin: maxMargin ?? space, minMargin: margin }
  // Positions follow the list, not the rows, so packing for another width doesn't change them: the
  // third medium gets 3 even if it begins the second row. If an id occurs twice, the later
  // position wins.
  const places = new Map(sizedItems.map(({ id }, index) => [id, index + 1]))
  return (
    <View {...measured} style={[styles.grid, style]}>
      {header}
      {pack(options, sizedItems).map((row) => (
        <View
          key={row[0]?.id}
          style={[styles.row, { paddingHorizontal: margin, marginBottom: margin }]}
        >
          {row.map(({ marginLeft, marginRight, ...tile }, i) => (
            <View key={tile.id} style={{ marginLeft: marginLeft ?? (i && options.maxMargin) }}>
              <GridElement
                {...tile}
                condensed
                maxWidth={parentWidth}
                onPress={
                  bindItemPress
                    ? () => bindItemPress(tile.id, places.get(tile.id) ?? 0)
                    : onItemPress
                }
              />
            </View>
          ))}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: { minHeight: '100%', backgroundColor: colors.white },
  row: { flexDirection: 'row' },
})
