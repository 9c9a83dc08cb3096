import type { Id } from '../../core/api'
import type { Params } from '../../core/navigation/routes'

/** Why a post was opened, and what is to show first. */
export type Visit = {
  /** The medium that the carousel opens at. */
  mediumId?: Id
  /** The comment to show; the first one if it is gone. */
  commentId?: Id
  /** A comment to answer. */
  replyId?: Id
  /** Whether to focus the field for a new comment. */
  focus: boolean
  /** The place of the post in the list that it was opened from, for the statistics. */
  eventPosition?: number
}

/** From the params of the route. A link can bring anything. */
export function readVisit(params: Params = {}): Visit {
  const { mediumId, commentId, replyId, focus, eventPosition } = params
  return {
    mediumId: toId(mediumId),
    commentId: toId(commentId),
    replyId: toId(replyId),
    focus: focus === true,
    eventPosition: typeof eventPosition === 'number' ? eventPosition : undefined,
  }
}

const toId = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) || undefined : undefined
