import { isEqual } from 'es-toolkit'
import { isRecord } from '../../core/requests/bodies'

/** By number. Page 0 holds what was added on this device, newest first. */
export type Pages<Item = unknown> = Readonly<Record<number, Page<Item>>>
type Page<Item = unknown> = readonly Item[]

/** Two copies of a record are one item, though one of them may be older. */
export const toKey = (item: unknown) => {
  if (typeof item === 'string') return item
  return isRecord(item) && typeof item['id'] === 'string' ? item['id'] : JSON.stringify(item)
}

/**
 * Lays a page among those that are held. What is read again may have moved: new items push others onto the next page,
 * and deleted ones let others up to the page before. There they are kept, since nobody reads those pages again. Pages
 * that stay as they were stay identical: what is drawn from them needn't be drawn again.
 */
export function layPage(pages: Pages, number: number, items: Page): Pages {
  const held = pages[number]
  if (isEqual(items, held)) return pages
  const laid = { ...pages, [number]: items }
  if (!held?.length) return laid

  const keys = new Set(items.map(toKey))
  const isThere = (item: unknown) => keys.has(toKey(item))
  const last = held.findLastIndex(isThere)
  // Nobody knows how many new items stand before the later pages.
  if (last < 0)
    return Object.fromEntries(Object.entries(laid).filter(([page]) => Number(page) <= number))

  const before = number > 1 ? pages[number - 1] : undefined
  const movedUp = held.slice(0, held.findIndex(isThere))
  if (before && movedUp.length) laid[number - 1] = [...before, ...movedUp]

  const after = pages[number + 1]
  const movedDown = held.slice(last + 1)
  // Where others came up from there, nothing went down.
  if (after && movedDown.length && !after.some(isThere)) {
    laid[number + 1] = [...movedDown, ...after]
  }
  return laid
}
