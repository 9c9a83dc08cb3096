/*
 * Builds the public and private views of a user. `userAttributes` does the work for the other
 * forms, which differ in their wrapping and in what they add for the signed-in user. Whether the
 * viewer is that same user decides on the contact data and on counting unapproved media and
 * private collections.
 */
import type { CurrentUser, FlatUser, Span, User, UserAttributes } from '../../app/core/api'
import { DAY } from '../world/time'
import { isApproved, type UserRecord, type World } from '../world/world'
import { avatarOf, pictureOf } from './links'
import { toTime, type Viewer } from './viewer'

/**
 * Newest first, and with media that are not approved yet, so callers filter where needed.
 * `userAttributes` relies on the order for the last upload and the preview images.
 */
export const mediaOf = ({ world }: Viewer, { id }: UserRecord) =>
  [...world.media.values()]
    .filter(({ userId }) => userId === id)
    .sort((a, b) => b.createdAt - a.createdAt)

/** Places on the leaderboard, by user. */
export const rankingOf = ({ users, figures }: World, span: Span) =>
  figures.ranking(
    [...users.values()].filter(({ offLeaderboard }) => !offLeaderboard).map(({ id }) => id),
    span,
  )

/**
 * `confirmedAt` may lie in the future: the account becomes confirmed when that moment passes,
 * without anything being written.
 */
export const isConfirmed = ({ confirmedAt }: UserRecord) => confirmedAt <= Date.now()

export function userAttributes(viewer: Viewer, user: UserRecord): UserAttributes {
  const { world, me, origin } = viewer
  const { id, profile } = user
  const own = me?.id === id
  const all = mediaOf(viewer, user)
  const approved = all.filter(isApproved)
  // 0 stands for no place. The figures keep a finished ranking until something is counted, so
  // repeated calls for many users rarely sort again.
  const place = (span: Span) => rankingOf(world, span).get(id) ?? 0
  // The year is that of UTC. `active_hero` looks only at the first of `heroYears`, so the current
  // year has to stand there, while the badges compare every year.
  const year = new Date().getUTCFullYear()

  return {
    ...profile,
    slug: profile.username,
    profile_url: `${origin}/@${encodeURIComponent(profile.username)}`,
    avatar: avatarOf(viewer, user),
    donate_url: profile.paypal ? `${origin}/donate/${id}` : null,
    email: own ? user.email : '',
    phone: own ? profile.phone : '',
    confirmed: isConfirmed(user),
    following: me ? world.follows.has(me.id, id) : false,
    followers_count: world.follows.to(id).length,
    followings_count: world.follows.from(id).length,
    photos_count: approved.filter(({ kind }) => kind === 'photo').length,
    media_count: own ? all.length : approved.length,
    collections_count: [...world.collections.values()].filter(
      (collection) => collection.userId === id && (own || !collection.private),
    ).length,
    image_views_all_time: world.figures.sum(id, 'views', 'all_time'),
    image_views_last_30_days: world.figures.sum(id, 'views', 'last_30_days'),
    leaderboard_all_time_position: place('all_time'),
    leaderboard_last_30_days_position: place('last_30_days'),
    hide_from_leaderboard: user.offLeaderboard,
    last_uploaded_at: approved[0] ? toTime(approved[0].createdAt) : null,
    preview_images: approved.slice(0, 4).map((medium) => pictureOf(viewer, medium, 'w=350')),
    hero: user.heroYears.length > 0,
    active_hero: user.heroYears[0] === year,
    staff: user.staff,
    badges: user.heroYears.map((hero) => ({
      kind: 'hero',
      year: String(hero),
      active: hero === year,
    })),
    open_to_receive_messages: false,
  }
}

export const showUser = (viewer: Viewer, user: UserRecord): User => ({
  id: user.id,
  type: 'users',
  attributes: userAttributes(viewer, user),
  meta: { policy: { can_view_posts: viewer.me !== undefined } },
})

/**
 * The same attributes as in `showUser`, but beside the id instead of nested under `attributes`.
 */
export const flatUser = (viewer: Viewer, user: UserRecord): FlatUser => ({
  id: user.id,
  ...userAttributes(viewer, user),
})

/** How many files the user may still upload: the limit applies to the last 24 hours. */
export const uploadsLeft = ({ uploadLimit, uploads }: UserRecord) =>
  uploadLimit === undefined
    ? Number.POSITIVE_INFINITY
    : Math.max(0, uploadLimit - uploads.filter((at) => at > Date.now() - DAY).length)

/** The signed-in user's own record. */
export function showMe(viewer: Viewer, user: UserRecord): CurrentUser {
  // Without a limit, `uploadsLeft` gives infinity, which JSON cannot express, so the limit is then
  // left out of the answer. A limit of 0 is still sent. With a limit of 10 and three uploads in
  // the last 24 hours, 7 remain.
  const { uploadLimit } = user
  // One medium is enough, approved or not. Below, the viewer's `me` is replaced by this user so
  // that `userAttributes` includes the private values, and `choices` follow it so that they win
  // where names coincide.
  const contributes = mediaOf(viewer, user).length > 0
  return {
    id: user.id,
    type: 'users',
    attributes: {
      ...userAttributes({ ...viewer, me: user }, user),
      ...user.choices,
      unconfirmed_email: user.unconfirmedEmail ?? null,
      photographer_status: contributes ? 'approved' : 'no_photographer',
      hero_status: user.heroStatus,
      acknowledgements: user.acknowledgements,
    },
    meta: {
      policy: {
        delete: true,
        set_username: true,
        set_address: true,
        can_view_posts: true,
        media: {
          upload: isConfirmed(user),
          submit_to_challenges: isConfirmed(user),
          ...(uploadLimit !== undefined && {
            daily_upload_limit: { max: uploadLimit, remaining: uploadsLeft(user) },
          }),
        },
      },
    },
  }
}
