import { followingMedia } from '../core/actions'
import { mapForScrollLoad, mapPagination } from '../state/lists/connectList'

/** The new media of the people whom one follows. */
export const connectFollowingMedia = mapForScrollLoad('followingMedia', followingMedia)
export const { connectList, connectLoad, connectNav } = mapPagination(
  'followingMedia',
  followingMedia,
)
