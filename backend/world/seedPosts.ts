import { uniqBy } from 'es-toolkit'
import type { Id } from '../../app/core/api'
import communities from '../data/communities.json'
import lines from '../data/posts.json'
import type { Random } from './random'
import { HOUR } from './time'
import { isApproved, type World } from './world'

const FIRST_ID = { post: 20001, comment: 30001 }

/** What the data says of a post. Media go by the names of their samples, clips with "clip:" before it. */
type Line = {
  community: string
  by: string
  text: string
  media?: readonly string[]
  pinned?: boolean
  edited?: boolean
  comments: readonly Said[]
}
/** `shows` names an attached photo. Replies alternate between the post's author and the author of the comment. */
type Said = { text: string; shows?: string; replies?: readonly string[] }

/** For benchmarks, the posts in the community of user 1 are repeated until there are this many. */
const LONG_FEED = 300

/** Communities with their members, and what was said there, from the newest post to the oldest. */
export function seedPosts(world: World, random: Random, now: number, benchmark: boolean) {
  for (const community of communities) world.communities.set(community.id, community)
  for (const id of ['2', '4', '5']) world.memberships.tie(id, '10')

  const members = [...world.users.keys()].filter((id) => Number(id) > 6)
  const faceOf = (id: Id) => world.users.get(id)?.avatar ?? id
  const posts: Line[] = [...lines]
  const echo = posts.filter(({ community, pinned }) => community === '10' && !pinned)
  while (benchmark && posts.length < LONG_FEED) posts.push(...echo)
  for (const [index, line] of posts.entries()) {
    const { by, community, text, media = [], pinned = false, edited } = line
    const id = String(FIRST_ID.post + index)
    const createdAt = now - (9 + index * 9 + index ** 2 * 0.3) * HOUR
    world.posts.set(id, {
      id,
      userId: by,
      communityId: community,
      text,
      mediaIds: media.map((name) => findBy(world, name, [by]).id),
      createdAt,
      editedAt: edited ? createdAt + HOUR / 3 : undefined,
      pinned,
    })
    world.memberships.tie(by, community, createdAt)

    // Some people share a face. Two of them under one post would look like one person.
    const [, ...others] = uniqBy([by, ...random.shuffle(members)], faceOf)
    const pace = (Math.min(now - createdAt, 60 * HOUR) * 0.8) / line.comments.length
    for (const [order, said] of line.comments.entries()) {
      // The first comment in the data is the newest, and so heads the list.
      const at = createdAt + (line.comments.length - order) * pace
      talk(world, id, said, { at, step: pace / 20, by: others[order] ?? by })
    }
  }
}

function talk(
  world: World,
  postId: Id,
  { text, shows, replies = [] }: Said,
  { at, step, by }: { at: number; step: number; by: Id },
) {
  const author = world.posts.get(postId)?.userId ?? by
  const others = [...world.users.keys()].filter((id) => id !== author)
  const medium = shows ? findBy(world, shows, others) : undefined
  // On posts of others, user 1 writes the comments that have replies.
  const speaker = medium?.userId ?? (replies.length && author !== '1' ? '1' : by)
  const add = (userId: Id, words: string, createdAt: number, parentId?: Id) => {
    const id = String(FIRST_ID.comment + world.comments.size)
    const mediaIds = medium && !parentId ? [medium.id] : []
    world.comments.set(id, { id, userId, postId, parentId, text: words, mediaIds, createdAt })
    return id
  }
  const comment = add(speaker, text, at)
  for (const [turn, reply] of replies.entries()) {
    add(turn % 2 ? speaker : author, reply, at + (turn + 1) * step, comment)
  }
}

/** A medium that one of these users has made from a sample. */
function findBy(world: World, name: string, authors: readonly Id[]) {
  const kind = name.startsWith('clip:') ? 'video' : 'photo'
  const source = name.replace('clip:', '')
  const medium = [...world.media.values()].find(
    (one) =>
      one.kind === kind && one.source === source && authors.includes(one.userId) && isApproved(one),
  )
  if (!medium) throw new Error(`There is no ${kind} of "${source}" by ${authors.join()}.`)
  return medium
}
