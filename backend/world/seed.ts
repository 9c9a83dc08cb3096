import type { Settings } from '../settings'
import { createRandom } from './random'
import { seedActs } from './seedActs'
import { seedCollections } from './seedCollections'
import { seedFigures } from './seedFigures'
import { markMedia, seedMedia } from './seedMedia'
import { seedUsers } from './seedUsers'
import { World } from './world'

/** The same world at every start, moved to the present. */
export function createWorld(settings: Settings) {
  const now = Date.now()
  const random = createRandom(1924)
  const world = new World()
  seedUsers(world, random, settings, now)
  seedMedia(world, random, now, settings.benchmark)
  markMedia(world, random)
  seedActs(world, random, now)
  seedCollections(world, random, now)
  seedFigures(world, random)

  const published = [...world.media.values()].filter(({ approvedAt }) => approvedAt <= now)
  world.feed = published
    .slice(0, settings.benchmark ? 1200 : 120)
    .map(({ id, createdAt }) => ({ id, at: Math.floor(createdAt / 1000) * 1000 }))
  return world
}
