import {
  COMMUNITY_POST_DETAIL_LOAD,
  COMMUNITY_POSTS_EDIT_LOAD,
  COMMUNITY_POSTS_FOLLOWED_LOAD,
  COMMUNITY_POSTS_LOAD,
  COMMUNITY_POSTS_PINNED_LOAD,
  USER_POSTS_LOAD,
} from '../../core/actions'
import type { Post } from '../../core/api'

/** Handlers of a slice that keeps something of each post that comes, alone or in a list. */
export function fromPosts<S>(add: (state: S, posts: readonly Post[]) => S) {
  const addPage = (state: S, { payload }: { payload: { data: readonly Post[] } }) =>
    add(state, payload.data)
  const addOne = (state: S, { payload }: { payload: { data: Post } }) => add(state, [payload.data])
  return {
    [COMMUNITY_POSTS_LOAD]: addPage,
    [COMMUNITY_POSTS_PINNED_LOAD]: addPage,
    [COMMUNITY_POSTS_FOLLOWED_LOAD]: addPage,
    [USER_POSTS_LOAD]: addPage,
    [COMMUNITY_POST_DETAIL_LOAD]: addOne,
    [COMMUNITY_POSTS_EDIT_LOAD]: addOne,
  }
}
