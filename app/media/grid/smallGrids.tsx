import type { ComponentProps } from 'react'
import { units } from '../../ui/theme/units'
import { smallMediaStyles } from '../cards/mediaStyles'
import SmallMedia from '../cards/SmallMedia'
import { createMediaGrid } from './grids'
import type { GridLook, TileProps } from './MediaGrid'

const small = {
  itemHeight: units.size.media.small,
  variant: 'small',
  style: smallMediaStyles.wrap,
} as const

const MarkedMedia = (tile: TileProps) => <SmallMedia {...tile} displayStatus />

function createSmallGrid(look?: Partial<GridLook>) {
  const Plain = createMediaGrid({ ...small, ...look, GridElement: SmallMedia })
  const Marked = createMediaGrid({ ...small, ...look, GridElement: MarkedMedia })
  type Props = ComponentProps<typeof Plain> & {
    /** Marks featured media, and one's own that are processed or under review. */
    displayStatus?: boolean
  }
  return ({ displayStatus, ...props }: Props) =>
    displayStatus ? <Marked {...props} /> : <Plain {...props} />
}

/** Squares in columns. Only the gallery shows it. */
export const SmallMediaGrid = createSmallGrid()

/** Rows of small tiles that fill the width. */
export const SmallMediaCalcGrid = createSmallGrid({
  calculatedGrid: true,
  parentWidthOffset: units.defaultGrid.parentWidthOffset,
})
