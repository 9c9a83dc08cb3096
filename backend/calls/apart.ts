import type { MediumRecord } from '../world/world'

const DISTANCE = 20

/**
 * Keeps two cuts of one picture at least 20 places apart, and the order as far as that allows.
 * A cut without a place is left out: nobody looks for the same picture twice.
 */
export function apart(media: readonly MediumRecord[]) {
  const list: MediumRecord[] = []
  const waiting = [...media]
  const isNear = (place: number, { source }: MediumRecord) =>
    list
      .slice(Math.max(0, place - DISTANCE + 1), place + DISTANCE - 1)
      .some((near) => near.source === source)

  while (waiting.length) {
    const next = waiting.findIndex((medium) => !isNear(list.length, medium))
    if (next < 0) break
    list.push(...waiting.splice(next, 1))
  }
  for (const medium of waiting) {
    const place = list.findIndex((_, index) => !isNear(index, medium))
    if (place >= 0) list.splice(place, 0, medium)
  }
  return list
}
