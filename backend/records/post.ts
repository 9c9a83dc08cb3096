/*
 * Builds the API's view of posts and comments from the flat tables of the world. Comments and
 * replies share one table, and `commentsOf` picks the level by comparing the parent, or else the
 * post, with the given id. A post carries its newest comment and a comment its newest reply, so
 * showing a post walks down that chain. The viewer decides what the policy flags allow.
 */
import { uniq } from 'es-toolkit'
import type { Comment, Post } from '../../app/core/api'
import type { CommentRecord, PostRecord } from '../world/community'
import { isApproved, type World } from '../world/world'
import { showMedium } from './medium'
import { showUser } from './user'
import { found, toTime, type Viewer } from './viewer'

const newestFirst = (a: { createdAt: number }, b: { createdAt: number }) =>
  b.createdAt - a.createdAt

/**
 * The sort is stable, so reversing first puts the record added last in front when times are equal:
 * A and B of the same moment come out as B, A.
 */
export const allPosts = (world: World) => [...world.posts.values()].reverse().sort(newestFirst)

/** Comments on the post without replies, or the replies to a comment. */
export const commentsOf = (world: World, { id }: PostRecord | CommentRecord) =>
  [...world.comments.values()]
    .filter(({ postId, parentId }) => (parentId ?? postId) === id)
    .reverse()
    .sort(newestFirst)

/** Comments can be deleted by their authors and by the managers of the community. */
export function canDelete({ world, me }: Viewer, { userId, postId }: CommentRecord) {
  // A post or community that is gone leaves this undefined; then only the author of the comment
  // may delete it.
  const community = world.communities.get(world.posts.get(postId)?.communityId ?? '')
  return me !== undefined && (me.id === userId || community?.managers.includes(me.id) === true)
}

export function showPost(viewer: Viewer, post: PostRecord): Post {
  const { world, me } = viewer
  const { id, userId, editedAt } = post
  // Holds only comments directly on the post, while `comments_count` below also counts replies,
  // because these carry the post's id too. Two comments with three replies give a list of two and
  // a count of five.
  const comments = commentsOf(world, post)
  const [newest] = comments
  // Without a signed-in user this compares `undefined` with an id and is false.
  const isOwn = me?.id === userId
  return {
    id,
    type: 'posts',
    attributes: {
      author: authorOf(viewer, post),
      community: { id: post.communityId },
      description: post.text,
      media: mediaIn(viewer, post),
      comments_count: [...world.comments.values()].filter(({ postId }) => postId === id).length,
      created_at: toTime(post.createdAt),
      edited_at: editedAt ? toTime(editedAt) : null,
      pinned: post.pinned,
      highlighted_comment: newest ? showComment(viewer, newest) : null,
      highlighted_commenters: found(
        world.users,
        uniq(comments.map((comment) => comment.userId)).slice(0, 3),
      ).map((user) => showUser(viewer, user)),
    },
    meta: {
      policy: {
        can_comment: me !== undefined,
        can_reply: me !== undefined,
        can_edit: isOwn,
        can_delete: isOwn,
      },
    },
  }
}

export function showComment(viewer: Viewer, comment: CommentRecord): Comment {
  const { id, parentId } = comment
  const replies = commentsOf(viewer.world, comment)
  // The newest reply is shown by `showComment` again, which ends at a comment without replies.
  const [newest] = replies
  return {
    id,
    type: 'comments',
    attributes: {
      text: comment.text,
      created_at: toTime(comment.createdAt),
      post_id: comment.postId,
      ...(parentId && { parent_comment_id: parentId }),
      author: authorOf(viewer, comment),
      replies_count: replies.length,
      highlighted_reply: newest ? showComment(viewer, newest) : null,
      attachments: mediaIn(viewer, comment).map((medium) => ({
        id: `${id}-${medium.id}`,
        type: 'attachments',
        attributes: { attachment_type: 'medium', medium },
      })),
    },
    meta: {
      policy: {
        can_reply: viewer.me !== undefined && !parentId,
        can_edit: false,
        can_delete: canDelete(viewer, comment),
      },
    },
  }
}

/**
 * Media that are gone or not approved drop out for everyone, the author included.
 */
const mediaIn = (viewer: Viewer, { mediaIds }: PostRecord | CommentRecord) =>
  found(viewer.world.media, mediaIds)
    .filter(isApproved)
    .map((medium) => showMedium(viewer, medium))

function authorOf(viewer: Viewer, { id, userId }: PostRecord | CommentRecord) {
  const author = viewer.world.users.get(userId)
  // `found` would silently skip a missing record, but an author is a required part of the answer,
  // so a missing one is an error.
  if (!author) throw new Error(`${id} has no author.`)
  return showUser(viewer, author)
}
