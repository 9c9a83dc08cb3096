/** A seeded random generator: it gives the same numbers at every start. */
export function createRandom(seed: number) {
  let state = seed
  /** A number from 0 to 1, without 1 itself (mulberry32). */
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  const below = (limit: number) => Math.floor(next() * limit)
  const pick = <T>(items: readonly T[]): T => {
    const item = items[below(items.length)]
    if (item === undefined) throw new Error('Nothing to pick from.')
    return item
  }
  /** `count` of the items, in random order. */
  const some = <T>(items: readonly T[], count: number): T[] => {
    const left = [...items]
    const taken: T[] = []
    while (left.length && taken.length < count) {
      // The last item moves to the place of the one that is taken.
      const last = left.pop()
      const place = below(left.length + 1)
      if (last === undefined) continue
      taken.push(left[place] ?? last)
      if (place < left.length) left[place] = last
    }
    return taken
  }
  const shuffle = <T>(items: readonly T[]) => some(items, items.length)
  return { next, below, pick, some, shuffle, chance: (share: number) => next() < share }
}
export type Random = ReturnType<typeof createRandom>
