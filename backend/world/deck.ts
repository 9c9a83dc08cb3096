import type { Id } from '../../app/core/api'
import type { Sample } from './samples'

/** How many photos and videos each contributor has. */
type Share = { user: Id; photo: number; video: number }

const share = (user: number, photo: number, video: number): Share => ({
  user: String(user),
  photo,
  video,
})
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index)

/** The users whom user 1 follows. Their media appear in one feed. */
export const FOLLOWED_BY_1 = [7, ...range(11, 21)].map(String)

const SHARES: readonly Share[] = [
  share(1, 42, 8),
  share(2, 3, 0),
  share(4, 4, 1),
  share(5, 3, 0),
  share(7, 33, 7),
  ...range(8, 10).map((user) => share(user, 31, 5)),
  ...range(11, 21).map((user) => share(user, user < 19 ? 4 : 3, user < 20 ? 1 : 0)),
  ...range(22, 81).map((user) => share(user, user === 22 ? 4 : 3, user < 62 ? 1 : 0)),
]

/**
 * Assigns media to contributors so that everyone's uploads spread evenly over time. Nobody gets two crops
 * of one picture, and the feed of followed people has none within 20 places.
 */
export function createDeck() {
  const left = SHARES.map((owed) => ({ ...owed }))
  const held = new Set<string>()
  const followed: string[] = []
  const authors: Id[] = []
  let next = 0

  const fits = (user: Id, { name }: Sample) =>
    !held.has(`${user} ${name}`) &&
    !(FOLLOWED_BY_1.includes(user) && followed.slice(-20).includes(name))

  return (sample: Sample): Id => {
    const kind = sample.kind === 'video' ? 'video' : 'photo'
    // Contributors with many media get theirs earlier: at the end, only pictures that they already have would be left.
    const urgency = (owed: Share) => {
      const whole = SHARES[left.indexOf(owed)]?.[kind] || 1
      const lately = authors.slice(-8).includes(owed.user)
      return owed[kind] / whole + whole / 100 - (lately ? 1 : 0)
    }
    const [chosen] = left
      .filter((owed) => owed[kind] > 0 && fits(owed.user, sample))
      .sort((a, b) => urgency(b) - urgency(a))
    // Benchmarks need more media than the shares add up to.
    if (!chosen) return String(22 + (next++ % 60))

    chosen[kind]--
    authors.push(chosen.user)
    held.add(`${chosen.user} ${sample.name}`)
    if (FOLLOWED_BY_1.includes(chosen.user)) followed.push(sample.name)
    return chosen.user
  }
}
