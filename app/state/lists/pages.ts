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
 * Puts a loaded page among the held ones. When a page is loaded again, items may have moved: new ones push others onto
 * the next page, and deleted ones let others up to the page before. There they are kept, since those pages aren't
 * loaded again. Unchanged pages stay identical, so that nothing is drawn again for them.
 */
export function layPage(pages: Pages, number: number, items: Page): Pages {
  const held = pages[number]
  if (isEqual(items, held)) return pages
  const laid = { ...pages, [number]: items }
  if (!held?.length) return laid

  const keys = new Set(items.map(toKey))
  const isThere = (item: unknown) => keys.has(toKey(item))
  const last = held.findLastIndex(isThere)
  // None of the held items is left, so nobody knows how far the later pages have moved: they are dropped.
  if (last < 0)
    return Object.fromEntries(Object.entries(laid).filter(([page]) => Number(page) <= number))

  const before = number > 1 ? pages[number - 1] : undefined
  const movedUp = held.slice(0, held.findIndex(isThere))
  if (before && movedUp.length) laid[number - 1] = [...before, ...movedUp]

  const after = pages[number + 1]
  const movedDown = held.slice(last + 1)
  // If items of the next page have moved up to this one, none of this page has moved down.
  if (after && movedDown.length && !after.some(isThere)) {
    laid[number + 1] = [...movedDown, ...after]
  }
  return laid
}
