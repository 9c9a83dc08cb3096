import { isEqual, sumBy } from 'es-toolkit'
import type { Id } from '../../core/api'

/** A medium with its natural size. */
export type SizedItem = {
  readonly id: Id
  readonly width: number
  readonly height: number
  /** Its file is still being processed, so its size isn't known. */
  readonly processing?: boolean
}

/** A medium in its row. Those of the open last row have no margins. */
export type Tile = SizedItem & {
  readonly marginLeft?: number
  readonly marginRight?: number | null
}
export type Row = readonly Tile[]

export type RowOptions = {
  containerWidth: number
  itemHeight: number
  maxMargin?: number
  minMargin?: number
}

const MAX_MARGIN = 12
const MIN_MARGIN = 6

/**
 * A justified layout: packs media into rows that fill the width. The first item that exceeds the width closes the row
 * and stays in it.
 */
export function rowGrid(options: RowOptions, items: readonly SizedItem[]): Row[] {
  const { containerWidth, itemHeight } = options
  const maxMargin = options.maxMargin || MAX_MARGIN
  const minMargin = options.minMargin || MIN_MARGIN
  const rows: Row[] = []
  let open: Tile[] = []
  let width = 0

  for (const item of items) {
    const scaled = scale(item, itemHeight)
    open.push(scaled)
    width += scaled.width
    const gaps = open.length - 1
    const overflow = width + maxMargin * gaps - containerWidth
    if (overflow <= 0) continue
    const room = (maxMargin - minMargin) * gaps
    rows.push(
      room < overflow
        ? close(open, minMargin, 1 - (overflow - room) / width)
        : close(open, maxMargin - overflow / gaps, 1),
    )
    open = []
    width = 0
  }
  return open.length > 0 ? [...rows, open] : rows
}

/** A medium without a size becomes a square. */
const scale = ({ id, width, height, processing = false }: SizedItem, itemHeight: number): Tile => ({
  id,
  width: width > 0 && height > 0 ? Math.ceil((width / height) * itemHeight) : itemHeight,
  height: itemHeight,
  processing,
})

/** Rounds the widths. The difference is carried to the next tile, so that the row ends where it should. */
function close(tiles: readonly Tile[], gap: number, factor: number): Row {
  const height = Math.round((tiles[0]?.height ?? 0) * factor)
  let carry = 0
  return tiles.map((tile, i) => {
    const exact = tile.width * factor
    const fraction = exact - Math.floor(exact)
    const isRoundedDown = carry + (1 - fraction) >= 0.5
    carry += isRoundedDown ? -fraction : 1 - fraction
    return {
      ...tile,
      width: isRoundedDown ? Math.floor(exact) : Math.ceil(exact),
      height,
      marginLeft: i === 0 ? 0 : gap,
      marginRight: i === tiles.length - 1 ? -1 : null,
    }
  })
}

const isClosed = (row: Row) => row[0]?.marginLeft !== undefined

type Packing = { options: RowOptions; items: readonly SizedItem[]; rows: readonly Row[] }

/**
 * Memoised for a list that grows: rows whose media are the same stay identical, and only what follows them is packed.
 * Each grid has its own.
 */
export function createPacker() {
  let last: Packing | undefined

  return (options: RowOptions, items: readonly SizedItem[]): readonly Row[] => {
    const kept = last && isEqual(last.options, options) ? getUnchangedRows(last, items) : []
    const count = sumBy(kept, (row) => row.length)
    const rows = [...kept, ...rowGrid(options, items.slice(count))]
    last = { options, items, rows }
    return rows
  }
}

function getUnchangedRows({ items, rows }: Packing, next: readonly SizedItem[]): readonly Row[] {
  const change = items.findIndex((item, i) => item !== next[i])
  const same = change < 0 ? items.length : change
  let end = 0
  return rows.filter((row) => {
    end += row.length
    return end <= same && isClosed(row)
  })
}
