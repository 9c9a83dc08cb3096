/*
 * Turns a stored notice into the notification object that the API answers with. The ids in the
 * notice are first looked up in the world, and parts that depend on a medium, a post or a comment
 * are left out when there is none. The text comes from the notice itself or is put together from
 * its kind, with a placeholder for the people, whose names travel separately in the meta data.
 */
import type { Notification } from '../../app/core/api'
import type { MediumRecord, Notice } from '../world/world'
import { faceOf, pictureOf } from './links'
import { found, toTime, type Viewer } from './viewer'

const MAX_PREVIEW = 80

export function showNotification(viewer: Viewer, notice: Notice): Notification {
  const { world, origin } = viewer
  const { id, kind, by, message, reaction, postId, commentId } = notice
  const comment = world.comments.get(commentId ?? '')
  const [shown] = world.posts.get(postId ?? '')?.mediaIds ?? []
  // The notice's own medium wins over the first one of its post. The choice is made between ids,
  // so an own medium that is gone does not fall back to that of the post.
  const medium = world.media.get(notice.mediumId ?? shown ?? '')
  const [actor] = found(world.users, by)
  // Spreading `undefined`, `0` or another falsy value adds no keys, which is how the conditional
  // parts below disappear.
  return {
    id,
    type: 'notifications',
    attributes: {
      kind,
      seen: notice.seen,
      created_at: toTime(notice.at),
      icon: { src: faceOf(viewer, actor) },
      message: {
        raw: message?.raw ?? `%{actors} ${whatHappened(notice, medium)}`,
        ...(message?.markdown && { markdown: message.markdown.replace('{site}', origin) }),
      },
      ...(medium && {
        medium: {
          id: medium.id,
          src: pictureOf(viewer, medium, 'w=160&h=160'),
          type: medium.kind,
        },
      }),
    },
    meta: {
      ...message?.values,
      ...(by.length && { actors: { data: actorsOf(viewer, notice) } }),
      ...(postId && {
        post_id: postId,
        reaction_count: by.length,
        [kind === 'reaction' ? 'first_reaction' : 'first_comment']: by.length === 1,
      }),
      ...(reaction && { reaction_type: reaction }),
      ...(comment && {
        comment_id: comment.id,
        parent_comment_id: comment.parentId,
        text: comment.text.slice(0, MAX_PREVIEW),
      }),
      ...(notice.collectionId && { collection_uid: notice.collectionId }),
    },
  }
}

function whatHappened({ kind, reaction }: Notice, medium?: MediumRecord) {
  const work = `your ${medium?.kind ?? 'post'}`
  // Kinds without a case of their own end in the last sentence, where a reaction type decides
  // between "reacted to" and "liked".
  switch (kind) {
    case 'follow':
      return 'started following you.'
    case 'comment':
      return 'commented on your post.'
    case 'reply':
      return 'replied to your comment.'
    case 'download':
      return `downloaded ${work}.`
    case 'featured_collection':
      return `added ${work} to a featured collection.`
    default:
      return `${reaction ? 'reacted to' : 'liked'} ${work}.`
  }
}

/** The people who caused a notification: one or two by name; of more, the latest one and the number of the others. */
function actorsOf({ world }: Viewer, { by }: Notice) {
  const named = found(world.users, by.length > 2 ? by.slice(0, 1) : by).map(({ id, profile }) => ({
    id,
    name: `${profile.first_name} ${profile.last_name}`.trim(),
  }))
  // The number comes from `by`: four people give the first one's name and "3 others".
  const others = by.length > 2 ? [{ id: null, name: `${by.length - 1} others` }] : []
  return [...named, ...others].map(({ id, name }) => ({
    id,
    type: 'users' as const,
    attributes: { full_name: name },
  }))
}
