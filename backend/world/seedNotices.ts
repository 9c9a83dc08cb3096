/*
 * Derives the notices of user 1 from comments, reactions, follows, likes, downloads, collections
 * and figures that are already in the world, so it has to run after those are seeded. The helpers
 * return drafts; seedNotices merges them, sorts them by time and only then numbers them. Messages
 * of the service itself are added with times relative to now. Nothing random is drawn here.
 */
import { uniq } from 'es-toolkit'
import type { Id } from '../../app/core/api'
import type { CommentRecord } from './community'
import { FIRST_EDITORS_COLLECTION } from './seedCollections'
import type { Ties } from './ties'
import { DAY } from './time'
import type { Notice, World } from './world'

const FIRST_ID = 40001
const NEW = 5

/**
 * The id and `seen` depend on a notice's place in the merged list, so a helper can't know them.
 */
type Told = Omit<Notice, 'id' | 'to' | 'seen'>

/** What user 1 has heard of, all of it from what happened in this world. */
export function seedNotices(world: World, now: number) {
  const told = [
    ...comments(world),
    ...reactions(world).slice(0, 10),
    ...follows(world),
    ...likes(world).slice(0, 5),
    ...downloads(world).slice(0, 2),
    ...fromTheService(world, now),
  ].sort((a, b) => a.at - b.at)
  // The list runs from old to new, so later notices have higher ids and the unseen ones are the
  // newest: of 30, those at 25 to 29.
  world.notices = told.map((notice, index) => ({
    ...notice,
    id: String(FIRST_ID + index),
    to: '1',
    seen: index < told.length - NEW,
  }))
}

/** 14 comments on posts of user 1, and 8 replies to comments of theirs. */
function comments(world: World): Told[] {
  const all = [...world.comments.values()].sort((a, b) => b.createdAt - a.createdAt)
  const tell = (kind: 'comment' | 'reply', to: (comment: CommentRecord) => Id | undefined) =>
    all
      .filter((comment) => to(comment) === '1' && comment.userId !== '1')
      .map((comment) => {
        // The comments with the same post and parent up to this one, itself included. As `all`
        // runs from new to old, `uniq` puts the latest person first.
        const earlier = all.filter(
          ({ postId, parentId, createdAt }) =>
            postId === comment.postId &&
            parentId === comment.parentId &&
            createdAt <= comment.createdAt,
        )
        return {
          kind,
          by: uniq(earlier.map(({ userId }) => userId)).filter((id) => id !== '1'),
          at: comment.createdAt,
          postId: comment.postId,
          commentId: comment.id,
        }
      })
  // A reply is left to the second call, so that it isn't also told as a comment on the post.
  const onPosts = tell('comment', ({ postId, parentId }) =>
    parentId ? undefined : world.posts.get(postId)?.userId,
  )
  const replies = tell('reply', ({ parentId }) => world.comments.get(parentId ?? '')?.userId)
  // Every fourth comment: otherwise most would be on the newest post.
  return [...onPosts.filter((_, index) => index % 4 === 0).slice(0, 14), ...replies.slice(0, 8)]
}

/** Reactions to the media in posts of user 1, since they were posted. */
const reactions = (world: World): Told[] =>
  [...world.posts.values()]
    .filter(({ userId }) => userId === '1')
    .flatMap(({ id: postId, mediaIds: [mediumId], createdAt }) => {
      // Only a post's first medium counts; a post without media gives no notice.
      if (!mediumId) return []
      const kinds = ['technical', 'emotional', 'stylistic'] as const
      const acts = kinds
        .flatMap((reaction) =>
          actsOn(world.reactions[reaction], mediumId).map((act) => ({ ...act, reaction })),
        )
        .filter(({ at }) => at > createdAt)
        .sort((a, b) => b.at - a.at)
      const [newest] = acts
      // One person can react in up to three ways, but is named once.
      const by = uniq(acts.map((act) => act.by))
      return newest ? [{ ...newest, kind: 'reaction' as const, by, postId, mediumId }] : []
    })

/**
 * A few followers stand for all: the newest, the eighth and so on. With 20 followers, only places
 * 0, 7 and 15 exist, which makes three notices.
 */
const follows = (world: World): Told[] =>
  actsOn(world.follows, '1')
    .filter((_, index) => [0, 7, 15, 31, 63].includes(index))
    .map(({ by, at }) => ({ kind: 'follow', by: [by], at }))

const likes = (world: World) => onMedia(world, 'like', world.likes)
const downloads = (world: World) => onMedia(world, 'download', world.downloads)

/** The last thing done to each medium of user 1, the most popular ones first. */
const onMedia = (world: World, kind: 'like' | 'download', ties: Ties): Told[] =>
  [...world.media.values()]
    .filter(({ userId }) => userId === '1')
    .flatMap(({ id: mediumId }) => {
      const acts = actsOn(ties, mediumId)
      const [newest] = acts
      return newest ? [{ kind, by: acts.map(({ by }) => by), at: newest.at, mediumId }] : []
    })
    .sort((a, b) => b.by.length - a.by.length)

/** Who did it and when, the last one first. */
const actsOn = (ties: Ties, id: Id) =>
  ties.to(id).map((by) => ({ by, at: ties.since(by, id) ?? 0 }))

function fromTheService(world: World, now: number): Told[] {
  const views = world.figures.sum('1', 'views', 'last_30_days').toLocaleString('en')
  // Undefined when no medium of user 1 is in that collection; the notice is made all the same,
  // without a medium.
  const featured = [...world.media.values()].find(
    ({ id, userId }) => userId === '1' && world.collected.has(FIRST_EDITORS_COLLECTION, id),
  )
  // The welcome, 800 days old, lies before anything from seedActs, which goes back 700.1 days at
  // most.
  return [
    {
      kind: 'stats',
      by: [],
      at: now - 0.4 * DAY,
      message: {
        raw: 'Your photos and videos were seen %{views} times in the last 30 days.',
        values: { views },
      },
    },
    {
      kind: 'featured_collection',
      by: ['15'],
      at: now - 2.2 * DAY,
      mediumId: featured?.id,
      collectionId: FIRST_EDITORS_COLLECTION,
    },
    {
      kind: 'custom',
      by: [],
      at: now - 6 * DAY,
      message: {
        raw: 'New on the blog: how to photograph in the rain.',
        markdown:
          'New on the blog: **how to photograph in the rain**. [Read it]({site}/blog/tips/ten-photos-for-a-rainy-day/)',
      },
    },
    {
      kind: 'welcome',
      by: [],
      at: now - 800 * DAY,
      message: { raw: 'Welcome to Ombrix! Upload your first photo and see where it goes.' },
    },
  ]
}
