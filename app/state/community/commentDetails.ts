import {
  POST_COMMENT_REPLIES_LOAD,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_ADD,
  POST_COMMENTS_LOAD,
  POST_COMMENTS_REMOVE,
} from '../../core/actions'
import type { Comment, Id, InnerComment, Medium, Page, Post } from '../../core/api'
import type { AppState } from '..'
import { change, type Entities, expireIn, find, noEntities, remove, store } from '../entities'
import { slice } from '../slice'
import { fromPosts } from './fromPosts'

/** A comment or a reply. It has the ids of its people, media and replies, since each of these is held only once. */
export type CommentRecord = Readonly<Omit<Comment, 'attributes'>> & {
  readonly attributes: Omit<
    Comment['attributes'],
    'author' | 'highlighted_reply' | 'attachments'
  > & {
    author: Id | null
    highlighted_reply: Id | null
    mediaAttachments: readonly Id[]
  }
}

export type CommentDetails = Entities<CommentRecord>
type Attributes = CommentRecord['attributes']

/** The media that are attached to a comment. */
export const getAttachedMedia = ({ attributes }: InnerComment): Medium[] =>
  (attributes?.attachments ?? []).flatMap(({ attributes: { attachment_type, medium } }) =>
    attachment_type === 'medium' && medium?.attributes ? [medium] : [],
  )

export const isFirstPage = ({ pagination }: Page<Comment>) => (pagination?.current_page ?? 1) === 1

function toRecord(comment: Comment): CommentRecord {
  const { author, highlighted_reply, attachments: _, ...attributes } = comment.attributes
  return {
    ...comment,
    attributes: {
      ...attributes,
      author: author?.id ?? null,
      highlighted_reply: highlighted_reply?.id ?? null,
      mediaAttachments: getAttachedMedia(comment).map(({ id }) => id),
    },
  }
}

const isWhole = (comment: InnerComment): comment is Comment => !!comment.attributes

const add = (comments: CommentDetails, loaded: readonly InnerComment[]) => {
  const replies = loaded.flatMap(({ attributes }) => attributes?.highlighted_reply ?? [])
  return expireIn(store(comments, [...replies, ...loaded].filter(isWhole), toRecord), 1)
}

const addFromPosts = (comments: CommentDetails, posts: readonly Post[]) =>
  add(
    comments,
    posts.flatMap(({ attributes }) => attributes.highlighted_comment ?? []),
  )

const edit = (
  comments: CommentDetails,
  id: Id,
  toFields: (held: Attributes) => Partial<Attributes>,
) =>
  change(comments, id, (comment) => ({
    ...comment,
    attributes: { ...comment.attributes, ...toFields(comment.attributes) },
  }))

export const commentDetails = slice<CommentDetails>(noEntities, {
  ...fromPosts(addFromPosts),
  [POST_COMMENTS_LOAD]: (state, { payload }) => add(state, payload.data),
  [POST_COMMENTS_ADD]: (state, { payload }) => store(state, [payload], toRecord),

  // The first page begins with the newest reply, which is shown under the comment.
  [POST_COMMENT_REPLIES_LOAD]: (state, { meta, payload }) => {
    const comments = add(state, payload.data)
    if (!isFirstPage(payload)) return comments
    return edit(comments, meta.id, ({ replies_count }) => ({
      highlighted_reply: payload.data[0]?.id ?? null,
      replies_count: payload.pagination?.total_results ?? replies_count,
    }))
  },

  [POST_COMMENTS_REMOVE]: (state, { id }) => remove(state, id),
  [POST_COMMENT_REPLIES_REMOVE]: (state, { id, meta }) =>
    edit(remove(state, id), meta.id, ({ replies_count }) => ({
      replies_count: Math.max(0, replies_count - 1),
    })),
})

export const getCommentById = (state: AppState, id: Id) => find(state.commentDetails, id)
