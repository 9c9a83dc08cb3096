import type { AppState } from '..'
import { connect } from '../connect'
import { get } from '../records'
import { countUploads } from '../uploads/uploads'
import { canUpload, canViewPosts, getCurrentUserId, getDailyUploadLimits } from './me'

function mapState(state: AppState) {
  const id = getCurrentUserId(state) ?? undefined
  const posts = id && get(state.userPosts, id)
  return {
    attrs: state.me.attributes,
    id,
    collectionCount: state.myCollections.pagination.total_results,
    postsCount: posts ? (posts.pagination.total_results ?? 0) : 0,
    uploadCount: countUploads(state),
    uploadLimits: getDailyUploadLimits(state),
    canUpload: canUpload(state),
    canViewPosts: canViewPosts(state),
  }
}

export type Me = ReturnType<typeof mapState>

/** For everything that shows the signed-in user, whose record is in `me` and not among `users`. */
export const connectMe = connect(mapState)
