import { randomUUID } from 'node:crypto'
import { isMatch } from 'es-toolkit/compat'
import type { Figure, Id, ReactionType } from '../app/core/api'
import { forbidden, invalid, Refusal } from './answer'
import { isOpen, isOpenTo, takes } from './world/challenge'
import type { CommentRecord, PostRecord } from './world/community'
import { attendanceOf, type MeetupRecord } from './world/meetup'
import {
  type CollectionRecord,
  isApproved,
  type MediumRecord,
  type Notice,
  type UserRecord,
  type World,
} from './world/world'

/**
 * The actions of users, each with all its consequences. Routes and control calls share these functions.
 * Repeating an action changes nothing.
 */

export function like(world: World, me: UserRecord, medium: MediumRecord) {
  if (!world.likes.tie(me.id, medium.id)) return
  world.figures.count(medium.userId, 'likes')
  const by = [me.id, ...world.likes.to(medium.id)]
  notify(world, { kind: 'like', to: medium.userId, by, mediumId: medium.id })
}

export function unlike(world: World, me: UserRecord, medium: MediumRecord) {
  takeBack(world, medium.userId, 'likes', world.likes.since(me.id, medium.id))
  world.likes.untie(me.id, medium.id)
}

export function react(world: World, me: UserRecord, medium: MediumRecord, type: ReactionType) {
  if (!isApproved(medium)) throw forbidden()
  if (!world.reactions[type].tie(me.id, medium.id)) return
  const post = [...world.posts.values()].findLast(({ mediaIds }) => mediaIds.includes(medium.id))
  notify(world, {
    // The notification of a reaction opens a post. For a medium without one, it counts as a like, and opens the medium.
    ...(post ? { kind: 'reaction', postId: post.id } : { kind: 'like' }),
    to: medium.userId,
    by: [me.id, ...Object.values(world.reactions).flatMap((ties) => ties.to(medium.id))],
    mediumId: medium.id,
    reaction: type,
  })
}

export function follow(world: World, me: UserRecord, user: UserRecord) {
  if (me === user) throw invalid("You can't follow yourself.")
  if (!world.follows.tie(me.id, user.id)) return
  world.figures.count(user.id, 'followers')
  notify(world, { kind: 'follow', to: user.id, by: [me.id] })
}

export function unfollow(world: World, me: UserRecord, user: UserRecord) {
  takeBack(world, user.id, 'followers', world.follows.since(me.id, user.id))
  world.follows.untie(me.id, user.id)
}

export function view(world: World, medium: MediumRecord) {
  medium.views++
  world.figures.count(medium.userId, 'views')
}

/** Visitors can download, too, but have no list of their downloads. */
export function download(world: World, me: UserRecord | undefined, medium: MediumRecord) {
  medium.downloads++
  world.figures.count(medium.userId, 'downloads')
  if (!me) return
  world.downloads.untie(me.id, medium.id)
  world.downloads.tie(me.id, medium.id)
}

/** Enters a medium into challenges, except those that have ended, or that the medium or its author can't join. */
export function enter(
  world: World,
  me: UserRecord,
  medium: MediumRecord,
  challenges: readonly Id[],
) {
  for (const id of challenges) {
    const challenge = world.challenges.get(id)
    if (!challenge || !isOpen(challenge)) continue
    if (isOpenTo(challenge, me) && takes(challenge, medium)) world.entries.tie(id, medium.id)
  }
}

export function deleteMedium(world: World, { id }: MediumRecord) {
  world.media.delete(id)
  for (const ties of world.tiesOfMedia) ties.forget(id)
  world.notices = world.notices.filter(({ mediumId }) => mediumId !== id)
}

export function deleteCollection(world: World, { id }: CollectionRecord) {
  world.collections.delete(id)
  world.collected.forget(id)
}

type Words = Pick<CommentRecord, 'text' | 'mediaIds'>

export function publish(world: World, me: UserRecord, communityId: Id, words: Words) {
  const id = world.newId('post')
  const post = { ...words, id, communityId, userId: me.id, createdAt: Date.now(), pinned: false }
  world.posts.set(id, post)
  return post
}

/** Comments on the post, or replies to the comment `parent` on it. */
export function comment(
  world: World,
  me: UserRecord,
  post: PostRecord,
  words: Words,
  parent?: CommentRecord,
) {
  const id = world.newId('comment')
  const made = {
    ...words,
    id,
    userId: me.id,
    postId: post.id,
    parentId: parent?.id,
    createdAt: Date.now(),
  }
  world.comments.set(id, made)
  const earlier = [...world.comments.values()].filter(
    ({ postId, parentId }) => postId === post.id && parentId === parent?.id,
  )
  notify(world, {
    kind: parent ? 'reply' : 'comment',
    to: (parent ?? post).userId,
    by: [me.id, ...earlier.map(({ userId }) => userId).reverse()],
    postId: post.id,
    commentId: id,
  })
  return made
}

export function deletePost(world: World, { id }: PostRecord) {
  world.posts.delete(id)
  for (const { id: comment, postId } of world.comments.values()) {
    if (postId === id) world.comments.delete(comment)
  }
  world.notices = world.notices.filter(({ postId }) => postId !== id)
}

/** Deletes a comment, its replies, and the notifications of them. */
export function deleteComment(world: World, { id }: CommentRecord) {
  for (const comment of world.comments.values()) {
    if (comment.id !== id && comment.parentId !== id) continue
    world.comments.delete(comment.id)
    world.notices = world.notices.filter(({ commentId }) => commentId !== comment.id)
  }
}

export function join(world: World, me: UserRecord, meetup: MeetupRecord) {
  const known = attendanceOf(world, meetup, me.id)
  if (known && known.status !== 'canceled') return
  const attendance = known ?? { meetupId: meetup.id, userId: me.id, status: 'joined', at: 0 }
  if (!known) world.attendances.push(attendance)
  attendance.status = 'joined'
  attendance.at = Date.now()
  attendance.ticket = meetup.ticketed ? randomUUID() : undefined
}

export function leave(world: World, me: UserRecord, meetup: MeetupRecord) {
  const attendance = attendanceOf(world, meetup, me.id)
  if (!attendance) return
  attendance.status = 'canceled'
  attendance.ticket = undefined
}

/** Checks in the owner of a ticket. Each ticket is valid once. */
export function checkIn(world: World, { id }: MeetupRecord, token: string) {
  const attendance = world.attendances.find(
    ({ meetupId, ticket }) => meetupId === id && ticket === token.toLowerCase(),
  )
  if (!attendance) throw new Refusal(404, 'This ticket is not valid.')
  if (attendance.status === 'checked_in') throw invalid('This ticket was already checked in.')
  attendance.status = 'checked_in'
  return attendance
}

/** Notifies a user of what the first user in `by` did: only once, and never of their own actions. */
function notify(world: World, { by, ...notice }: Omit<Notice, 'id' | 'at' | 'seen'>) {
  const [actor] = by
  const isTold = world.notices.some((known) => known.by[0] === actor && isMatch(known, notice))
  if (isTold || notice.to === actor) return
  const others = new Set(by.filter((id) => id !== notice.to))
  const id = world.newId('notice')
  world.notices.push({ ...notice, by: [...others], id, at: Date.now(), seen: false })
}

/** Lowers the figure of the day that counted the action. The seeded history stays as it is. */
function takeBack(world: World, user: Id, figure: Figure, since: number | undefined) {
  if (since !== undefined) world.figures.takeBack(user, figure, since)
}
