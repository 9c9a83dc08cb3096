import type { MediumRecord } from '../world/world'

const MIN_DISTANCE = 20

/**
 * Keeps two crops of one picture at least 20 places apart, and the order as far as that allows.
 * Crops that find no place are left out: nobody wants to see the same picture twice.
 */
export function apart(media: readonly MediumRecord[]) {
  const list: MediumRecord[] = []
  const waiting = [...media]
  const cuts = new Map<string, number>()
  for (const { source } of media) cuts.set(source, (cuts.get(source) ?? 0) + 1)

  while (waiting.length) {
    const near = new Set(list.slice(1 - MIN_DISTANCE).map(({ source }) => source))
    const free = ({ source }: MediumRecord) => !near.has(source)
    // A picture with many crops must start early enough for the last one to find its place.
    const most = Math.max(...cuts.values())
    const many = [...cuts.values()].filter((count) => count === most).length
    const isTight = waiting.length <= MIN_DISTANCE * (most - 1) + many
    const urgent = isTight
      ? waiting.findIndex((medium) => free(medium) && cuts.get(medium.source) === most)
      : -1
    const next = urgent < 0 ? waiting.findIndex(free) : urgent
    const [medium] = next < 0 ? [] : waiting.splice(next, 1)
    if (!medium) break
    list.push(medium)
    cuts.set(medium.source, (cuts.get(medium.source) ?? 1) - 1)
  }
  return list
}
