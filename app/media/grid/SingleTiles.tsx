/*
 * Draws each medium as an entry of its own in a long list, in one or more columns. The height
 * given to the list and the size given to the tile are chosen by the same condition, and the media
 * that the list holds or shows are passed on as ids.
 */
import { type ComponentType, useCallback, useContext } from 'react'
import type { Id } from '../../core/api'
import { units } from '../../ui/theme/units'
import { InViewContext } from './inView'
import { LongList } from './LongList'
import type { LongListProps } from './LongList.types'
import type { GridLook, TileProps } from './MediaGrid'
import type { SizedItem } from './packing'

type Props = Omit<
  LongListProps<SizedItem>,
  'entries' | 'getKey' | 'getHeight' | 'drawEntry' | 'onViewChange'
> &
  Pick<GridLook, 'getHeight'> & {
    items: readonly SizedItem[]
    GridElement: ComponentType<TileProps>
    columns: number
    parentWidth: number
    onItemPress?: () => void
    onViewChange: (ids: readonly Id[]) => void
  }

const getKey = ({ id }: SizedItem) => id
/**
 * Added to the height of a square, so that it leaves room below the tile.
 */
const GAP = 2

/** Media one by one over the whole width, or squares in columns. */
export function SingleTiles({
  items,
  GridElement,
  columns,
  parentWidth,
  getHeight: getOwnHeight,
  onItemPress,
  onViewChange,
  ...list
}: Props) {
  const { isHeld, hold } = useContext(InViewContext)
  // Both outer spacings come off before the split: a parentWidth of 390, a spacing of 15 and 3
  // columns would give 120.
  const side = (parentWidth - 2 * units.spacing) / columns
  // Own heights count only in a single column, and are asked for the full parentWidth, not for
  // side. Otherwise a side of 120 takes 122.
  const getHeight = useCallback(
    (media: SizedItem) =>
      columns === 1 && getOwnHeight ? getOwnHeight(media, parentWidth) : side + GAP,
    [columns, getOwnHeight, parentWidth, side],
  )
  const drawTile = useCallback(
    ({ id, processing }: SizedItem) => {
      // Must choose as getHeight does, or tiles wouldn't fit their places. With an own height, the
      // element gets no size and finds it from maxWidth.
      const square = getOwnHeight && columns === 1 ? {} : { width: side, height: side }
      const tile = { id, processing, maxWidth: parentWidth, onPress: onItemPress }
      return <GridElement {...tile} {...square} />
    },
    [GridElement, getOwnHeight, columns, parentWidth, side, onItemPress],
  )
  return (
    <LongList
      {...list}
      columns={columns}
      entries={items}
      getKey={getKey}
      getHeight={getHeight}
      drawEntry={drawTile}
      isHeld={({ id }) => isHeld(id)}
      onHold={(media) => hold(media?.id)}
      onViewChange={(shown) => onViewChange(shown.map(getKey))}
    />
  )
}
