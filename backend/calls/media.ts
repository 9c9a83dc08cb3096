/*
 * Serves the feed, the lists of media, single media with their details, and what people do to
 * them: like, react, download, edit and delete. Lists mostly start from approvedMedia, which is
 * newest first, and are then filtered or sorted again. Requests for one medium go through
 * findMedium, or through findOwnMedium where the author alone may act. Calls that touch several
 * media find them all first and change them afterwards.
 */
import type { Feed, Medium, Reaction, ReactionType } from '../../app/core/api'
import { deleteMedium, download, like, react, unlike, view } from '../acts'
import { invalid } from '../answer'
import { isRecord } from '../body'
import { type Call, page, type Routes, type SignedCall, signedIn, texts } from '../call'
import { isVisible, showDetails, showMedium } from '../records/medium'
import { flatUser, showUser } from '../records/user'
import { found, toTime } from '../records/viewer'
import { isApproved, type MediumRecord } from '../world/world'
import { apart } from './apart'
import { approvedMedia, findMedium, findOwnMedium, mediaPage } from './lookUp'
import { readTags } from './tags'

export const media: Routes = {
  'GET /api/v2/feed': readFeed,
  'GET /api/v3/media/following': signedIn((call) => {
    const { world, me } = call
    return mediaPage(
      call,
      approvedMedia(call).filter(({ userId }) => world.follows.has(me.id, userId)),
    )
  }),
  'GET /api/v2/photos/discover': (call) => mediaPage(call, approvedPhotos(call)),
  'GET /api/v2/photos/popular': (call) =>
    mediaPage(call, apart(approvedPhotos(call).sort((a, b) => b.views - a.views))),

  'GET /api/v3/media/bulk': (call) => {
    const ids = call.query.get('ids')?.split(',') ?? []
    // Ids that are unknown or hidden are skipped here, not refused, so the answer can be shorter
    // than the list that was asked for.
    const visible = found(call.world.media, ids).filter((medium) => isVisible(call, medium))
    return { data: visible.map((medium) => showMedium(call, medium)) }
  },
  'GET /api/v3/media/:id': (call) => {
    const medium = findMedium(call)
    // Media that aren't approved yet can still be visible to some callers, but looking at them
    // doesn't add a view.
    if (isApproved(medium)) view(call.world, medium)
    return { data: showMedium(call, medium), included: [detailsOf(call, medium)] }
  },
  'GET /api/v3/media/:id/details': (call) => ({ data: detailsOf(call, findMedium(call)) }),
  'GET /api/v3/media/:id/stats': (call) => {
    const { id, views, downloads } = findMedium(call)
    return { data: { id, type: 'media_stats', attributes: { views, downloads } } }
  },
  'GET /api/v3/media/:id/similar': (call) => mediaPage(call, similarTo(call, findMedium(call))),

  'POST /api/v3/media/:id/like': signedIn((call) => like(call.world, call.me, findMedium(call))),
  'DELETE /api/v3/media/:id/like': signedIn((call) =>
    unlike(call.world, call.me, findMedium(call)),
  ),
  'POST /api/v3/media/:id/react': signedIn((call) =>
    react(call.world, call.me, findMedium(call), readReaction(call.body['type'])),
  ),
  'POST /api/v3/media/:id/unreact': signedIn((call) => {
    const { world, me, body } = call
    // readReaction throws on an unknown type, so the index into world.reactions is one of its
    // three keys.
    world.reactions[readReaction(body['type'])].untie(me.id, findMedium(call).id)
  }),
  'GET /api/v3/media/:id/reactions': readReactions,
  'POST /api/v3/media/:id/track_download': (call) =>
    download(call.world, call.me, findMedium(call)),

  'DELETE /api/v3/media/:id': signedIn((call) => deleteMedium(call.world, findOwnMedium(call))),
  'DELETE /api/v3/media': signedIn((call) => {
    const ids = texts(call.body['ids'])
    if (!ids.length) throw invalid('Please choose what to delete.')
    // All ids are looked up before the first deletion: if the third of three belongs to someone
    // else, this throws and the first two stay.
    const media = ids.map((id) => findOwnMedium(call, id))
    for (const medium of media) deleteMedium(call.world, medium)
  }),
  'PATCH /api/v3/media': signedIn(changeMedia),
}

const FEED_PAGE = 15

/** Pages and their cursors are fixed at the start: a deleted medium leaves its page shorter. */
function readFeed(call: Call): Feed<Medium> {
  const { world, query } = call
  // A missing or unreadable seed makes Date.parse return NaN, which becomes Infinity here, so that
  // the feed starts at its first entry.
  const before = Date.parse(query.get('seed') ?? '') || Number.POSITIVE_INFINITY
  // The comparison is strict because the cursor is the time of the last entry already sent, which
  // must not come again. Paging this way needs world.feed to be sorted newest first.
  const rest = world.feed.filter(({ at }) => at < before)
  const items = rest.slice(0, FEED_PAGE)
  // A page without entries repeats the time of the feed's last entry, so asking again still finds
  // nothing. Only an empty feed falls back to the current time.
  const last = items.at(-1) ?? world.feed.at(-1)
  const ids = items.map(({ id }) => id)
  return {
    data: found(world.media, ids).map((medium) => showMedium(call, medium)),
    pagination: {
      cursor: toTime(last?.at ?? Date.now()),
      more_data: rest.length > FEED_PAGE,
    },
  }
}

/**
 * approvedMedia builds a new array for each call, so the popular list can sort this result in
 * place without disturbing the order of world.media.
 */
const approvedPhotos = (call: Call) => approvedMedia(call).filter(({ kind }) => kind === 'photo')

const MAX_SIMILAR = 60

/** Media that share the most tags, then those of a similar colour, without other crops of the same picture. */
function similarTo(call: Call, medium: MediumRecord) {
  // Shared tags count in whole points, and the colour difference takes away less than one: at most
  // 3 × 255 / 800, about 0.96. Two shared tags and a difference of 80 give 2 - 0.1 = 1.9, so
  // colour decides only between media with equally many shared tags.
  const likeness = ({ tags, color }: MediumRecord) =>
    tags.filter((tag) => medium.tags.includes(tag)).length -
    color.reduce((sum, part, index) => sum + Math.abs(part - (medium.color[index] ?? 0)), 0) / 800
  // Comparing sources removes the medium itself along with its other crops. The best 180 go
  // through apart, and the first 60 of its result are kept.
  return apart(
    approvedMedia(call)
      .filter(({ source }) => source !== medium.source)
      .map((other) => ({ other, likeness: likeness(other) }))
      .sort((a, b) => b.likeness - a.likeness)
      .map(({ other }) => other)
      .slice(0, MAX_SIMILAR * 3),
  ).slice(0, MAX_SIMILAR)
}

function detailsOf(call: Call, medium: MediumRecord) {
  const details = showDetails(medium)
  // The first 15 are taken before authors are looked up, so a medium without a known author
  // shortens the list and isn't replaced.
  const authors = similarTo(call, medium)
    .slice(0, 15)
    .flatMap(({ id, userId }) => {
      const author = call.world.users.get(userId)
      return author ? [{ id, user: flatUser(call, author) }] : []
    })
  return { ...details, attributes: { ...details.attributes, similar_media: authors } }
}

function readReaction(type: unknown): ReactionType {
  if (type === 'technical' || type === 'emotional' || type === 'stylistic') return type
  throw invalid('There is no such reaction.')
}

function readReactions(call: Call) {
  const { world, query } = call
  const medium = findMedium(call)
  // Reading the type first narrows it to a key of world.reactions, and refuses a request without a
  // type.
  const type = readReaction(query.get('type'))
  return page(
    call,
    found(world.users, world.reactions[type].to(medium.id)),
    (user): Reaction => ({
      id: `${medium.id}-${type}-${user.id}`,
      type: 'reactions',
      attributes: {
        type,
        created_at: toTime(world.reactions[type].since(user.id, medium.id) ?? 0),
        user: showUser(call, user),
      },
    }),
  )
}

function changeMedia(call: SignedCall) {
  const changes = Array.isArray(call.body['media']) ? call.body['media'].filter(isRecord) : []
  // Ownership of all media is checked before the loop below writes to any of them, so one foreign
  // id refuses the whole request.
  const media = changes.map((change) => ({ medium: findOwnMedium(call, change['id']), change }))
  for (const { medium, change } of media) {
    // Fields that are missing or of another type are left alone, so a change can carry a title,
    // tags or both.
    if (typeof change['title'] === 'string') medium.title = change['title'].trim()
    if (Array.isArray(change['tags'])) medium.tags = readTags(change['tags'])
  }
  return { data: media.map(({ medium }) => showMedium(call, medium)) }
}
