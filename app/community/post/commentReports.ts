import type { FeedFilter } from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { isMe } from '../../state/users/me'
import type { AttachmentPress } from '../comments/Comment'

const { POST_DETAILS } = CommunityEventLocation

/** What analytics events about a comment say of its post. */
export type PostContext = {
  community_id: Id
  feed_filter?: FeedFilter
  post_id: Id
  post_position?: number
}

/** Reports that someone wants to delete a comment, or one of the replies to it: `row` is the comment in the list. */
export function reportDeletePress(
  state: AppState,
  place: PostContext,
  id: Id,
  row: { id: Id; index: number },
) {
  const { author, mediaAttachments = [] } = getCommentById(state, id)?.attributes ?? {}
  const label = {
    ...place,
    comment_id: id,
    ...(id !== row.id && { parent_comment_position: row.index, parent_comment_id: row.id }),
    source: isMe(state, author ?? '') ? 'author' : 'admin',
    has_media: mediaAttachments.length > 0,
    ...(mediaAttachments.length > 0 && {
      medium_id_list: mediaAttachments,
      medium_position_list: mediaAttachments.map((_, position) => position),
    }),
  }
  trackCommunityClick(CommunityEventCategory.COMMENT_DELETE, label, POST_DETAILS)
}

/** Reports that someone opens a medium of a comment. */
export function reportMediaPress(
  place: PostContext,
  press: AttachmentPress,
  location: string = POST_DETAILS,
) {
  const label = {
    ...place,
    comment_id: press.commentId,
    comment_position: press.commentIndex,
    parent_comment_id: press.parentCommentId,
    has_media: true,
    medium_id: Number(press.mediumId),
    medium_position: press.mediumIndex,
  }
  trackCommunityClick(CommunityEventCategory.COMMENT_EXPAND, label, location)
}
