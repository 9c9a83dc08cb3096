/*
 * Builds one World by passing it through the seeders in a fixed order. Later seeders read what
 * earlier ones wrote: articles look up media ids, and notices retell follows, likes, collections
 * and figures. The feed is cut last, from the media alone.
 */
import type { Settings } from '../settings'
import { createRandom } from './random'
import { seedActs } from './seedActs'
import { seedArticles } from './seedArticles'
import { seedChallenges } from './seedChallenges'
import { seedCollections } from './seedCollections'
import { seedFigures } from './seedFigures'
import { markMedia, seedMedia } from './seedMedia'
import { seedMeetups } from './seedMeetups'
import { seedMentions } from './seedMentions'
import { seedNotices } from './seedNotices'
import { seedPosts } from './seedPosts'
import { seedUsers } from './seedUsers'
import { World } from './world'

/** The same world at every start, moved to the present. */
export function createWorld(settings: Settings) {
  const now = Date.now()
  const world = new World()
  // Each part has a random generator of its own, so that an addition to one doesn't change the others.
  seedUsers(world, createRandom(1), settings, now)
  seedMedia(world, createRandom(20), now, settings.benchmark)
  // Runs before the seeders below because it holds back some media and adds the "nature" tag,
  // while they select by approval and tags.
  markMedia(world, createRandom(7))
  seedActs(world, createRandom(4), now)
  seedCollections(world, createRandom(5), now)
  seedFigures(world, createRandom(6))
  seedPosts(world, createRandom(8), now, settings.benchmark)
  seedNotices(world, now)
  seedChallenges(world, createRandom(9), now)
  seedArticles(world, now)
  seedMentions(world)
  seedMeetups(world, createRandom(10), now)

  const published = [...world.media.values()].filter(({ approvedAt }) => approvedAt <= now)
  // Media were inserted newest first, so the slice keeps the newest. Times are cut to whole
  // seconds: 1999 ms becomes 1000.
  world.feed = published
    .slice(0, settings.benchmark ? 1200 : 120)
    .map(({ id, createdAt }) => ({ id, at: Math.floor(createdAt / 1000) * 1000 }))
  return world
}
