/*
 * Creates the collections of an editor and of users 1 and 7, and fills each with approved media
 * that fit its tags. Owners and lines share one generator, so a line added early changes the
 * random ids and picks after it. The editor's first id is fixed, since notices refer to it.
 */
import collections from '../data/collections.json'
import type { Random } from './random'
import { pickApart } from './seedActs'
import { HOUR } from './time'
import { isApproved, type World } from './world'

/**
 * The featured notice in seedNotices names this user as '15', so both must change together.
 */
const EDITOR = '15'
export const FIRST_EDITORS_COLLECTION = 'yirmed1'
/** How many of user 1's collections are private: the last ones. */
const PRIVATE = 4

/** Each line of the data has a title, a description and the tags that belong inside; "" takes anything. */
export function seedCollections(world: World, random: Random, now: number) {
  const media = [...world.media.values()].filter(isApproved)
  const owners = [
    { userId: EDITOR, lines: collections.editors, ids: [FIRST_EDITORS_COLLECTION, 'yirmed2'] },
    { userId: '1', lines: collections['1'], ids: [] },
    { userId: '7', lines: collections['7'], ids: [] },
  ]
  for (const { userId, lines, ids } of owners) {
    for (const [index, [title, description, words]] of lines.entries()) {
      // Up to seven base-36 digits, filled up at the front: 35 becomes "kkkkkkz".
      const id =
        ids[index] ??
        Math.floor(random.next() * 36 ** 7)
          .toString(36)
          .padStart(7, 'k')
      const createdAt = now - (index + 1) * 60 * HOUR
      // Splitting "" gives [""], which isn't an empty list: the filter below would look for an
      // empty tag instead of taking everything.
      const wanted = words ? words.split(' ') : []
      const fitting = media.filter(
        ({ tags }) => !wanted.length || wanted.some((word) => tags.includes(word)),
      )
      world.collections.set(id, {
        id,
        userId,
        title: title ?? '',
        description: description || null,
        private: userId === '1' && index >= lines.length - PRIVATE,
        createdAt,
      })
      for (const [order, medium] of pickApart(random, fitting, 35).entries()) {
        world.collected.tie(id, medium.id, createdAt + order * 60_000)
      }
    }
  }
}
