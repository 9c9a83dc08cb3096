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
  navigate,
  refreshCommunityPosts,
} from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Post } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { one } from '../../core/requests/bodies'
import { alertFailure, type Failure } from '../../core/requests/failure'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getPostById } from '../../state/community/postDetails'
import { getRereads } from '../rereads'

export const API = '/api/v3/posts'
export const API_ID = '/api/v3/posts/:id'

/** How long a notice shows. The form stays locked as long after a failure, in milliseconds. */
const NOTICE = 2000

const { POST_CREATE_COMPLETED, POST_DELETE_COMPLETED, POST_EDIT_COMPLETED } = CommunityEventCategory

/** Publishes, edits and deletes the user's posts in a community. */
const postsStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)

  async function fail(type: typeof COMMUNITY_POSTS_CREATE_FAIL | typeof COMMUNITY_POSTS_EDIT_FAIL) {
    dispatch(alertError('global', t('streams.search.sorry_error'), NOTICE))
    await delay(NOTICE)
    dispatch({ type })
  }

  async function onCreate({ id, body }: Action<typeof COMMUNITY_POSTS_CREATE_SUBMIT>) {
    const options = { method: 'POST', body: { community_id: id, ...body }, read: one<Post> }
    const answer = await ask(API, options, () => fail(COMMUNITY_POSTS_CREATE_FAIL))
    if (!answer) return
    dispatch(alertSuccess('global', t('posts.create.success'), NOTICE))
    dispatch({ type: COMMUNITY_POSTS_CREATE_LOAD })
    dispatch(refreshCommunityPosts(id))
    const label = { post_id: answer.data.id, community_id: id }
    trackCommunityClick(POST_CREATE_COMPLETED, label, CommunityEventLocation.FEED)
    dispatch(navigate('Home'))
  }

  async function onEdit({ id, communityId, body }: Action<typeof COMMUNITY_POSTS_EDIT_SUBMIT>) {
    const options = { method: 'PATCH', body, read: one<Post> }
    const refuse = () => fail(COMMUNITY_POSTS_EDIT_FAIL)
    const payload = await ask(path(API_ID, { id }), options, refuse)
    if (!payload) return
    dispatch(alertSuccess('global', t('posts.edit.success'), NOTICE))
    const label = { post_id: payload.data.id, community_id: communityId }
    trackCommunityClick(POST_EDIT_COMPLETED, label, CommunityEventLocation.FEED)
    dispatch({ type: COMMUNITY_POSTS_EDIT_LOAD, id, payload })
    dispatch(back())
  }

  async function onRemove({ id, meta }: Action<typeof COMMUNITY_POSTS_REMOVE>) {
    // Streams run before reducers, so the post is still there.
    const state = getState()
    const { author, pinned } = getPostById(state, id)?.attributes ?? {}
    const rereads = [
      ...getRereads(state, pinned ? 'communityPostsPinned' : 'communityPosts', [id], meta.id),
      ...(author ? getRereads(state, 'userPosts', [id], author) : []),
    ]
    const bringBack = (failure: Failure) => {
      dispatch(alertFailure(failure))
      dispatch(getCommunityPostDetails(id))
      rereads.forEach(dispatch)
    }
    if (!(await ask(path(API_ID, { id }), { method: 'DELETE' }, bringBack))) return
    const label = { post_id: id, community_id: meta.id }
    trackCommunityClick(POST_DELETE_COMPLETED, label, getSourceScreen(getState()))
    dispatch(alertSuccess('global', t('posts.actions.delete_done'), NOTICE))
    dispatch(navigate('Home'))
  }

  actionStream.pipe(ofType(COMMUNITY_POSTS_CREATE_SUBMIT)).subscribe(onCreate)
  actionStream.pipe(ofType(COMMUNITY_POSTS_EDIT_SUBMIT)).subscribe(onEdit)
  actionStream.pipe(ofType(COMMUNITY_POSTS_REMOVE)).subscribe(onRemove)
}

export default postsStream
