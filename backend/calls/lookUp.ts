/*
 * Finds the users and media that other calls ask for, and turns lists of them into pages. The
 * finders throw instead of returning nothing, so callers can use the result at once. A medium that
 * the caller may not see counts as not found.
 */
import { forbidden, notFound } from '../answer'
import { type Call, page, type SignedCall, text } from '../call'
import { isVisible, showMedium } from '../records/medium'
import { showUser } from '../records/user'
import { isApproved, type MediumRecord, type UserRecord } from '../world/world'

export function findUser({ world, params }: Call, id: unknown = params['id']) {
  const user = world.users.get(text(id))
  if (!user) throw notFound()
  return user
}

export function findMedium(call: Call, id: unknown = call.params['id']) {
  const medium = call.world.media.get(text(id))
  if (!medium || !isVisible(call, medium)) throw notFound()
  return medium
}

/** Only its author may change a medium. */
export function findOwnMedium(call: SignedCall, id?: unknown) {
  // An id of undefined makes findMedium fall back to the id in the path. Visibility is checked
  // first, so a hidden medium of someone else gives notFound(), not forbidden().
  const medium = findMedium(call, id)
  if (medium.userId !== call.me.id) throw forbidden()
  return medium
}

/** Newest first. */
export const approvedMedia = ({ world }: Call) =>
  [...world.media.values()].filter(isApproved).sort((a, b) => b.createdAt - a.createdAt)

export const mediaPage = (call: Call, media: readonly MediumRecord[]) =>
  page(call, media, (medium) => showMedium(call, medium))

export const userPage = (call: Call, users: readonly UserRecord[]) =>
  page(call, users, (user) => showUser(call, user))
