/*
 * Describes paginated lists as plain data, so that one generic reducer and one set of selectors
 * can serve them all. Types carry the checks: from the type of a request follow the types of its
 * answers, from those the kind of record, and from the record the flags that a row must carry.
 * `list` applies these checks while a row is written and returns a flat object. `list.ts` then
 * turns each row into a slice when its module loads, and `listView.ts` looks a row up by its key
 * to learn how to read and filter the list. Nothing here changes at run time.
 */
import {
  type ActionType,
  AUTH_OK,
  AUTH_OUT,
  BLOG_FAIL,
  BLOG_GET,
  BLOG_LOAD,
  CHALLENGE_MEDIA_FAIL,
  CHALLENGE_MEDIA_GET,
  CHALLENGE_MEDIA_LOAD,
  CHALLENGES_FAIL,
  CHALLENGES_GET,
  CHALLENGES_LOAD,
  COLLECTION_MEDIA_ADD,
  COLLECTION_MEDIA_FAIL,
  COLLECTION_MEDIA_GET,
  COLLECTION_MEDIA_LOAD,
  COLLECTION_MEDIA_REMOVE,
  COLLECTIONS_FAIL,
  COLLECTIONS_GET,
  COLLECTIONS_LOAD,
  COMMUNITY_POSTS_FAIL,
  COMMUNITY_POSTS_FOLLOWED_FAIL,
  COMMUNITY_POSTS_FOLLOWED_GET,
  COMMUNITY_POSTS_FOLLOWED_LOAD,
  COMMUNITY_POSTS_GET,
  COMMUNITY_POSTS_LOAD,
  COMMUNITY_POSTS_PINNED_FAIL,
  COMMUNITY_POSTS_PINNED_GET,
  COMMUNITY_POSTS_PINNED_LOAD,
  COMMUNITY_POSTS_REMOVE,
  DISCOVER_FAIL,
  DISCOVER_GET,
  DISCOVER_LOAD,
  FOLLOWING_MEDIA_FAIL,
  FOLLOWING_MEDIA_GET,
  FOLLOWING_MEDIA_LOAD,
  type Keyed,
  ME_DOWNLOADS_ADD,
  ME_DOWNLOADS_FAIL,
  ME_DOWNLOADS_GET,
  ME_DOWNLOADS_LOAD,
  ME_FEATUREDUPLOADS_FAIL,
  ME_FEATUREDUPLOADS_GET,
  ME_FEATUREDUPLOADS_LOAD,
  ME_LIKES_ADD,
  ME_LIKES_FAIL,
  ME_LIKES_GET,
  ME_LIKES_LOAD,
  ME_LIKES_REMOVE,
  ME_NOTIFICATIONS_COMMUNITY_FAIL,
  ME_NOTIFICATIONS_COMMUNITY_GET,
  ME_NOTIFICATIONS_COMMUNITY_LOAD,
  ME_NOTIFICATIONS_FAIL,
  ME_NOTIFICATIONS_GET,
  ME_NOTIFICATIONS_LOAD,
  MEDIA_DELETE,
  MEDIA_REACTIONS_EMOTIONAL_FAIL,
  MEDIA_REACTIONS_EMOTIONAL_GET,
  MEDIA_REACTIONS_EMOTIONAL_LOAD,
  MEDIA_REACTIONS_STYLISTIC_FAIL,
  MEDIA_REACTIONS_STYLISTIC_GET,
  MEDIA_REACTIONS_STYLISTIC_LOAD,
  MEDIA_REACTIONS_TECHNICAL_FAIL,
  MEDIA_REACTIONS_TECHNICAL_GET,
  MEDIA_REACTIONS_TECHNICAL_LOAD,
  MEETUPEVENTS_FAIL,
  MEETUPEVENTS_GET,
  MEETUPEVENTS_LOAD,
  MEETUPEVENTS_USERS_FAIL,
  MEETUPEVENTS_USERS_GET,
  MEETUPEVENTS_USERS_LOAD,
  MY_COLLECTIONS_ADD,
  MY_COLLECTIONS_FAIL,
  MY_COLLECTIONS_GET,
  MY_COLLECTIONS_LOAD,
  MY_COLLECTIONS_REMOVE,
  MY_COMMUNITIES_FAIL,
  MY_COMMUNITIES_GET,
  MY_COMMUNITIES_LOAD,
  MY_FOLLOWERS_FAIL,
  MY_FOLLOWERS_GET,
  MY_FOLLOWERS_LOADED,
  MY_MEDIA_APPROVED_FAIL,
  MY_MEDIA_APPROVED_GET,
  MY_MEDIA_APPROVED_LOADED,
  MY_MEDIA_FAIL,
  MY_MEDIA_GET,
  MY_MEDIA_LOADED,
  MY_MEDIA_STATS_FAIL,
  MY_MEDIA_STATS_GET,
  MY_MEDIA_STATS_LOADED,
  POPULAR_MEDIA_FAIL,
  POPULAR_MEDIA_GET,
  POPULAR_MEDIA_LOAD,
  POPULAR_SEARCH_FAIL,
  POPULAR_SEARCH_GET,
  POPULAR_SEARCH_LOAD,
  POPULAR_USERS_FAIL,
  POPULAR_USERS_GET,
  POPULAR_USERS_LOAD,
  POST_COMMENT_REPLIES_ADD,
  POST_COMMENT_REPLIES_FAIL,
  POST_COMMENT_REPLIES_GET,
  POST_COMMENT_REPLIES_LOAD,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_ADD,
  POST_COMMENTS_FAIL,
  POST_COMMENTS_GET,
  POST_COMMENTS_LOAD,
  POST_COMMENTS_REMOVE,
  SIMILAR_MEDIA_FAIL,
  SIMILAR_MEDIA_GET,
  SIMILAR_MEDIA_LOAD,
  type TypeWith,
  UPLOAD_DONE,
  USER_CHALLENGES_FAIL,
  USER_CHALLENGES_GET,
  USER_CHALLENGES_LOAD,
  USER_COLLECTIONS_FAIL,
  USER_COLLECTIONS_GET,
  USER_COLLECTIONS_LOAD,
  USER_FEATUREDUPLOADS_FAIL,
  USER_FEATUREDUPLOADS_GET,
  USER_FEATUREDUPLOADS_LOAD,
  USER_FOLLOW_CHANGE,
  USER_LEASTPOPULAR_MEDIA_FAIL,
  USER_LEASTPOPULAR_MEDIA_GET,
  USER_LEASTPOPULAR_MEDIA_LOAD,
  USER_LIKES_FAIL,
  USER_LIKES_GET,
  USER_LIKES_LOAD,
  USER_MEDIA_FAIL,
  USER_MEDIA_GET,
  USER_MEDIA_LOAD,
  USER_POPULAR_MEDIA_FAIL,
  USER_POPULAR_MEDIA_GET,
  USER_POPULAR_MEDIA_LOAD,
  USER_POSTS_FAIL,
  USER_POSTS_GET,
  USER_POSTS_LOAD,
  USERSTATS_FEATURED_FAIL,
  USERSTATS_FEATURED_GET,
  USERSTATS_FEATURED_LOADED,
  type Vocabulary,
} from '../../core/actions'
import type { Id, Medium, Page, Post } from '../../core/api'

/** Items on a page, for lists whose requests ask for a number. */
export const gridMediaPerPage = 15
/**
 * Asked for by `popularUsers` alone, and apart from the number for media, so either grid can
 * change without the other. These constants must stand above `lists`: its template strings read
 * them while the module loads, and a `const` that is read before its declaration throws.
 */
export const gridUsersPerPage = 15
/**
 * Shared by `blogs` and `meetupEvents`, so a change alters the requests of both. It sets how much
 * one request asks for, not how much a list can hold: further pages are laid beside the first.
 */
export const horizDisplayPerPage = 4
/**
 * Goes into the path of `challenges` only, which becomes `/api/v3/challenges?per_page=10`. The
 * media of a challenge are another list, whose path names no number.
 */
export const challengesPerPage = 10

/** The types that request a page. The types of its answers differ only in the last word. */
export type ListGet = {
  /**
   * Goes through all action types and keeps the name of each whose fields include `refreshData`,
   * even as an optional one; the others become `never`, which vanishes from the union when the
   * mapped type is indexed. So a new request type becomes usable in a row by declaring that field
   * in `Vocabulary`, and without it `list` refuses the type.
   */
  [T in ActionType]: 'refreshData' extends keyof Vocabulary[T] ? T : never
}[ActionType]
/**
 * Cuts `/get` off the end and puts another word in its place: for `a/b/get` and the word `load` it
 * looks for `a/b/load`. `Extract` keeps the result only if such an action type exists, so a
 * misspelt or missing answer ends as `never` and not as a text that nobody dispatches. A union of
 * requests is worked through member by member, which is how `ListRow` gets the answers of all
 * lists at once.
 */
type Answer<Get, Word extends string> = Get extends `${infer Family}/get`
  ? Extract<ActionType, `${Family}/${Word}`>
  : never
/**
 * Families differ in the word for success, so both are tried and the one that doesn't exist drops
 * out. If a family had both, a row could name either one, and the compiler wouldn't object.
 */
type Load<Get> = Answer<Get, 'load' | 'loaded'>
/**
 * There is one word for failure. A family without a `/fail` type gives `never` here, and since no
 * value fits that, no row can be written for it: a list can't be declared without a way to report
 * that its request failed.
 */
type Fail<Get> = Answer<Get, 'fail'>
/**
 * Looks up the action that brings a page and infers from its `payload` what the page consists of;
 * a payload that isn't a `Page` gives `never`. `list` uses the answer to demand the right flags,
 * and `list.ts` uses it as the item type of lists with `whole`. Other lists hold ids, whatever
 * their records are.
 */
export type RecordOf<Get> = Vocabulary[Load<Get>] extends { payload: Page<infer R> } ? R : never

/**
 * Each switch can only be `true` or absent, never `false`, because `list.ts` tells the lists apart
 * by matching types such as `{ keyed: true }`. Some options work for one kind of list only: a
 * saved copy is restored just for lists that aren't keyed, and `gone` is handled just for keyed
 * ones. If a row has both `public` and `reset`, the types in `reset` still empty it, except
 * `AUTH_OUT`, whose handler is set last and keeps the state.
 */
type Options = {
  /** There is one for each record; the request's `meta.id` tells for which. */
  keyed?: true
  /** Holds media: the blocked ones are left out. */
  media?: true
  /** Holds posts: those by blocked people are left out. */
  posts?: true
  /** Keeps the records themselves, not their ids. */
  whole?: true
  /** Keeps the `meta` of the answers. */
  keepMeta?: true
  /** Saved on the device, for so many hours. */
  expire?: number
  /** The slice that holds the records of a saved list, unless they are media. */
  records?:
    | 'blogDetails'
    | 'challengeDetails'
    | 'collectionDetails'
    | 'communityDetails'
    | 'meetupEventDetails'
    | 'users'

  /** Puts items first, or takes them out. */
  add?: TypeWith<Keyed | { ids: readonly Id[] }>
  /**
   * Items are found by equality, so this suits lists of ids, not those with `whole`. Removing `a`
   * from the pages `{ 0: ['c'], 1: ['a', 'b'] }` leaves `{ 0: ['c'], 1: ['b'] }`, and a total of 3
   * becomes 2. In a keyed list the action needs a `meta.id` to name the list, beside the `id` or
   * `ids` of the items; without `meta`, its own `id` would be taken for the owner.
   */
  remove?: TypeWith<Keyed | { ids: readonly Id[] }>
  /** Takes an item out of every list that holds it. */
  gone?: TypeWith<Keyed>
  /** Empties the list. */
  reset?: readonly ActionType[]
  /** Anyone may see it, and sees the same. Every other list is emptied when a session ends. */
  public?: true

  /** Soon stale: a held first page is loaded again, unless the last request was the same. */
  perishable?: true
  /** A visitor whose request is refused isn't sent to the sign-in. */
  noAuthRedirect?: true
}

/**
 * The wide view of a row, for code that treats all lists alike. The table itself isn't declared
 * with it, since that would hide which row has which option, and the state types in `list.ts` are
 * worked out from exactly that.
 */
export type ListRow = Options & {
  /**
   * Also identifies the list: `LIST_WAIT` carries a `get` type, and the slice whose row has the
   * same one takes over its `requesting`. Two rows with the same type would therefore show each
   * other's loading and react to each other's requests.
   */
  readonly get: ListGet
  /**
   * Here any answer of any list fits, because the type is built from the union of all requests.
   * That it belongs to the `get` of the same row is checked only by `list`, so a row built by hand
   * would escape that check.
   */
  readonly load: Load<ListGet>
  /**
   * Must differ from `get` and `load`, as the handlers of a row are stored by type and a later one
   * would replace an earlier one. A failure leaves the list alone if the request was for a held
   * page and there are items to show; otherwise it marks the list as failed, unless the device is
   * offline.
   */
  readonly fail: Fail<ListGet>
  /** Where the pages come from. */
  readonly path: string
}

/** All that empties a list. */
export const getResets = ({ reset = [], public: isPublic }: ListRow): readonly ActionType[] =>
  isPublic ? reset : [AUTH_OUT, ...reset]

/**
 * `Get` is inferred from the first type, and the other two must then be its own answers:
 * `BLOG_GET` with `CHALLENGES_LOAD` doesn't compile. The `const` parameter keeps an option as
 * `true` where it would otherwise widen to `boolean`, and then no list would count as keyed. The
 * two conditions demand `media` or `posts` when the records are of that kind and forbid them when
 * they aren't, because the selectors look for blocked items only where a row has the flag.
 */
const list = <Get extends ListGet, const O extends Options>(
  [get, load, fail]: [Get, Load<Get>, Fail<Get>],
  path: string,
  options: O &
    (RecordOf<Get> extends Medium ? { media: true } : { media?: never }) &
    (RecordOf<Get> extends Post ? { posts: true } : { posts?: never }),
) => ({ get, load, fail, path, ...options })

/**
 * Every paginated list but those of `search` and `curatedMedia`, under its key in the state. A row is all that a list
 * needs, beside a place for its records: the slice, the requests and the selectors read it here.
 */
export const lists = {
  blogs: list(
    [BLOG_GET, BLOG_LOAD, BLOG_FAIL],
    `/api/v3/blog_posts?per_page=${horizDisplayPerPage}`,
    { public: true, perishable: true, expire: 12, records: 'blogDetails' },
  ),
  challenges: list(
    [CHALLENGES_GET, CHALLENGES_LOAD, CHALLENGES_FAIL],
    `/api/v3/challenges?per_page=${challengesPerPage}`,
    { perishable: true, expire: 12, records: 'challengeDetails' },
  ),
  collections: list([COLLECTIONS_GET, COLLECTIONS_LOAD, COLLECTIONS_FAIL], '/api/v2/collections', {
    public: true,
    perishable: true,
    expire: 12,
    records: 'collectionDetails',
  }),
  discover: list([DISCOVER_GET, DISCOVER_LOAD, DISCOVER_FAIL], '/api/v2/photos/discover', {
    media: true,
    whole: true,
  }),
  followingMedia: list(
    [FOLLOWING_MEDIA_GET, FOLLOWING_MEDIA_LOAD, FOLLOWING_MEDIA_FAIL],
    `/api/v3/media/following?per_page=${gridMediaPerPage}`,
    { media: true, reset: [USER_FOLLOW_CHANGE], expire: 3 },
  ),
  meetupEvents: list(
    [MEETUPEVENTS_GET, MEETUPEVENTS_LOAD, MEETUPEVENTS_FAIL],
    `/api/v3/events/upcoming?per_page=${horizDisplayPerPage}`,
    {
      public: true,
      perishable: true,
      // At the entrance people need their ticket, perhaps weeks after they got it, and without a connection.
      expire: 90 * 24,
      records: 'meetupEventDetails',
    },
  ),
  popularMedia: list(
    [POPULAR_MEDIA_GET, POPULAR_MEDIA_LOAD, POPULAR_MEDIA_FAIL],
    `/api/v2/photos/popular?per_page=${gridMediaPerPage}`,
    { public: true, media: true },
  ),
  popularSearch: list(
    [POPULAR_SEARCH_GET, POPULAR_SEARCH_LOAD, POPULAR_SEARCH_FAIL],
    '/api/v2/search/trending',
    { public: true, perishable: true, whole: true, expire: 12 },
  ),
  popularUsers: list(
    [POPULAR_USERS_GET, POPULAR_USERS_LOAD, POPULAR_USERS_FAIL],
    `/api/v2/users?per_page=${gridUsersPerPage}`,
    { public: true, perishable: true, expire: 12, records: 'users' },
  ),

  // Of the signed-in user
  myCollections: list(
    [MY_COLLECTIONS_GET, MY_COLLECTIONS_LOAD, MY_COLLECTIONS_FAIL],
    '/api/v2/me/collections',
    {
      add: MY_COLLECTIONS_ADD,
      remove: MY_COLLECTIONS_REMOVE,
      reset: [AUTH_OK],
    },
  ),
  myCommunities: list(
    [MY_COMMUNITIES_GET, MY_COMMUNITIES_LOAD, MY_COMMUNITIES_FAIL],
    '/api/v3/me/communities',
    {
      perishable: true,
      noAuthRedirect: true,
      reset: [AUTH_OK],
      expire: 12,
      records: 'communityDetails',
    },
  ),
  myDownloads: list(
    [ME_DOWNLOADS_GET, ME_DOWNLOADS_LOAD, ME_DOWNLOADS_FAIL],
    '/api/v3/me/downloads',
    { media: true, add: ME_DOWNLOADS_ADD, reset: [AUTH_OK] },
  ),
  myFeaturedUploads: list(
    [ME_FEATUREDUPLOADS_GET, ME_FEATUREDUPLOADS_LOAD, ME_FEATUREDUPLOADS_FAIL],
    '/api/v3/me/featured_uploads',
    { media: true, reset: [AUTH_OK] },
  ),
  myFollowers: list(
    [MY_FOLLOWERS_GET, MY_FOLLOWERS_LOADED, MY_FOLLOWERS_FAIL],
    '/api/v3/users/:id/followers',
    { reset: [AUTH_OK] },
  ),
  myLikes: list([ME_LIKES_GET, ME_LIKES_LOAD, ME_LIKES_FAIL], '/api/v3/me/likes', {
    media: true,
    add: ME_LIKES_ADD,
    remove: ME_LIKES_REMOVE,
    reset: [AUTH_OK],
  }),
  myMedia: list(
    [MY_MEDIA_GET, MY_MEDIA_LOADED, MY_MEDIA_FAIL],
    `/api/v3/me/media?per_page=${gridMediaPerPage}`,
    { media: true, add: UPLOAD_DONE, remove: MEDIA_DELETE, reset: [AUTH_OK], expire: 12 },
  ),
  myMediaApproved: list(
    [MY_MEDIA_APPROVED_GET, MY_MEDIA_APPROVED_LOADED, MY_MEDIA_APPROVED_FAIL],
    `/api/v3/me/media?approved=true&per_page=${gridMediaPerPage}`,
    { media: true, perishable: true, noAuthRedirect: true, reset: [AUTH_OK], expire: 12 },
  ),
  myMediaStats: list(
    [MY_MEDIA_STATS_GET, MY_MEDIA_STATS_LOADED, MY_MEDIA_STATS_FAIL],
    '/api/v2/me/media-stats',
    { media: true },
  ),
  myNotifications: list(
    [ME_NOTIFICATIONS_GET, ME_NOTIFICATIONS_LOAD, ME_NOTIFICATIONS_FAIL],
    '/api/v2/me/notifications',
    { perishable: true, whole: true, keepMeta: true, reset: [AUTH_OK] },
  ),
  myNotificationsCommunity: list(
    [
      ME_NOTIFICATIONS_COMMUNITY_GET,
      ME_NOTIFICATIONS_COMMUNITY_LOAD,
      ME_NOTIFICATIONS_COMMUNITY_FAIL,
    ],
    '/api/v2/me/notifications?category=community',
    { perishable: true, whole: true, keepMeta: true, reset: [AUTH_OK] },
  ),

  // Of a challenge, a collection or a meetup
  challengeMedia: list(
    [CHALLENGE_MEDIA_GET, CHALLENGE_MEDIA_LOAD, CHALLENGE_MEDIA_FAIL],
    '/api/v3/challenges/:id/media',
    { public: true, keyed: true, media: true },
  ),
  collectionMedia: list(
    [COLLECTION_MEDIA_GET, COLLECTION_MEDIA_LOAD, COLLECTION_MEDIA_FAIL],
    `/api/v3/collections/:id/media?per_page=${gridMediaPerPage}`,
    { keyed: true, media: true, add: COLLECTION_MEDIA_ADD, remove: COLLECTION_MEDIA_REMOVE },
  ),
  meetupEventUsers: list(
    [MEETUPEVENTS_USERS_GET, MEETUPEVENTS_USERS_LOAD, MEETUPEVENTS_USERS_FAIL],
    '/api/v3/events/:id/attendees?preview_photos=2',
    { public: true, keyed: true },
  ),
  userChallenges: list(
    [USER_CHALLENGES_GET, USER_CHALLENGES_LOAD, USER_CHALLENGES_FAIL],
    '/api/v3/challenges/:id/media/submissions',
    { keyed: true, media: true },
  ),

  // Of a community, a post or a comment
  communityPosts: list(
    [COMMUNITY_POSTS_GET, COMMUNITY_POSTS_LOAD, COMMUNITY_POSTS_FAIL],
    '/api/v3/posts?pinned=false&community_id=:id',
    { keyed: true, posts: true, perishable: true, gone: COMMUNITY_POSTS_REMOVE },
  ),
  communityPostsPinned: list(
    [COMMUNITY_POSTS_PINNED_GET, COMMUNITY_POSTS_PINNED_LOAD, COMMUNITY_POSTS_PINNED_FAIL],
    '/api/v3/posts?pinned=true&community_id=:id&per_page=4',
    { keyed: true, posts: true, perishable: true, gone: COMMUNITY_POSTS_REMOVE },
  ),
  communityPostsFollowed: list(
    [COMMUNITY_POSTS_FOLLOWED_GET, COMMUNITY_POSTS_FOLLOWED_LOAD, COMMUNITY_POSTS_FOLLOWED_FAIL],
    '/api/v3/posts?community_id=:id&followed=posts',
    { keyed: true, posts: true, perishable: true, gone: COMMUNITY_POSTS_REMOVE },
  ),
  communityComments: list(
    [POST_COMMENTS_GET, POST_COMMENTS_LOAD, POST_COMMENTS_FAIL],
    '/api/v3/posts/:id/comments',
    {
      keyed: true,
      perishable: true,
      add: POST_COMMENTS_ADD,
      remove: POST_COMMENTS_REMOVE,
    },
  ),
  communityReplies: list(
    [POST_COMMENT_REPLIES_GET, POST_COMMENT_REPLIES_LOAD, POST_COMMENT_REPLIES_FAIL],
    '/api/v3/comments/:id/replies',
    {
      keyed: true,
      perishable: true,
      add: POST_COMMENT_REPLIES_ADD,
      remove: POST_COMMENT_REPLIES_REMOVE,
    },
  ),

  // Of a medium
  reactionsEmotional: list(
    [MEDIA_REACTIONS_EMOTIONAL_GET, MEDIA_REACTIONS_EMOTIONAL_LOAD, MEDIA_REACTIONS_EMOTIONAL_FAIL],
    '/api/v3/media/:id/reactions?type=emotional',
    { keyed: true, perishable: true },
  ),
  reactionsStylistic: list(
    [MEDIA_REACTIONS_STYLISTIC_GET, MEDIA_REACTIONS_STYLISTIC_LOAD, MEDIA_REACTIONS_STYLISTIC_FAIL],
    '/api/v3/media/:id/reactions?type=stylistic',
    { keyed: true, perishable: true },
  ),
  reactionsTechnical: list(
    [MEDIA_REACTIONS_TECHNICAL_GET, MEDIA_REACTIONS_TECHNICAL_LOAD, MEDIA_REACTIONS_TECHNICAL_FAIL],
    '/api/v3/media/:id/reactions?type=technical',
    { keyed: true, perishable: true },
  ),
  similarMedia: list(
    [SIMILAR_MEDIA_GET, SIMILAR_MEDIA_LOAD, SIMILAR_MEDIA_FAIL],
    '/api/v3/media/:id/similar',
    { public: true, keyed: true, media: true },
  ),

  // Of a user
  userCollections: list(
    [USER_COLLECTIONS_GET, USER_COLLECTIONS_LOAD, USER_COLLECTIONS_FAIL],
    '/api/v2/users/:id/collections',
    { public: true, keyed: true },
  ),
  userFeaturedUploads: list(
    [USER_FEATUREDUPLOADS_GET, USER_FEATUREDUPLOADS_LOAD, USER_FEATUREDUPLOADS_FAIL],
    '/api/v3/users/:id/featured_uploads',
    { public: true, keyed: true, media: true },
  ),
  userLeastPopularMedia: list(
    [USER_LEASTPOPULAR_MEDIA_GET, USER_LEASTPOPULAR_MEDIA_LOAD, USER_LEASTPOPULAR_MEDIA_FAIL],
    '/api/v3/users/:id/media/popular?sort=asc',
    { public: true, keyed: true, media: true },
  ),
  userLikes: list([USER_LIKES_GET, USER_LIKES_LOAD, USER_LIKES_FAIL], '/api/v3/users/:id/likes', {
    public: true,
    keyed: true,
    media: true,
  }),
  userMedia: list(
    [USER_MEDIA_GET, USER_MEDIA_LOAD, USER_MEDIA_FAIL],
    '/api/v3/users/:id/media/recent',
    { public: true, keyed: true, media: true },
  ),
  userPopularMedia: list(
    [USER_POPULAR_MEDIA_GET, USER_POPULAR_MEDIA_LOAD, USER_POPULAR_MEDIA_FAIL],
    '/api/v3/users/:id/media/popular',
    { public: true, keyed: true, media: true },
  ),
  userPosts: list(
    [USER_POSTS_GET, USER_POSTS_LOAD, USER_POSTS_FAIL],
    '/api/v3/posts?author_id=:id',
    {
      keyed: true,
      posts: true,
      // Visitors are told that there are none.
      noAuthRedirect: true,
      gone: COMMUNITY_POSTS_REMOVE,
      reset: [AUTH_OK],
    },
  ),
  userStatsFeatured: list(
    [USERSTATS_FEATURED_GET, USERSTATS_FEATURED_LOADED, USERSTATS_FEATURED_FAIL],
    '/api/v3/users/:id/stats/featured_externally',
    { public: true, keyed: true, whole: true },
  ),
}
