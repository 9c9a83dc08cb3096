import { followingMedia } from '../core/actions'
import { mapForScrollLoad, mapPagination } from '../state/lists/connectList'

/** New media by the people whom the user follows. */
export const connectFollowingMedia = mapForScrollLoad('followingMedia', followingMedia)
/** Whoever opens the list again wants to see what is new. */
export const { connectList, connectLoad, connectNav } = mapPagination('followingMedia', (page) => ({
  ...followingMedia(page),
  refetch: true,
}))
