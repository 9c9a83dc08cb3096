import {
  COMMUNITY_POST_DETAIL_FAIL,
  COMMUNITY_POST_DETAIL_GET,
  COMMUNITY_POST_DETAIL_LOAD,
  COMMUNITY_POSTS_EDIT_LOAD,
  COMMUNITY_POSTS_FOLLOWED_LOAD,
  COMMUNITY_POSTS_LOAD,
  COMMUNITY_POSTS_PINNED_LOAD,
  COMMUNITY_POSTS_REMOVE,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_INC,
  POST_COMMENTS_LOAD,
  POST_COMMENTS_REMOVE,
  USER_POSTS_LOAD,
} from '../../core/actions'
import type { Id, Medium, Post } from '../../core/api'
import type { AppState } from '..'
import { change, type Entities, expireIn, find, noEntities, remove, store } from '../entities'
import { slice } from '../slice'
import { isFirstPage } from './commentDetails'

type Referred = 'author' | 'media' | 'highlighted_comment' | 'highlighted_commenters'

/** People, media and comments are held in slices of their own: a post has their ids. */
export type PostRecord = {
  readonly loading: boolean
  /** Missing until the post is there. */
  readonly attributes?: Omit<Post['attributes'], Referred> & {
    author: Id | null
    media: readonly Id[]
    highlighted_comment: Id | null
    highlighted_commenters: readonly Id[]
  }
  readonly meta?: Post['meta']
}

export type PostDetails = Entities<PostRecord>
type Attributes = NonNullable<PostRecord['attributes']>

/** The media of a post, without those that were deleted. */
export const getPostMedia = ({ attributes }: Post): Medium[] =>
  (attributes.media ?? []).flatMap((medium) =>
    medium && 'attributes' in medium && medium.attributes ? [medium] : [],
  )

const idOf = ({ id }: { id: Id }) => id

/** Some answers lack the rights of the user: then the held ones stay. */
const toRecord = (post: Post, held?: PostRecord): PostRecord => ({
  loading: false,
  attributes: {
    ...post.attributes,
    author: post.attributes.author?.id ?? null,
    media: getPostMedia(post).map(idOf),
    highlighted_comment: post.attributes.highlighted_comment?.id ?? null,
    highlighted_commenters: post.attributes.highlighted_commenters?.map(idOf) ?? [],
  },
  meta: post.meta ?? held?.meta,
})

const addPage = (posts: PostDetails, { payload }: { payload: { data: readonly Post[] } }) =>
  expireIn(store(posts, payload.data, toRecord), 1)

const addOne = (posts: PostDetails, { id, payload }: { id: Id; payload: { data: Post } }) =>
  store(posts, [{ id }], (_, held) => toRecord(payload.data, held))

const setLoading = (loading: boolean) => (posts: PostDetails, post: { id: Id }) =>
  store(posts, [post], (_, held) => ({ ...held, loading }))

const edit = (posts: PostDetails, id: Id, toAttributes: (held: Attributes) => Attributes) =>
  change(posts, id, (post) =>
    post.attributes ? { ...post, attributes: toAttributes(post.attributes) } : post,
  )

const count = (posts: PostDetails, id: Id, more: 1 | -1) =>
  edit(posts, id, (post) => ({
    ...post,
    comments_count: Math.max(0, post.comments_count + more),
  }))

export const postDetails = slice<PostDetails>(noEntities, {
  [COMMUNITY_POSTS_LOAD]: addPage,
  [COMMUNITY_POSTS_PINNED_LOAD]: addPage,
  [COMMUNITY_POSTS_FOLLOWED_LOAD]: addPage,
  [USER_POSTS_LOAD]: addPage,

  [COMMUNITY_POST_DETAIL_GET]: setLoading(true),
  [COMMUNITY_POST_DETAIL_FAIL]: setLoading(false),
  [COMMUNITY_POST_DETAIL_LOAD]: addOne,
  [COMMUNITY_POSTS_EDIT_LOAD]: addOne,
  [COMMUNITY_POSTS_REMOVE]: (state, { id }) => remove(state, id),

  // The first page begins with the newest comment, which is shown under the post.
  [POST_COMMENTS_LOAD]: (state, { meta, payload }) =>
    isFirstPage(payload)
      ? edit(state, meta.id, (post) => ({
          ...post,
          highlighted_comment: payload.data[0]?.id ?? null,
        }))
      : state,
  [POST_COMMENTS_INC]: (state, { id }) => count(state, id, 1),
  [POST_COMMENTS_REMOVE]: (state, { meta }) => count(state, meta.id, -1),
  [POST_COMMENT_REPLIES_REMOVE]: (state, { meta }) => count(state, meta.post_id, -1),
})

export const getPostById = (state: AppState, id: Id) => find(state.postDetails, id)
