/*
 * Turns challenge records into what the app receives, and sorts them for lists. Entries are read
 * from the world on each call and only approved ones count, so the numbers, the participants and
 * their avatars follow each approval. `entriesOf` filters into a new array, which is why
 * `photographersOf` can reverse it in place to get from the latest entry to the first.
 */
import { uniqBy } from 'es-toolkit'
import type { Challenge, Prize } from '../../app/core/api'
import { type ChallengeRecord, isOpen, isOpenTo } from '../world/challenge'
import { isApproved } from '../world/world'
import { avatarOf, pictureOf } from './links'
import { mediumAttributes } from './medium'
import { found, slugOf, toTime, type Viewer } from './viewer'

/** The entries of a challenge, the latest one first. */
export const entriesOf = ({ world }: Viewer, { id }: ChallengeRecord) =>
  found(world.media, world.entries.from(id)).filter(isApproved)

/** The participants, in the order in which they joined. */
export const photographersOf = (viewer: Viewer, challenge: ChallengeRecord) =>
  found(
    viewer.world.users,
    uniqBy(entriesOf(viewer, challenge).reverse(), ({ userId }) => userId).map(
      ({ userId }) => userId,
    ),
  )

/** Open ones first, the next to end on top; then those that ended last. */
export function inOrder(challenges: readonly ChallengeRecord[]) {
  // The distance to now serves both groups: an end in two hours comes before one in five, and an
  // end an hour ago before one three days ago. Without an end the distance is counted from 1970,
  // which puts the challenge behind the others of its group.
  const rest = (challenge: ChallengeRecord) => Math.abs((challenge.endsAt ?? 0) - Date.now())
  // Sorting works in place, hence the copy. The distance decides only between two that are both
  // open or both not.
  return [...challenges].sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || rest(a) - rest(b))
}

export function showChallenge(viewer: Viewer, challenge: ChallengeRecord): Challenge {
  const { world, me, origin } = viewer
  const { id, title, tips, endsAt, prizeTitle, sponsor, heroesOnly } = challenge
  // Each person counts once here, while `media_count` counts entries: three photos by one person
  // give 3 media and 1 photographer. The list of avatars can be shorter still, since people
  // without one are skipped.
  const photographers = photographersOf(viewer, challenge)
  const banner = world.media.get(sponsor?.mediumId ?? '')
  // Spreading an empty value adds nothing, so optional fields are absent from the answer instead
  // of being null.
  return {
    id,
    type: 'challenges',
    attributes: {
      title,
      slug: slugOf(title),
      short_description: challenge.short,
      subtitle: challenge.subtitle,
      description: challenge.description,
      ...(tips && { tips_and_conditions: tips }),
      ...(endsAt && { end_date: toTime(endsAt) }),
      featured_media: found(world.media, challenge.mediaIds).map((medium) => ({
        id: medium.id,
        ...mediumAttributes(viewer, medium),
      })),
      medium_type: challenge.type,
      media_count: entriesOf(viewer, challenge).length,
      photographers_count: photographers.length,
      photographers_avatars: photographers.flatMap((user) => avatarOf(viewer, user)?.small ?? []),
      ...(prizeTitle && { prize_title: prizeTitle }),
      ...(sponsor && {
        sponsor_name: sponsor.name,
        sponsor_link: sponsor.link,
        sponsor_description: sponsor.text,
        ...(banner && { sponsor_image: pictureOf(viewer, banner, 'w=600') }),
      }),
      heroes_only: heroesOnly,
      submissions_opened_to_user: isOpenTo(challenge, me),
      ...(challenge.prizes.length && { terms_and_conditions_url: `${origin}/terms-of-service/` }),
    },
  }
}

/** Without an `image`: the app draws a crown and medals, and a photograph would be too small to see. */
export const showPrizes = ({ id, prizes }: ChallengeRecord) =>
  prizes.map(
    (attributes, index): Prize => ({ id: `${id}-${index + 1}`, type: 'prizes', attributes }),
  )
