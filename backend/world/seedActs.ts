/*
 * Ties members to each other and to approved media, with all times drawn from one seeded
 * generator. Follows come first, then likes and downloads, then reactions. Because they share that
 * generator, moving a loop changes the results of those after it. Challenges and collections
 * choose their media with pickApart, too.
 */
import type { Id } from '../../app/core/api'
import { FOLLOWED_BY_1 } from './deck'
import type { Random } from './random'
import { DAY } from './time'
import { isApproved, type MediumRecord, type World } from './world'

/** Newcomers and the like: they neither follow anyone nor are they followed. */
const STRANGERS = ['3', '4', '5', '6', '156', '157', '158', '159', '160']

/** Follows, likes, downloads and reactions of the past two years. */
export function seedActs(world: World, random: Random, now: number) {
  // Squaring crowds the times towards the present: a draw of 0.5 gives 0.1 + 0.25 * 700 = 175.1
  // days ago, not about 350.
  const past = () => now - (0.1 + random.next() ** 2 * 700) * DAY
  const members = [...world.users.keys()].filter((id) => !STRANGERS.includes(id))
  const media = [...world.media.values()].filter(isApproved)

  for (const id of FOLLOWED_BY_1) world.follows.tie('1', id, past())
  for (const id of members) if (id !== '1') world.follows.tie(id, '1', past())
  const fansOf7 = members.filter((id) => id !== '1' && id !== '7').slice(-44)
  for (const id of fansOf7) world.follows.tie(id, '7', past())
  for (const id of members) {
    if (id === '1') continue
    // At most five. A draw of the member itself, 1 or 7 is dropped without a replacement, so that
    // the followers given to 1 and 7 above stay as they are.
    for (const followed of random.some(members, random.below(6))) {
      if (followed !== id && followed !== '1' && followed !== '7')
        world.follows.tie(id, followed, past())
    }
  }

  for (const id of members) {
    const busy = id === '1' || id === '7'
    const ofOthers = media.filter(({ userId }) => userId !== id)
    for (const liked of pickApart(random, ofOthers, busy ? 40 : random.below(5))) {
      world.likes.tie(id, liked.id, past())
    }
    for (const saved of pickApart(random, ofOthers, busy ? 35 : random.below(3))) {
      world.downloads.tie(id, saved.id, past())
    }
  }

  const react = (medium: Id, counts: readonly number[]) => {
    const kinds = [world.reactions.technical, world.reactions.emotional, world.reactions.stylistic]
    for (const [index, reactions] of kinds.entries()) {
      for (const id of random.some(members, counts[index] ?? 0)) reactions.tie(id, medium, past())
    }
  }
  for (const { id } of media) {
    react(id, id === '10001' ? [40, 35, 31] : [random.below(7), random.below(9), random.below(5)])
  }
}

/** Some of the media, no two of them cut from the same picture. */
export function pickApart(random: Random, media: readonly MediumRecord[], count: number) {
  // The first medium of each source in the shuffled list wins, so the sources a, a, b yield two
  // media even for a count of 3. The shuffle draws for the whole list, whatever the count is.
  const picked = new Map<string, MediumRecord>()
  for (const medium of random.shuffle(media)) {
    if (picked.size >= count) break
    if (!picked.has(medium.source)) picked.set(medium.source, medium)
  }
  return [...picked.values()]
}
