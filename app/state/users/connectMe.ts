import type { AppState } from '..'
import { connect } from '../connect'
import { get } from '../records'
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

/** Those that have failed travel no more. */
const countUploads = ({ uploads: { media, statusById } }: AppState) =>
  media.length + Object.values(statusById).filter((upload) => !upload?.error).length

export type Me = ReturnType<typeof mapState>

/** For what shows the signed-in user: there is no record of them among the others. */
export const connectMe = connect(mapState)
