/*
 * Defines the actions for the posts of a community: reading its lists, opening one post, and
 * creating, editing or removing posts. The lists of all posts, of pinned ones and of those by
 * followed people are told apart by their action types, and each of them by the community's id.
 * Creating and editing go from a SUBMIT to a LOAD or a FAIL. Only the reading actions have
 * creators here, so whoever sends a write builds the action itself.
 */
import type { Id, Post, ReactionType } from '../api'
import { keyedListGetter, keyedListRefresher, recordGetter } from './requests'
import type {
  DetailResult,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  None,
  RecordFailure,
  RecordRequest,
  Redirect,
} from './shapes'

export const COMMUNITY_POSTS_GET = '@@community/posts/get'
export const COMMUNITY_POSTS_FAIL = '@@community/posts/fail'
export const COMMUNITY_POSTS_LOAD = '@@community/posts/load'
export const COMMUNITY_POSTS_PINNED_GET = '@@community/posts/pinned/get'
export const COMMUNITY_POSTS_PINNED_FAIL = '@@community/posts/pinned/fail'
export const COMMUNITY_POSTS_PINNED_LOAD = '@@community/posts/pinned/load'
export const COMMUNITY_POST_DETAIL_GET = '@@community/post/detail/get'
export const COMMUNITY_POST_DETAIL_FAIL = '@@community/post/detail/fail'
export const COMMUNITY_POST_DETAIL_LOAD = '@@community/post/detail/load'
export const COMMUNITY_POSTS_CREATE_SUBMIT = '@@community/posts/create/submit'
export const COMMUNITY_POSTS_CREATE_LOAD = '@@community/posts/create/load'
export const COMMUNITY_POSTS_CREATE_FAIL = '@@community/posts/create/fail'
export const COMMUNITY_POSTS_EDIT_SUBMIT = '@@community/posts/edit/submit'
export const COMMUNITY_POSTS_EDIT_LOAD = '@@community/posts/edit/load'
export const COMMUNITY_POSTS_EDIT_FAIL = '@@community/posts/edit/fail'
export const COMMUNITY_POSTS_REMOVE = '@@community/posts/remove'
export const COMMUNITY_REACTION_INTEREST = '@@community/reaction/interested'
export const COMMUNITY_POSTS_FOLLOWED_GET = '@@community/posts/followed/get'
export const COMMUNITY_POSTS_FOLLOWED_FAIL = '@@community/posts/followed/fail'
export const COMMUNITY_POSTS_FOLLOWED_LOAD = '@@community/posts/followed/load'
export const COMMUNITY_POST_OK_MULTI = '@@community/posts/ok/multi'
export const COMMUNITY_POST_GET_MULTI = '@@community/posts/get/multi'
export const COMMUNITY_POST_FAIL_MULTI = '@@community/posts/fail/multi'

/** The lists are those of the community `meta.id`. */
export interface PostActions {
  [COMMUNITY_POSTS_GET]: KeyedListRequest
  [COMMUNITY_POSTS_FAIL]: KeyedListFailure
  [COMMUNITY_POSTS_LOAD]: KeyedListResult<Post>
  [COMMUNITY_POSTS_PINNED_GET]: KeyedListRequest
  [COMMUNITY_POSTS_PINNED_FAIL]: KeyedListFailure
  [COMMUNITY_POSTS_PINNED_LOAD]: KeyedListResult<Post>
  /** By people whom the user follows. */
  [COMMUNITY_POSTS_FOLLOWED_GET]: KeyedListRequest
  [COMMUNITY_POSTS_FOLLOWED_FAIL]: KeyedListFailure
  [COMMUNITY_POSTS_FOLLOWED_LOAD]: KeyedListResult<Post>
  [COMMUNITY_POST_DETAIL_GET]: RecordRequest
  [COMMUNITY_POST_DETAIL_FAIL]: RecordFailure
  [COMMUNITY_POST_DETAIL_LOAD]: DetailResult<Post>
  /** `id` is the community. */
  [COMMUNITY_POSTS_CREATE_SUBMIT]: Keyed & {
    communityId: Id
    /**
     * The media are given only here: the body of an edit holds just the description.
     */
    body: { description: string; medium_ids: readonly Id[] }
  }
  /**
   * Brings no post, unlike the answer to an edit, so a new post has to reach the lists some other
   * way, such as a refresh.
   */
  [COMMUNITY_POSTS_CREATE_LOAD]: None
  [COMMUNITY_POSTS_CREATE_FAIL]: None
  /** `id` is the post. */
  [COMMUNITY_POSTS_EDIT_SUBMIT]: Keyed & { communityId: Id; body: { description: string } }
  [COMMUNITY_POSTS_EDIT_LOAD]: DetailResult<Post>
  [COMMUNITY_POSTS_EDIT_FAIL]: None
  /**
   * Carries two ids, one at the top and one in `meta`, which is where the list actions have the
   * community.
   */
  [COMMUNITY_POSTS_REMOVE]: Keyed & { meta: Keyed }
  /** Opens the list of those who reacted to a medium. */
  [COMMUNITY_REACTION_INTEREST]: Keyed & { meta: { variant: ReactionType } }
  /** A post and its comments. */
  [COMMUNITY_POST_GET_MULTI]: Keyed
  [COMMUNITY_POST_OK_MULTI]: Keyed
  [COMMUNITY_POST_FAIL_MULTI]: Keyed & Redirect
}

export const getCommunityPosts = keyedListGetter(COMMUNITY_POSTS_GET)
export const refreshCommunityPosts = keyedListRefresher(COMMUNITY_POSTS_GET)
/** All of them fit on the first page. */
export const getCommunityPostsPinned = (id: Id) =>
  keyedListGetter(COMMUNITY_POSTS_PINNED_GET)(id, 1)
/**
 * Uses the same request type as the getter above, so the same LOAD and FAIL answer both.
 */
export const refreshCommunityPostsPinned = keyedListRefresher(COMMUNITY_POSTS_PINNED_GET)
export const getCommunityPostsFollowed = keyedListGetter(COMMUNITY_POSTS_FOLLOWED_GET)
export const refreshCommunityPostsFollowed = keyedListRefresher(COMMUNITY_POSTS_FOLLOWED_GET)
export const getCommunityPostDetails = recordGetter(COMMUNITY_POST_DETAIL_GET)
/**
 * The id stands at the top level, and the OK and FAIL actions repeat it, so an outcome can be
 * matched with its post when more than one is being loaded.
 */
export const getCommunityPostMulti = (id: Id) => ({ type: COMMUNITY_POST_GET_MULTI, id }) as const
