import type { Id } from '../../app/core/api'
import type { Moment } from './time'

export type CommunityRecord = {
  id: Id
  name: string
  /** Whether the app shows its feed. */
  hasFeed: boolean
  /** Whether new posts are refused. The old ones stay. */
  isClosed: boolean
  /** The first manager welcomes new members. */
  managers: readonly Id[]
}

export type PostRecord = {
  id: Id
  userId: Id
  communityId: Id
  text: string
  mediaIds: readonly Id[]
  createdAt: Moment
  editedAt?: Moment
  pinned: boolean
}

/** A comment on a post, or a reply to the comment `parentId`. */
export type CommentRecord = {
  id: Id
  userId: Id
  postId: Id
  parentId?: Id
  text: string
  mediaIds: readonly Id[]
  createdAt: Moment
}
