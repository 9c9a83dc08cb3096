/*
 * Lists the collections of a user and shows one with its first pictures. Both the count and the
 * previews come from `mediaIn`, so a medium awaiting approval appears in neither.
 */
import type { Collection, Id } from '../../app/core/api'
import { type CollectionRecord, isApproved } from '../world/world'
import { pictureOf } from './links'
import { found, type Viewer } from './viewer'

/** Newest first; private ones only for their owner. */
export const collectionsOf = ({ world, me }: Viewer, owner: Id) =>
  [...world.collections.values()]
    .filter(({ userId, private: hidden }) => userId === owner && (!hidden || me?.id === owner))
    .sort((a, b) => b.createdAt - a.createdAt)

/** What the collection holds, last added first. */
export const mediaIn = ({ world }: Viewer, { id }: CollectionRecord) =>
  found(world.media, world.collected.from(id)).filter(isApproved)

export function showCollection(viewer: Viewer, collection: CollectionRecord): Collection {
  // `private` is a reserved word in modules and cannot name a variable, so it is read from the
  // record below.
  const { id, title, description } = collection
  // With 9 media collected and 7 of them approved, the count is 7 and the first 4 are previews.
  const media = mediaIn(viewer, collection)
  return {
    id,
    type: 'collections',
    attributes: {
      title,
      description,
      private: collection.private,
      collection_media_count: media.length,
      preview_images: media.slice(0, 4).map((medium) => pictureOf(viewer, medium, 'w=400')),
    },
  }
}
