import { type ComponentType, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { connectGrid } from './connectGrid'
import { GridFoot, GridWithout, type PagedProps } from './GridFrame'
import { GridSheets } from './GridSheets'
import { InViewContext, useInView } from './inView'
import { PackedRows } from './PackedRows'
import type { SizedItem } from './packing'
import { SingleTiles } from './SingleTiles'

const { defaultGrid, spacing } = units

/** What a grid hands to the component that draws a medium. */
export type TileProps = {
  id: Id
  /** The tile fills its place in a row. Otherwise it stands by itself. */
  condensed?: boolean
  width?: number
  height?: number
  maxWidth?: number
  processing?: boolean
  onPress?: () => void
}

/** How a grid looks. */
export type GridLook = {
  GridElement: ComponentType<TileProps>
  /** The preferred height of a tile. */
  itemHeight: number
  /** The height of a tile that has the width of the list for itself. Without it, tiles are squares. */
  getHeight?: (media: SizedItem, width: number) => number
  /** Packs rows that fill the width. */
  calculatedGrid?: boolean
  variant?: 'medium' | 'small'
  /** The next three only count on phones in portrait. */
  parentWidthOffset?: number
  maxMargin?: number
  minMargin?: number
}

export type GridProps = PagedProps & { items: readonly Id[]; onItemPress?: () => void }

type Props = GridLook &
  GridProps & {
    sizedItems: readonly SizedItem[] | null
    parentWidth: number
    isLandscape: boolean
  }

/** A list of media with infinite scrolling. */
export function MediaGrid({
  items,
  sizedItems,
  parentWidth: windowWidth,
  isLandscape,
  itemHeight,
  calculatedGrid = false,
  variant = 'medium',
  parentWidthOffset = 0,
  maxMargin = 1.5 * spacing,
  minMargin = spacing,
  style,
  ...props
}: Props) {
  const inView = useInView()
  const [parentWidth, setParentWidth] = useState(windowWidth)
  const isWide = useWindow().isTablet || isLandscape
  const { gap, parentOffsetWidth } = defaultGrid.tablet
  const width = parentWidth - (isWide ? parentOffsetWidth : parentWidthOffset)
  const columns = Math.max(1, Math.ceil(width / itemHeight))
  const margin = isWide ? gap : variant === 'small' ? defaultGrid.gap : 0
  const content = [styles.content, { paddingLeft: margin }, style]

  if (items.length === 0 || !sizedItems) return <GridWithout {...props} style={content} />
  const list = {
    ...props,
    items: sizedItems,
    itemHeight,
    parentWidth,
    footer: <GridFoot {...props} />,
    style: content,
    onEndReached: props.onTrigger,
    onWidth: setParentWidth,
  }
  return (
    <GridSheets>
      <InViewContext value={inView}>
        {calculatedGrid && columns > 1 ? (
          <PackedRows
            {...list}
            containerWidth={width}
            maxMargin={isWide ? gap : maxMargin}
            minMargin={isWide ? gap : minMargin}
            marginBottom={margin}
            onViewChange={inView.set}
          />
        ) : (
          <SingleTiles {...list} columns={calculatedGrid ? 1 : columns} onViewChange={inView.set} />
        )}
      </InViewContext>
    </GridSheets>
  )
}

export const CustomMediaGrid = connectGrid(MediaGrid)

const styles = StyleSheet.create({
  content: { minHeight: '100%', backgroundColor: colors.white },
})
