/*
 * Gathers the people found in many kinds of loaded answers into one set of records, so that a
 * person seen in several places is held once. Media carry flat users, which go straight to `add`.
 * Pages, posts, comments and reactions carry an `id` beside `attributes`, so they pass through
 * `addAll`, which flattens them first. Both ways end in `merge`, where new fields are laid over
 * the held ones. A loaded profile, a follow and a count of collections change a single record, and
 * signing out strips what depended on the viewer.
 */
import { isNotNil, uniqBy } from 'es-toolkit'
import {
  AUTH_OUT,
  CHALLENGE_MEDIA_LOAD,
  CHALLENGE_PHOTOGRAPHERS_LOAD,
  CHALLENGE_WINNER_LOAD,
  COLLECTION_MEDIA_LOAD,
  COMMUNITY_LOAD,
  CURATED_MEDIA_LOAD,
  FOLLOWING_MEDIA_LOAD,
  ME_DOWNLOADS_LOAD,
  ME_LIKES_LOAD,
  MEDIA_DATA_LOADED,
  MEDIA_LOADED,
  MEDIA_LOADED_MULTI,
  MEDIA_REACTIONS_EMOTIONAL_LOAD,
  MEDIA_REACTIONS_STYLISTIC_LOAD,
  MEDIA_REACTIONS_TECHNICAL_LOAD,
  MEETUPEVENTS_USERS_LOAD,
  MY_FOLLOWERS_LOADED,
  POPULAR_MEDIA_LOAD,
  POPULAR_USERS_LOAD,
  POST_COMMENT_REPLIES_LOAD,
  POST_COMMENTS_LOAD,
  REHYDRATE,
  SEARCH_LOADED,
  SEARCH_USER_LOADED,
  SEARCH_VIDEO_LOADED,
  SIMILAR_MEDIA_LOAD,
  USER_COLLECTIONS_LOAD,
  USER_FOLLOW_CHANGE,
  USER_LIKES_LOAD,
  USER_LOADED,
  USER_LOADED_BULK,
} from '../../core/actions'
import type {
  Comment,
  CommunityManager,
  FlatUser,
  Id,
  Medium,
  Post,
  Reaction,
  User,
} from '../../core/api'
import type { AppState } from '..'
import { fromPosts } from '../community/fromPosts'
import { change, changeAll, type Entities, find, noEntities, restore, store } from '../entities'
import { getExpireKey } from '../expiry'
import { choose } from '../newerChoices'
import { slice } from '../slice'

export type UserRecord = Readonly<FlatUser> & {
  /** The caller may see what this person writes in the community. Known once the profile was loaded. */
  readonly can_view_posts?: boolean
  /** Counted by `choose`. */
  readonly choices?: number
}

/** Everyone whom the app shows, once. The signed-in user's own profile is in `me`. */
export type Users = Entities<UserRecord>

type List<R> = { payload: { data: readonly R[] } }

/**
 * Loaded fields win, and held fields that the load lacks stay. A held `{ id: 5, can_view_posts:
 * true }` and a loaded `{ id: 5, following: true }` give a record with all three, so a list of
 * authors does not wipe what a profile load brought.
 */
const merge = (users: Users, loaded: readonly FlatUser[]) =>
  store(users, loaded, (user, held) => ({ ...held, ...user }))

/** Each load of people prolongs the life of the saved copy. */
const add = (users: Users, loaded: readonly FlatUser[]): Users => ({
  ...merge(users, loaded),
  expires: getExpireKey(12),
})

/**
 * Skips missing people and keeps the first of those with the same id, so callers can pass gaps and
 * repeats. The outer `id` is written after the attributes and wins over one inside them.
 */
const addAll = (users: Users, loaded: readonly (User | null | undefined)[]) =>
  add(
    users,
    uniqBy(loaded.filter(isNotNil), ({ id }) => id).map(({ id, attributes }) => ({
      ...attributes,
      id,
    })),
  )

const addPage = (users: Users, { payload }: List<User>) => addAll(users, payload.data)

/**
 * A medium without a user yields an empty array, which `flatMap` removes.
 */
const addAuthors = (users: Users, { payload }: List<Medium>) =>
  add(
    users,
    payload.data.flatMap(({ attributes: { user } }) => user ?? []),
  )

/**
 * One post can bring several people: its author, the author of its highlighted comment and the
 * highlighted commenters. Gaps among them are left for `addAll` to drop.
 */
const addFromPosts = (users: Users, posts: readonly Post[]) =>
  addAll(
    users,
    posts.flatMap(({ attributes }) => [
      attributes.author,
      attributes.highlighted_comment?.attributes?.author,
      ...(attributes.highlighted_commenters ?? []),
    ]),
  )

const addFromComments = (users: Users, { payload }: List<Comment>) =>
  addAll(
    users,
    payload.data.flatMap(({ attributes: { author, highlighted_reply } }) => [
      author,
      highlighted_reply?.attributes?.author,
    ]),
  )

const addFromReactions = (users: Users, { payload }: List<Reaction>) =>
  addAll(
    users,
    payload.data.map(({ attributes }) => attributes.user),
  )

/**
 * Managers have a single avatar address where users have one for each size, so the same address
 * fills both. Without an avatar both are empty strings.
 */
const toUser = ({ id, type, attributes }: CommunityManager): User => {
  const url = attributes.avatar?.url ?? ''
  return { id, type, attributes: { ...attributes, avatar: { small: url, medium: url } } }
}

/** Drops what only holds for the last person: whom they follow, what they may see, and their own contact data. */
const forgetViewer = ({ can_view_posts: _, ...user }: UserRecord): UserRecord => ({
  ...user,
  following: false,
  email: '',
  phone: '',
})

export const users = slice<Users>(noEntities, {
  [CHALLENGE_MEDIA_LOAD]: addAuthors,
  [CHALLENGE_WINNER_LOAD]: addAuthors,
  [COLLECTION_MEDIA_LOAD]: addAuthors,
  [CURATED_MEDIA_LOAD]: addAuthors,
  [FOLLOWING_MEDIA_LOAD]: addAuthors,
  [ME_DOWNLOADS_LOAD]: addAuthors,
  [ME_LIKES_LOAD]: addAuthors,
  [MEDIA_LOADED_MULTI]: addAuthors,
  [POPULAR_MEDIA_LOAD]: addAuthors,
  [SEARCH_LOADED]: addAuthors,
  [SEARCH_VIDEO_LOADED]: addAuthors,
  [SIMILAR_MEDIA_LOAD]: addAuthors,
  [USER_LIKES_LOAD]: addAuthors,

  [CHALLENGE_PHOTOGRAPHERS_LOAD]: addPage,
  [MEETUPEVENTS_USERS_LOAD]: addPage,
  [MY_FOLLOWERS_LOADED]: addPage,
  [POPULAR_USERS_LOAD]: addPage,
  [SEARCH_USER_LOADED]: addPage,
  [USER_LOADED_BULK]: addPage,

  ...fromPosts(addFromPosts),
  [POST_COMMENTS_LOAD]: addFromComments,
  [POST_COMMENT_REPLIES_LOAD]: addFromComments,
  [MEDIA_REACTIONS_EMOTIONAL_LOAD]: addFromReactions,
  [MEDIA_REACTIONS_STYLISTIC_LOAD]: addFromReactions,
  [MEDIA_REACTIONS_TECHNICAL_LOAD]: addFromReactions,
  // Without `included` the same state object is returned, and its expiry is not renewed.
  [COMMUNITY_LOAD]: (state, { payload: { included } }) =>
    included ? addAll(state, included.map(toUser)) : state,
  // Takes the authors of the similar media only; the medium's own author is handled under
  // `MEDIA_LOADED`.
  [MEDIA_DATA_LOADED]: (state, { payload: { attributes } }) =>
    attributes.similar_media
      ? add(
          state,
          attributes.similar_media.flatMap(({ user }) => user ?? []),
        )
      : state,

  // Goes through `merge` rather than `add`, so this load sets no new `expires`.
  [MEDIA_LOADED]: (state, { payload: { attributes } }) =>
    attributes.user ? merge(state, [attributes.user]) : state,
  // The list holds just the id, to say which record is meant; the fields come from the payload. A
  // payload without a policy gives false, so a missing `can_view_posts` keeps meaning that no
  // profile load has set it.
  [USER_LOADED]: (state, { id, payload }) =>
    store(state, [{ id }], (_, held) => ({
      ...held,
      ...payload.attributes,
      id,
      can_view_posts: payload.meta?.policy?.can_view_posts === true,
    })),
  // The action names no wanted state: the held `following` is flipped, so a second one for the
  // same person turns it back.
  [USER_FOLLOW_CHANGE]: (state, { id }) =>
    choose(state, id, (user) => ({ ...user, following: !user.following })),
  // The total comes from the pagination, not from the length of the loaded page. Without
  // pagination the earlier count stays.
  [USER_COLLECTIONS_LOAD]: (state, { meta, payload: { pagination } }) =>
    pagination
      ? change(state, meta.id, (user) => ({ ...user, collections_count: pagination.total_results }))
      : state,

  [AUTH_OUT]: (state) => changeAll(state, forgetViewer),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.users),
})

export const getUserById = (state: AppState, id: Id | null | undefined) => find(state.users, id)
