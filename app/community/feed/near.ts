import type { Id } from '../../core/api'

/** The part of a virtualised list that is drawn, and the room that it keeps for posts above and below, in points. */
export type Near = { first: number; end: number; before: number; after: number }

/**
 * The posts between two scroll positions. The height of a post is unknown until it has rendered, so new posts are added
 * one at a time: each tells where the next one begins. Those that come above the place `y` of the reader take no room yet.
 */
export function getNear(
  ids: readonly Id[],
  heights: ReadonlyMap<Id, number>,
  y: number,
  from: number,
  to: number,
): Near {
  const near: Near = { first: 0, end: 0, before: 0, after: 0 }
  const lastKnown = ids.findLastIndex((id) => heights.has(id))
  let top = 0
  for (const [index, id] of ids.entries()) {
    const height = heights.get(id) ?? (top < y && index < lastKnown ? 0 : undefined)
    if (top < to) near.end = index + 1
    if (height === undefined) break
    // The last post always stays, even if the list has become shorter than it is scrolled.
    if (top + height <= from && index < ids.length - 1) {
      near.first = index + 1
      near.before = top + height
    }
    if (top >= to) near.after += height
    top += height
  }
  return near
}
