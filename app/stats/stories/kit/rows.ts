import { range, shuffle } from 'es-toolkit'
import type { Id } from '../../../core/api'

const MAX_MEDIA = 15

/** No medium has such an id, so its card stays empty. */
const blanks = (count: number): Id[] => range(1, Math.max(count, 0) + 1).map((k) => `-${k}`)

const fill = (ids: readonly Id[], least: number) => [...ids, ...blanks(least - ids.length)]

/** Three rows of at least five cards. A few media stay together in the middle one. */
export function spread(ids: readonly Id[]): readonly Id[][] {
  const first = ids.slice(0, MAX_MEDIA)
  return range(3).map((row) =>
    fill(
      first.length > 5 ? first.filter((_, index) => index % 3 === row) : row === 1 ? first : [],
      5,
    ),
  )
}

/** Some media in random order, at least three cards. A row that has to be filled up should not move. */
export function pick(ids: readonly Id[]) {
  const picked = shuffle([...new Set(ids)]).slice(0, MAX_MEDIA)
  return { data: fill(picked, 3), isAnimated: picked.length >= 3 }
}

/** Three rows of three, with the medium in the middle of empty cards. */
export const surround = (id: Id): readonly Id[][] => [
  blanks(3),
  ['-4', id, '-5'],
  ['-6', '-7', '-8'],
]
