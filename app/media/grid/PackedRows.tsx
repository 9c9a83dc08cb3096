/*
 * Packs sized media into rows and hands these to a long list as its entries, so one entry is a
 * whole row. What the list reports in rows is turned back into ids of media, for the store from
 * the context and for onViewChange.
 */
import { type ComponentType, useCallback, useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../../core/api'
import { Deferred } from './Deferred'
import { InViewContext } from './inView'
import { LongList } from './LongList'
import type { LongListProps } from './LongList.types'
import type { TileProps } from './MediaGrid'
import { createPacker, type Row, type RowOptions, type SizedItem } from './packing'

type Props = Omit<
  LongListProps<Row>,
  'entries' | 'getKey' | 'getHeight' | 'drawEntry' | 'onViewChange'
> &
  Required<RowOptions> & {
    items: readonly SizedItem[]
    GridElement: ComponentType<TileProps>
    parentWidth: number
    marginBottom: number
    onItemPress?: () => void
    onViewChange: (ids: readonly Id[]) => void
  }

/**
 * Joins all ids in order, so a row whose media change counts as another entry: ids 7, 8 and 9 give
 * 7-8-9.
 */
const getKey = (row: Row) => row.map(({ id }) => id).join('-')

/** Rows of media that fill the width. */
export function PackedRows({
  items,
  GridElement,
  containerWidth,
  itemHeight,
  maxMargin,
  minMargin,
  parentWidth,
  marginBottom,
  onItemPress,
  onViewChange,
  ...list
}: Props) {
  const { isHeld, hold } = useContext(InViewContext)
  // The initialiser makes one packer that this component keeps across renders; each list has its
  // own.
  const [pack] = useState(createPacker)
  const rows = pack({ containerWidth, itemHeight, maxMargin, minMargin }, items)
  // The first tile stands for the whole row, so tiles in a row need equal heights. A tile of 180
  // with a marginBottom of 8 makes 188; an empty row counts as itemHeight.
  const getHeight = useCallback(
    ([tile]: Row) => (tile?.height ?? itemHeight) + marginBottom,
    [itemHeight, marginBottom],
  )
  // A tile's own marginLeft wins, even if it is 0. Without one, the first tile gets 0, as i &&
  // maxMargin stops at index 0, and later ones get maxMargin.
  const drawRow = useCallback(
    (row: Row) => (
      <View style={[styles.row, { width: containerWidth }]}>
        {row.map(({ marginLeft, ...tile }, i) => (
          <View key={tile.id} style={{ marginLeft: marginLeft ?? (i && maxMargin) }}>
            <Deferred>
              <GridElement {...tile} condensed maxWidth={parentWidth} onPress={onItemPress} />
            </Deferred>
          </View>
        ))}
      </View>
    ),
    [GridElement, containerWidth, maxMargin, parentWidth, onItemPress],
  )
  // A row is held by its first medium but recognised by any of its ids, so the place is still
  // found when packing moves that medium further along a row.
  return (
    <LongList
      {...list}
      entries={rows}
      getKey={getKey}
      getHeight={getHeight}
      drawEntry={drawRow}
      isHeld={(row) => row.some(({ id }) => isHeld(id))}
      onHold={(row) => hold(row?.[0]?.id)}
      onViewChange={(shown) => onViewChange(shown.flat().map(({ id }) => id))}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
})
