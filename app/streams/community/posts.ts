import { delay } from 'es-toolkit'
import {
  type Action,
  alertError,
  alertSuccess,
  back,
  COMMUNITY_POSTS_CREATE_FAIL,
  COMMUNITY_POSTS_CREATE_LOAD,
  COMMUNITY_POSTS_CREATE_SUBMIT,
  COMMUNITY_POSTS_EDIT_FAIL,
  COMMUNITY_POSTS_EDIT_LOAD,
  COMMUNITY_POSTS_EDIT_SUBMIT,
  COMMUNITY_POSTS_REMOVE,
  getCommunityPostDetails,
  homeFilterChange,
  navigate,
  refreshCommunityPosts,
  refreshUserPosts,
} from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Post } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { anything, one } from '../../core/requests/bodies'
import { alertFailure, type Failure } from '../../core/requests/failure'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getPostById } from '../../state/community/postDetails'
import { getOwners } from '../../state/lists/listView'
import { getCurrentUserId, isMe } from '../../state/users/me'
import { createPublish } from '../publish'
import { getRefetches, getRefill } from '../refetches'
import { watchScreen } from '../screens'

export const API = '/api/v3/posts'
export const API_ID = '/api/v3/posts/:id'

/** Milliseconds for which a notice shows, and the form stays locked after a failure. */
const NOTICE_TIMEOUT = 2000

const { POST_CREATE_COMPLETED, POST_DELETE_COMPLETED, POST_EDIT_COMPLETED } = CommunityEventCategory

const postLists = [
  'communityPosts',
  'communityPostsPinned',
  'communityPostsFollowed',
  'userPosts',
] as const

/** Publishes, edits and deletes the user's posts in a community. */
const postsStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)
  const publish = createPublish<Post>(store, request, getPostById)

  async function fail(type: typeof COMMUNITY_POSTS_CREATE_FAIL | typeof COMMUNITY_POSTS_EDIT_FAIL) {
    dispatch(alertError('global', t('streams.search.sorry_error'), NOTICE_TIMEOUT))
    await delay(NOTICE_TIMEOUT)
    dispatch({ type })
  }

  async function onCreate({ id, body }: Action<typeof COMMUNITY_POSTS_CREATE_SUBMIT>) {
    const isStillThere = watchScreen(getState)
    const post = {
      body: { community_id: id, ...body },
      read: one<Post>,
      newest: path(`${API}?pinned=false&community_id=:id`, { id }),
      isSame: ({ attributes: { author, description } }: Post) =>
        isMe(getState(), author?.id) && description.trim() === body.description.trim(),
    }
    const answer = await publish(API, post, () => fail(COMMUNITY_POSTS_CREATE_FAIL))
    if (!answer) return
    dispatch(alertSuccess('global', t('posts.create.success'), NOTICE_TIMEOUT))
    dispatch({ type: COMMUNITY_POSTS_CREATE_LOAD })
    dispatch(refreshCommunityPosts(id))
    const author = getCurrentUserId(getState())
    if (author) dispatch(refreshUserPosts(author))
    const label = { post_id: answer.data.id, community_id: id }
    trackCommunityClick(POST_CREATE_COMPLETED, label, CommunityEventLocation.FEED)
    if (!isStillThere()) return
    // The new post would be missing in a feed of the people whom the user follows.
    dispatch(homeFilterChange('all'))
    dispatch(navigate('Home'))
  }

  async function onEdit({ id, communityId, body }: Action<typeof COMMUNITY_POSTS_EDIT_SUBMIT>) {
    const isStillThere = watchScreen(getState)
    const options = { method: 'PATCH', body, read: one<Post> }
    const refuse = () => fail(COMMUNITY_POSTS_EDIT_FAIL)
    const payload = await ask(path(API_ID, { id }), options, refuse)
    if (!payload) return
    dispatch(alertSuccess('global', t('posts.edit.success'), NOTICE_TIMEOUT))
    const label = { post_id: payload.data.id, community_id: communityId }
    trackCommunityClick(POST_EDIT_COMPLETED, label, CommunityEventLocation.FEED)
    dispatch({ type: COMMUNITY_POSTS_EDIT_LOAD, id, payload })
    if (isStillThere()) dispatch(back())
  }

  async function onRemove({ id, meta }: Action<typeof COMMUNITY_POSTS_REMOVE>) {
    // Streams run before reducers, so the post is still there.
    const state = getState()
    const held = postLists.flatMap((key) =>
      getOwners(state, key, id).map((owner) => ({
        key,
        owner,
        refetches: getRefetches(state, key, [id], owner),
      })),
    )
    const isStillThere = watchScreen(getState)
    const bringBack = (failure: Failure) => {
      dispatch(alertFailure(failure))
      dispatch(getCommunityPostDetails(id))
      for (const { refetches } of held) refetches.forEach(dispatch)
    }
    const options = { method: 'DELETE', read: anything }
    if (!(await ask(path(API_ID, { id }), options, bringBack))) return
    const label = { post_id: id, community_id: meta.id }
    trackCommunityClick(POST_DELETE_COMPLETED, label, getSourceScreen(getState()))
    dispatch(alertSuccess('global', t('posts.actions.delete_done'), NOTICE_TIMEOUT))
    for (const { key, owner } of held) getRefill(getState(), key, owner).forEach(dispatch)
    if (isStillThere()) dispatch(navigate('Home'))
  }

  actionStream.pipe(ofType(COMMUNITY_POSTS_CREATE_SUBMIT)).subscribe(onCreate)
  actionStream.pipe(ofType(COMMUNITY_POSTS_EDIT_SUBMIT)).subscribe(onEdit)
  actionStream.pipe(ofType(COMMUNITY_POSTS_REMOVE)).subscribe(onRemove)
}

export default postsStream
