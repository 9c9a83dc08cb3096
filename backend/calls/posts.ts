/*
 * Serves communities, the posts in them, and comments with their replies. Lists of posts, whether
 * of everyone or of followed people, meet in postPage, which applies the filters from the query.
 * Writing follows one order: find the target, check that the caller may act, read and check the
 * words and media, and only then change the world through acts or on the post itself. The find
 * functions throw notFound(), so the code after them can rely on a record.
 */
import { uniq } from 'es-toolkit'
import { comment, deleteComment, deletePost, publish } from '../acts'
import { created, forbidden, invalid, notFound } from '../answer'
import { isRecord } from '../body'
import { type Call, page, type Routes, type SignedCall, signedIn, text, texts } from '../call'
import { canPost, showCommunity, showManager } from '../records/community'
import { allPosts, canDelete, commentsOf, showComment, showPost } from '../records/post'
import { found } from '../records/viewer'
import type { PostRecord } from '../world/community'
import { isApproved } from '../world/world'
import { findMedium } from './lookUp'

/** Communities, their posts, and the comments on them. */
export const posts: Routes = {
  'GET /api/v3/communities/:id': (call) => {
    const community = findCommunity(call)
    return {
      data: showCommunity(call, community),
      included: found(call.world.users, community.managers).map((user) => showManager(call, user)),
    }
  },
  'GET /api/v3/me/communities': signedIn((call) => {
    const { world, me } = call
    const joined = [...world.communities.values()].filter(({ id }) =>
      world.memberships.has(me.id, id),
    )
    return page(call, joined, (community) => showCommunity(call, community), 100)
  }),

  'GET /api/v3/posts': (call) =>
    call.query.get('followed') === 'posts'
      ? followedPosts(call)
      : postPage(call, allPosts(call.world)),
  'GET /api/v3/posts/:id': (call) => ({ data: showPost(call, findPost(call)) }),
  'POST /api/v3/posts': signedIn((call) => {
    const { world, me, body } = call
    // The route has no id in its path; the community comes from the body, and an unknown one ends
    // in notFound().
    const community = findCommunity(call, body['community_id'])
    if (!canPost(call, community)) throw forbidden()
    // Both readers throw on bad input, and they run before publish, so a refused post leaves
    // nothing behind.
    const words = { text: readDescription(call), mediaIds: readOwnMedia(call) }
    return created({ data: showPost(call, publish(world, me, community.id, words)) })
  }),
  'PATCH /api/v3/posts/:id': signedIn((call) => {
    const post = findOwnPost(call)
    // readDescription throws before the assignment, so a text that is too short leaves the old one
    // and editedAt as they were.
    post.text = readDescription(call)
    post.editedAt = Date.now()
    return { data: showPost(call, post) }
  }),
  'DELETE /api/v3/posts/:id': signedIn((call) => deletePost(call.world, findOwnPost(call))),

  'GET /api/v3/posts/:id/comments': (call) =>
    page(call, commentsOf(call.world, findPost(call)), (item) => showComment(call, item), 10),
  'GET /api/v3/comments/:id/replies': (call) =>
    page(call, commentsOf(call.world, findComment(call)), (item) => showComment(call, item), 5),
  'POST /api/v3/posts/:id/comments': signedIn((call) => {
    const made = comment(call.world, call.me, findPost(call), readComment(call))
    return created({ data: showComment(call, made) })
  }),
  'POST /api/v3/comments/:id/replies': signedIn((call) => {
    const parent = findComment(call)
    // Replies go one level deep: a comment that has a parentId is itself a reply and can't be
    // answered.
    if (parent.parentId) throw forbidden()
    // The id in the path is that of the comment, so the post has to be found through the parent's
    // postId.
    const post = findPost(call, parent.postId)
    const made = comment(call.world, call.me, post, readComment(call), parent)
    return created({ data: showComment(call, made) })
  }),
  'DELETE /api/v3/comments/:id': signedIn((call) => {
    const found = findComment(call)
    // canDelete decides here instead of a plain comparison with the author, unlike findOwnPost for
    // posts.
    if (!canDelete(call, found)) throw forbidden()
    deleteComment(call.world, found)
  }),
}

/**
 * The wrapper sits here and not on the route, because the same route also serves visitors; they
 * are turned away only when they ask for followed posts.
 */
const followedPosts = signedIn((call) => {
  const { world, me } = call
  return postPage(
    call,
    allPosts(world).filter(({ userId }) => world.follows.has(me.id, userId)),
  )
})

/** The posts that match the caller's filters. Visitors don't see the posts of a single person. */
function postPage(call: Call, all: readonly PostRecord[]) {
  const { query, me } = call
  // query.get returns null for a parameter that wasn't sent, and the filter for it is then
  // skipped.
  const [community, author, pinned] = ['community_id', 'author_id', 'pinned'].map((key) =>
    query.get(key),
  )
  // A visitor who sends author_id gets an empty list, not an error. pinned arrives as text, so the
  // boolean is compared as 'true' or 'false'.
  const wanted = all.filter(
    (post) =>
      (!community || post.communityId === community) &&
      (!author || (me !== undefined && post.userId === author)) &&
      (!pinned || String(post.pinned) === pinned),
  )
  return page(call, wanted, (post) => showPost(call, post), 10)
}

function findCommunity({ world, params }: Call, id: unknown = params['id']) {
  const community = world.communities.get(text(id))
  if (!community) throw notFound()
  return community
}

function findPost({ world, params }: Call, id = params['id'] ?? '') {
  const post = world.posts.get(id)
  if (!post) throw notFound()
  return post
}

function findOwnPost(call: SignedCall) {
  const post = findPost(call)
  if (post.userId !== call.me.id) throw forbidden()
  return post
}

function findComment({ world, params }: Call) {
  const found = world.comments.get(params['id'] ?? '')
  if (!found) throw notFound()
  return found
}

function readDescription({ body }: Call) {
  const description = text(body['description'])
  // Both limits are included, so 30 and 2000 characters pass. length counts UTF-16 units, which
  // makes many emoji count as two.
  if (description.length >= 30 && description.length <= 2000) return description
  throw invalid('Please write between 30 and 2000 characters.')
}

function readOwnMedia(call: SignedCall) {
  // Duplicates go before the count: seven ids of which two are the same make six, and pass.
  const ids = uniq(texts(call.body['medium_ids']))
  if (ids.length > 6) throw invalid('A post can show up to 6 photos and videos.')
  const { world, me } = call
  const isMine = (id: string) => {
    const medium = world.media.get(id)
    return medium?.userId === me.id && isApproved(medium)
  }
  // every is true for an empty list, so a post without media is accepted. An unknown id has no
  // userId to match and is refused.
  if (!ids.every(isMine)) throw invalid('A post can only show your own approved photos and videos.')
  return ids
}

function readComment(call: SignedCall) {
  const { attachments } = call.body
  const attached = Array.isArray(attachments) ? attachments.filter(isRecord) : []
  // Unlike a post, a comment may show media of other people, as long as the caller can see them.
  // One that can't be found refuses the whole comment.
  const mediaIds = attached.map((item) => findMedium(call, item['medium_id']).id)
  const words = text(call.body['text'])
  // Either part is enough: a comment can be a picture without words.
  if (!words && !mediaIds.length) throw invalid('Please write something first.')
  return { text: words, mediaIds }
}
