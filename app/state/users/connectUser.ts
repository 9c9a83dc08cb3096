import { followUser, navigate } from '../../core/actions'
import type { Id, UserAttributes } from '../../core/api'
import type { AppState } from '..'
import { connect } from '../connect'
import { get } from '../records'
import { canViewPosts, getCurrentUserId } from './me'
import { getUserById } from './users'

type Own = { id?: Id }

function mapState(state: AppState, { id = '' }: Own) {
  const isSelf = id !== '' && id === state.me.id
  const held = getUserById(state, id)
  const user: Partial<UserAttributes> | undefined = isSelf ? state.me.attributes : held
  const currentUserId = getCurrentUserId(state)
  const posts = currentUserId === null ? undefined : get(state.userPosts, id)
  return {
    user,
    currentUserId,
    canViewPosts: isSelf ? canViewPosts(state) : (held?.can_view_posts ?? false),
    /** Known once their list was loaded. */
    postsCount: posts?.pagination.total_results,
  }
}

/** For everything that shows the person `id`, who may be the signed-in user. */
export const connectUser = connect(mapState, {
  follow: followUser,
  navigate: (id: Id) => navigate('User', { id }),
})
