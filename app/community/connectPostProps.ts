import { isNotNil } from 'es-toolkit'
import { shallowEqual } from 'react-redux'
import { lruMemoize, weakMapMemoize } from 'reselect'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import { getPostById } from '../state/community/postDetails'
import { connect } from '../state/connect'
import { getMediaById } from '../state/media/media'
import type { MediaRecord } from '../state/media/mediaRecord'
import { getCurrentUserId, isMe } from '../state/users/me'
import { getUserById } from '../state/users/users'

/** A photo or video of a post. */
export type PostMedium = MediaRecord & { readonly id: Id }

const toMedium = weakMapMemoize((id: Id, media: MediaRecord): PostMedium => ({ ...media, id }))

export type PostProps = ReturnType<ReturnType<typeof makeGetPostProps>>

/** What a post shows, and what the signed-in user may do with it. Without the post, everything is empty. */
function makeGetPostProps() {
  // A post is drawn again only when one of its own media has changed.
  const keep = lruMemoize((media: readonly PostMedium[]) => media, shallowEqual)
  const getIds = lruMemoize((media: readonly PostMedium[]) => media.map(({ id }) => id))

  return (state: AppState, { id }: { id: Id }) => {
    const post = getPostById(state, id)
    const attributes = post?.attributes
    const author = attributes?.author ?? null
    const policy = post?.meta?.policy

    const toFound = (mediumId: Id) => {
      const medium = getMediaById(state, mediumId)
      return medium && toMedium(mediumId, medium)
    }
    // Media can be deleted after they were posted.
    const media = keep((attributes?.media ?? []).map(toFound).filter(isNotNil))
    return {
      /** Empty until the post is there. */
      id: attributes ? id : '',
      loading: post?.loading ?? true,
      communityId: attributes?.community?.id ?? '0',
      description: attributes?.description ?? '',
      media,
      mediaIds: getIds(media),
      pinned: attributes?.pinned ?? false,
      commentsCount: attributes?.comments_count ?? 0,
      createdAt: attributes?.created_at ?? '',
      editedAt: attributes?.edited_at ?? null,

      author: getUserById(state, author),
      userId: author ?? '',
      currentUserId: getCurrentUserId(state),
      isMe: isMe(state, author),
      canCreate: policy?.can_comment ?? false,
      canDelete: policy?.can_delete ?? false,
      canEdit: policy?.can_edit ?? false,
    }
  }
}

/** For everything that shows the post `id`. */
export const connectPostProps = connect(makeGetPostProps)
