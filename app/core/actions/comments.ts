import type { Comment, Id } from '../api'
import { keyedListGetter } from './requests'
import type { Keyed, KeyedListFailure, KeyedListRequest, KeyedListResult } from './shapes'

export const POST_COMMENTS_GET = '@@post/comments/get'
export const POST_COMMENTS_FAIL = '@@post/comments/fail'
export const POST_COMMENTS_LOAD = '@@post/comments/load'
export const POST_COMMENTS_CREATE = '@@post/comments/create'
export const POST_COMMENTS_ADD = '@@post/comments/add'
export const POST_COMMENTS_REMOVE = '@@post/comments/remove'
export const POST_COMMENTS_INC = '@@post/comments/increment'
export const POST_COMMENT_REPLIES_GET = '@@post/comment/replies/get'
export const POST_COMMENT_REPLIES_FAIL = '@@post/comment/replies/fail'
export const POST_COMMENT_REPLIES_LOAD = '@@post/comment/replies/load'
export const POST_COMMENT_REPLIES_CREATE = '@@post/comment/replies/create'
export const POST_COMMENT_REPLIES_ADD = '@@post/comment/replies/add'
export const POST_COMMENT_REPLIES_REMOVE = '@@post/comment/replies/remove'

/** The text and the attached media of a comment that isn't sent yet. */
export type CommentDraft = {
  text: string
  attachments: readonly { attachment_type: 'medium'; medium_id: Id }[]
}
type Create = {
  payload: CommentDraft
  meta: Keyed & { onSuccess?: (answered: Keyed) => void; onReject?: () => void }
}

/** `meta.id` is the post that a comment belongs to, or the comment that a reply answers. */
export interface CommentActions {
  [POST_COMMENTS_GET]: KeyedListRequest
  [POST_COMMENTS_FAIL]: KeyedListFailure
  [POST_COMMENTS_LOAD]: KeyedListResult<Comment>
  [POST_COMMENTS_CREATE]: Create & { post_id: Id }
  /** No screen sends it yet. */
  [POST_COMMENTS_ADD]: Keyed & { payload: Comment; meta: Keyed }
  [POST_COMMENTS_REMOVE]: Keyed & { meta: Keyed }
  /** A post has one comment or reply more. */
  [POST_COMMENTS_INC]: Keyed
  [POST_COMMENT_REPLIES_GET]: KeyedListRequest
  [POST_COMMENT_REPLIES_FAIL]: KeyedListFailure
  [POST_COMMENT_REPLIES_LOAD]: KeyedListResult<Comment>
  [POST_COMMENT_REPLIES_CREATE]: Create & { comment_id: Id }
  /** No screen sends it yet. */
  [POST_COMMENT_REPLIES_ADD]: { ids: readonly Id[]; meta: Keyed }
  [POST_COMMENT_REPLIES_REMOVE]: Keyed & { meta: Keyed & { post_id: Id } }
}

export const getPostComments = keyedListGetter(POST_COMMENTS_GET)
export const getCommentReplies = keyedListGetter(POST_COMMENT_REPLIES_GET)
