import { isEqual } from 'es-toolkit'

/** Where an entry of a long list stands. */
export type Place<E> = {
  readonly entry: E
  readonly index: number
  readonly column: number
  readonly top: number
  readonly height: number
}

/** Neighbours that are drawn and taken away together. */
export type Block<E> = {
  readonly places: readonly Place<E>[]
  readonly top: number
  readonly bottom: number
  /** The height that each column has reached. */
  readonly ends: readonly number[]
}

type Options<E> = {
  columns: number
  /** How much of a column a block takes at least. */
  blockHeight: number
  getHeight: (entry: E) => number
}

/**
 * Gives each entry its place: the next one goes to the shortest column. Memoised: when a list has grown, the blocks
 * that it had stay identical, save the last. Each list has its own.
 */
export function createPlacer<E>() {
  let last: { options: Options<E>; entries: readonly E[]; blocks: readonly Block<E>[] } | undefined

  return (options: Options<E>, entries: readonly E[]): readonly Block<E>[] => {
    const held = last && isEqual(last.options, options) ? last : undefined
    if (held?.entries === entries) return held.blocks
    const kept = held ? getUnchanged(held.blocks, entries) : []
    last = { options, entries, blocks: [...kept, ...place(options, entries, kept.at(-1))] }
    return last.blocks
  }
}

/** Places what follows a block. */
function place<E>(options: Options<E>, entries: readonly E[], before?: Block<E>) {
  const { columns, blockHeight, getHeight } = options
  const blocks: Block<E>[] = []
  const ends = [...(before?.ends ?? Array<number>(columns).fill(0))]
  const start = (before?.places.at(-1)?.index ?? -1) + 1
  let places: Place<E>[] = []
  let filled = 0

  entries.slice(start).forEach((entry, i) => {
    const index = start + i
    const top = Math.min(...ends)
    const column = ends.indexOf(top)
    const height = getHeight(entry)
    places.push({ entry, index, column, top, height })
    ends[column] = top + height
    filled += height / columns
    if (filled < blockHeight && index < entries.length - 1) return
    blocks.push(toBlock(places, [...ends]))
    places = []
    filled = 0
  })
  return blocks
}

/** The blocks whose entries haven't changed, but without the last one, which may have room for more. */
function getUnchanged<E>(blocks: readonly Block<E>[], entries: readonly E[]) {
  const isChanged = ({ places }: Block<E>) =>
    places.some(({ entry, index }) => entry !== entries[index])
  const change = blocks.findIndex(isChanged)
  return blocks.slice(0, change < 0 ? -1 : change)
}

const toBlock = <E>(places: readonly Place<E>[], ends: readonly number[]) => ({
  places,
  ends,
  top: Math.min(...places.map(({ top }) => top)),
  bottom: Math.max(...places.map(({ top, height }) => top + height)),
})

/** The blocks that reach between these two heights, found without a look at all the others. */
export function getBetween<E>(blocks: readonly Block<E>[], from: number, to: number) {
  const first = findFirst(blocks, ({ ends }) => ends.some((end) => end > from))
  const last = findFirst(blocks, ({ ends }) => ends.every((end) => end >= to))
  return blocks.slice(first, last + 1).filter(({ top, bottom }) => bottom > from && top < to)
}

/** A binary search: what holds for a block holds for all that follow it. */
function findFirst<E>(blocks: readonly Block<E>[], holds: (block: Block<E>) => boolean) {
  let first = 0
  for (let end = blocks.length; first < end; ) {
    const middle = (first + end) >> 1
    const block = blocks[middle]
    if (block && holds(block)) end = middle
    else first = middle + 1
  }
  return first
}

/** The entries of which at least a quarter lies between these two heights. */
export const getInView = <E>(blocks: readonly Block<E>[], from: number, to: number): readonly E[] =>
  getBetween(blocks, from, to)
    .flatMap(({ places }) => places)
    .filter(({ top, height }) => {
      const shown = Math.min(top + height, to) - Math.max(top, from)
      return shown >= height / 4
    })
    .map(({ entry }) => entry)
