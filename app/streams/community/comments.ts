import { isEqual, uniqWith } from 'es-toolkit'
import {
  type Action,
  alertSuccess,
  getCommunityPostDetails,
  POST_COMMENT_REPLIES_CREATE,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_CREATE,
  POST_COMMENTS_INC,
  POST_COMMENTS_REMOVE,
} from '../../core/actions'
import {
  CommunityEventCategory,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Comment } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { anything, one } from '../../core/requests/bodies'
import { alertFailure, type Failure } from '../../core/requests/failure'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getAttachedMedia, getCommentById } from '../../state/community/commentDetails'
import { isMe } from '../../state/users/me'
import { createPublish } from '../publish'
import { getRefetches, getRefill, refetch } from '../refetches'

export const API = '/api/v3/posts/:id/comments'
export const API_REPLIES = '/api/v3/comments/:id/replies'
export const API_DELETE = '/api/v3/comments/:id'

/** How long notices show, in milliseconds. */
const POSTED_TIMEOUT = 1200
const DELETED_TIMEOUT = 2000

type Create = Action<typeof POST_COMMENTS_CREATE | typeof POST_COMMENT_REPLIES_CREATE>

/** Posts and deletes the user's comments, and their replies to comments of others. */
const commentsStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)
  const publish = createPublish<Comment>(store, request, getCommentById)

  function track(category: string, label: object) {
    const state = getState()
    const community_id = state.settings.myCommunityId
    trackCommunityClick(category, { community_id, ...label }, getSourceScreen(state))
  }

  async function onCreate({ type, payload, meta: { id, onSuccess, onReject } }: Create) {
    const isReply = type === POST_COMMENT_REPLIES_CREATE
    const address = path(isReply ? API_REPLIES : API, { id })
    let isTaken = false
    const read = (body: unknown) => {
      const taken = one<Comment>(body)
      isTaken = !!taken
      return taken
    }
    const refuse = (failure: Failure) => dispatch(alertFailure(failure))
    const isSame = ({ attributes: { author, text } }: Comment) =>
      isMe(getState(), author?.id) && text.trim() === payload.text.trim()
    const comment = { body: payload, read, newest: address, isSame }
    const answer = await publish(address, comment, refuse)
    // There is no answer either when the writer has signed out meanwhile, though the comment was stored.
    if (!answer) return isTaken ? onSuccess?.({ id }) : onReject?.()

    // The newest comments are on the first page. The held ones show until it has loaded.
    dispatch(refetch(isReply ? 'communityReplies' : 'communityComments', 1, id))
    dispatch({ type: POST_COMMENTS_INC, id: answer.data.attributes.post_id })
    track(CommunityEventCategory.COMMENT_CREATE, describe(answer.data))
    const text = isReply ? t('posts.comments.reply_success') : t('posts.comments.success')
    dispatch(alertSuccess('global', text, POSTED_TIMEOUT))
    onSuccess?.({ id })
  }

  type Remove = Action<typeof POST_COMMENTS_REMOVE | typeof POST_COMMENT_REPLIES_REMOVE>

  async function onRemove({ type, id, meta }: Remove) {
    const isReply = type === POST_COMMENT_REPLIES_REMOVE
    const list = isReply ? 'communityReplies' : 'communityComments'
    const post_id = isReply ? meta.post_id : meta.id
    const refetches = getRefetches(getState(), list, [id], meta.id)
    const bringBack = (failure: Failure) => {
      dispatch({ type: POST_COMMENTS_INC, id: post_id })
      dispatch(alertFailure(failure))
      refetches.forEach(dispatch)
    }
    const options = { method: 'DELETE', read: anything }
    if (!(await ask(path(API_DELETE, { id }), options, bringBack))) return
    const label = { comment_id: id, post_id, ...(isReply && { parent_comment_id: meta.id }) }
    track(CommunityEventCategory.COMMENT_DELETE_COMPLETED, label)
    dispatch(alertSuccess('global', t('posts.comments.delete_done'), DELETED_TIMEOUT))
    // The newest comment shows under its post or parent, and may be another one now.
    const next = isReply ? refetch(list, 1, meta.id) : getCommunityPostDetails(post_id)
    uniqWith([next, ...getRefill(getState(), list, meta.id)], isEqual).forEach(dispatch)
  }

  actionStream.pipe(ofType(POST_COMMENTS_CREATE, POST_COMMENT_REPLIES_CREATE)).subscribe(onCreate)
  actionStream.pipe(ofType(POST_COMMENTS_REMOVE, POST_COMMENT_REPLIES_REMOVE)).subscribe(onRemove)
}

/** What the reports tell of a new comment. */
function describe(comment: Comment) {
  const { post_id, parent_comment_id } = comment.attributes
  const media = getAttachedMedia(comment).map(({ id }) => id)
  return {
    comment_id: comment.id,
    post_id,
    parent_comment_id,
    has_media: media.length > 0,
    ...(media.length && {
      medium_id_list: media,
      medium_position_list: media.map((_, place) => place),
    }),
  }
}

export default commentsStream
