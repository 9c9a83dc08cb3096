/** In points, how fine the edges of bars are looked for. */
const STEP = 4

/** For browsers: how much of a list shows between the bars that lie over its ends. */
export function getShownHeight(list: Element) {
  const { left, top, right, bottom } = list.getBoundingClientRect()
  const isCovered = (y: number) => !list.contains(document.elementFromPoint((left + right) / 2, y))
  let first = Math.max(top, 0)
  let last = Math.min(bottom, innerHeight) - 1
  const height = last - first
  while (first < last && isCovered(first)) first += STEP
  while (first < last && isCovered(last)) last -= STEP
  // A header that shrinks with the first lines may cover the whole list.
  return Math.max(last - first, height / 2)
}
