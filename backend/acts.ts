import { isMatch } from 'es-toolkit/compat'
import type { Figure, Id, ReactionType } from '../app/core/api'
import { forbidden, invalid } from './answer'
import {
  type CollectionRecord,
  isApproved,
  type MediumRecord,
  type Notice,
  type UserRecord,
  type World,
} from './world/world'

/**
 * What people do, each act with everything that follows from it. Routes and control calls come through here.
 * Doing a thing twice changes nothing.
 */

export function like(world: World, me: UserRecord, medium: MediumRecord) {
  if (!world.likes.tie(me.id, medium.id)) return
  world.figures.count(medium.userId, 'likes')
  notify(world, { kind: 'like', to: medium.userId, by: me.id, mediumId: medium.id })
}

export function unlike(world: World, me: UserRecord, medium: MediumRecord) {
  takeBack(world, medium.userId, 'likes', world.likes.since(me.id, medium.id))
  world.likes.untie(me.id, medium.id)
}

export function react(world: World, me: UserRecord, medium: MediumRecord, type: ReactionType) {
  if (!isApproved(medium)) throw forbidden()
  if (!world.reactions[type].tie(me.id, medium.id)) return
  notify(world, {
    kind: 'reaction',
    to: medium.userId,
    by: me.id,
    mediumId: medium.id,
    reaction: type,
  })
}

export function follow(world: World, me: UserRecord, user: UserRecord) {
  if (me === user) throw invalid("You can't follow yourself.")
  if (!world.follows.tie(me.id, user.id)) return
  world.figures.count(user.id, 'followers')
  notify(world, { kind: 'follow', to: user.id, by: me.id })
}

export function unfollow(world: World, me: UserRecord, user: UserRecord) {
  takeBack(world, user.id, 'followers', world.follows.since(me.id, user.id))
  world.follows.untie(me.id, user.id)
}

export function view(world: World, medium: MediumRecord) {
  medium.views++
  world.figures.count(medium.userId, 'views')
}

/** Visitors download too; they have no list that could show it. */
export function download(world: World, me: UserRecord | undefined, medium: MediumRecord) {
  medium.downloads++
  world.figures.count(medium.userId, 'downloads')
  if (!me) return
  world.downloads.untie(me.id, medium.id)
  world.downloads.tie(me.id, medium.id)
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

/** Tells someone what another one did, once. */
export function notify(world: World, notice: Omit<Notice, 'id' | 'at' | 'seen'>) {
  const isTold = world.notices.some((known) => isMatch(known, notice))
  if (isTold || notice.to === notice.by) return
  const id = world.newId('notice')
  world.notices.push({ ...notice, id, at: Date.now(), seen: false })
}

/** Lowers the day that counted it; what the seeded history holds stays. */
function takeBack(world: World, user: Id, figure: Figure, since: number | undefined) {
  if (since !== undefined) world.figures.takeBack(user, figure, since)
}
