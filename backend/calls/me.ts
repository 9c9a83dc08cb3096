/*
 * Serves what signed-in people see and change about themselves: profile, password, closed notices,
 * avatar, and the lists of their own, liked and downloaded media and their collections. All
 * requests here are wrapped in signedIn, and the handlers work directly on call.me, the live user
 * record, so an assignment takes effect at once. That is why checks that can refuse a request come
 * before the assignments.
 */
import { forbidden, invalid } from '../answer'
import { page, type Routes, type SignedCall, signedIn, text } from '../call'
import { avatarTarget, takeAvatar } from '../files/uploads'
import { collectionsOf, showCollection } from '../records/collection'
import { isFeatured } from '../records/medium'
import { mediaOf, showMe } from '../records/user'
import { found } from '../records/viewer'
import { isApproved, type UserRecord } from '../world/world'
import { mediaPage } from './lookUp'
import { findByEmail, isEmail, readPassword } from './signIn'

export const me: Routes = {
  'GET /api/v2/me': signedIn((call) => ({ data: showMe(call, call.me) })),
  'PATCH /api/v2/me': signedIn(changeProfile),
  'PATCH /api/v2/me/change-password': signedIn(({ me, body }) => {
    if (body['current_password'] !== me.password) {
      throw invalid('The current password is wrong.', { current_password: ['is wrong'] })
    }
    me.password = readPassword(body['password'])
  }),
  'POST /api/v3/me/acknowledgements': signedIn((call) => {
    const key = call.query.get('key')
    if (!key) throw invalid('Which notice was closed?')
    // The Set keeps one copy of each key, so closing the same notice twice changes nothing: ['a',
    // 'b'] with 'a' stays ['a', 'b'].
    call.me.acknowledgements = [...new Set([...call.me.acknowledgements, key])]
    return { data: showMe(call, call.me) }
  }),
  'POST /api/v3/me/accept_hero_invite': signedIn(({ me }) => {
    // Without an invitation there is no heroStatus, and nothing to accept. Accepting a second time
    // sets the same value again.
    if (!me.heroStatus) throw forbidden()
    me.heroStatus = 'accepted'
  }),
  'POST /api/v3/me/delete_request': signedIn(({ me }) => {
    // The request only marks the account; the user and their media stay in the world.
    me.closed = true
  }),
  'GET /api/v3/me/avatar_upload_url': signedIn(avatarTarget),
  'POST /api/v3/me/avatar_upload_success': signedIn(takeAvatar),

  'GET /api/v3/me/media': signedIn((call) =>
    mediaPage(
      call,
      call.query.get('approved') === 'true'
        ? mediaOf(call, call.me).filter(isApproved)
        : mediaOf(call, call.me),
    ),
  ),
  'GET /api/v2/me/media-stats': signedIn((call) =>
    mediaPage(
      call,
      mediaOf(call, call.me).sort((a, b) => b.views - a.views),
    ),
  ),
  'GET /api/v3/me/likes': signedIn((call) =>
    mediaPage(call, found(call.world.media, call.world.likes.from(call.me.id))),
  ),
  'GET /api/v3/me/downloads': signedIn((call) =>
    mediaPage(call, found(call.world.media, call.world.downloads.from(call.me.id))),
  ),
  'GET /api/v3/me/featured_uploads': signedIn((call) =>
    mediaPage(call, mediaOf(call, call.me).filter(isFeatured)),
  ),
  'GET /api/v2/me/collections': signedIn((call) =>
    page(call, collectionsOf(call, call.me.id), (item) => showCollection(call, item), 10),
  ),
}

/**
 * These two lists decide what a profile form may change. A key outside them, apart from email, is
 * refused, so a new editable field has to be added here as well as to the user record.
 */
const TEXTS = [
  'first_name',
  'last_name',
  'paypal',
  'bio',
  'instagram',
  'twitter',
  'website',
] as const
const CHOICES = [
  'open_to_give_feedback',
  'open_to_receive_feedback',
  'subscribed_photographer_stats',
  'subscribed_photographer_news',
  'subscribed_photographer_milestones',
] as const

/** Reads everything before it changes anything, so that a refused form leaves no traces. */
function changeProfile(call: SignedCall) {
  const { me, world } = call
  const profile: Partial<UserRecord['profile']> = {}
  const choices: Partial<UserRecord['choices']> = {}
  const errors: Record<string, string[]> = {}
  let { email } = me

  for (const [key, value] of Object.entries(call.body)) {
    // Null means that the field stays as it is. To clear a text such as bio, the app has to send
    // an empty string.
    if (value === null) continue
    const field = TEXTS.find((name) => name === key)
    const choice = CHOICES.find((name) => name === key)
    if (field && typeof value === 'string') profile[field] = text(value)
    else if (choice && typeof value === 'boolean') choices[choice] = value
    else if (key === 'email' && typeof value === 'string') email = text(value)
    else errors[key] = ["can't be changed"]
  }
  // A form without first_name leaves undefined here and passes; an empty name is refused only when
  // it was sent.
  if (profile.first_name === '') errors['first_name'] = ["can't be empty"]
  // The app sends the current address with every change. That must not discard a new one that awaits confirmation.
  const isNew = email.toLowerCase() !== me.email.toLowerCase()
  // With isNew false, both checks are skipped. Otherwise findByEmail would find the caller's own
  // account and report the address as taken.
  if (isNew && !isEmail(email)) errors['email'] = ['is invalid']
  else if (isNew && findByEmail(world, email)) errors['email'] = ['is already taken']

  const [wrong] = Object.entries(errors)
  // The message names the first problem, while errors carries all of them for the form.
  if (wrong) throw invalid(`Please check your details: ${wrong[0]} ${wrong[1][0]}.`, errors)
  me.profile = { ...me.profile, ...profile }
  me.choices = { ...me.choices, ...choices }
  // me.email keeps the old address here; the new one waits in unconfirmedEmail. A change of
  // capitals alone isn't new, so it is ignored.
  if (isNew) me.unconfirmedEmail = email
  return { data: showMe(call, me) }
}
