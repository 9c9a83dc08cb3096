import {
  type Action,
  COMMUNITY_POSTS_CREATE_SUBMIT,
  COMMUNITY_POSTS_EDIT_SUBMIT,
  COMMUNITY_POSTS_REMOVE,
  comeBack,
  followUser,
  getCommunityPosts,
  getCommunityPostsFollowed,
  getPostComments,
  homeFilterChange,
  navigate,
  POST_COMMENT_REPLIES_CREATE,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_CREATE,
  POST_COMMENTS_REMOVE,
  SETTINGS_CHANGE,
} from '../../app/core/actions'
import type { Comment, Post } from '../../app/core/api'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { getCommentById } from '../../app/state/community/commentDetails'
import { getFeedFilter } from '../../app/state/community/home'
import { getPostById } from '../../app/state/community/postDetails'
import type { ListKey } from '../../app/state/lists/list'
import { getItems } from '../../app/state/lists/listView'
import { getSetting } from '../../app/state/settings'
import { type Answer, startApp } from '../app'
import { comment, page, post, user } from '../state/samples'

const openPost = (id: string) => navigate('PostDetail', { id })
const refused = Response.json({ error_messages: ['Not yours.'] }, { status: 403 })

const posts = page([post('5', { comments_count: 2 })])
const comments = page([comment('8', { replies_count: 1 })])
const replies = page([comment('9', { parent_comment_id: '8' })])

/** What the service has; it answers changes as given. */
const serve = (answer: Answer) => (request: string) => {
  if (!request.startsWith('GET')) return answer
  if (request.includes('/replies')) return replies
  if (request.includes('/comments')) return comments
  return request.includes('/posts/5') ? { data: posts.data[0] } : posts
}

/** The post 5 of the community 10 and its comments are on screen. */
async function open(answer: Answer) {
  const app = startApp({ answer: serve(answer), token: 'a' })
  app.dispatch(getCommunityPosts('10'))
  app.dispatch(getPostComments('5'))
  await app.settle()
  app.requests.length = 0
  return app
}
type App = Awaited<ReturnType<typeof open>>

const countComments = ({ getState }: App) =>
  getPostById(getState(), '5')?.attributes?.comments_count

describe.each<[string, Action, (app: App) => unknown]>([
  [
    'a post',
    { type: COMMUNITY_POSTS_REMOVE, id: '5', meta: { id: '10' } },
    (app) => app.getState().communityPosts['10']?.pages,
  ],
  [
    'a comment',
    { type: POST_COMMENTS_REMOVE, id: '8', meta: { id: '5' } },
    (app) => [app.getState().communityComments['5']?.pages, countComments(app)],
  ],
  [
    'a reply',
    { type: POST_COMMENT_REPLIES_REMOVE, id: '9', meta: { id: '8', post_id: '5' } },
    (app) => [getCommentById(app.getState(), '8')?.attributes.replies_count, countComments(app)],
  ],
])('%s', (_, remove, look) => {
  test.each<Answer>([refused, 500, 'no connection'])(
    'comes back when it was not deleted',
    async (answer) => {
      const app = await open(answer)
      const before = look(app)
      app.dispatch(remove)
      expect(look(app)).not.toEqual(before)
      await app.settle()
      expect(look(app)).toEqual(before)
      expect(app.getState().alerts.global).toMatchObject([{ type: 'error' }])
    },
  )

  test('is deleted when the service says so without a word', async () => {
    const app = await open(new Response(''))
    app.dispatch(remove)
    await app.settle()
    expect(app.getState().alerts.global).toMatchObject([{ type: 'success' }])
  })

  test('leads to the sign-in and back when the session is refused', async () => {
    const app = await open(401)
    app.dispatch(openPost('5'))
    app.dispatch(remove)
    await app.settle()
    expect(getActiveRouteName(app.getState().nav)).toBe('Signup')
    app.dispatch(comeBack())
    expect(getActiveRouteName(app.getState().nav)).toBe('PostDetail')
  })
})

test.each([
  ['leads Home from the screen that sent it', undefined, 'Home'],
  ['leaves people where they have gone meanwhile', navigate('Me'), 'Me'],
  ['leaves people at the post that they have opened meanwhile', openPost('6'), 'PostDetail'],
])('a finished deletion %s', async (_, meanwhile, screen) => {
  const app = await open(204)
  app.dispatch(openPost('5'))
  app.dispatch({ type: COMMUNITY_POSTS_REMOVE, id: '5', meta: { id: '10' } })
  if (meanwhile) app.dispatch(meanwhile)
  await app.settle()
  expect(getActiveRouteName(app.getState().nav)).toBe(screen)
})

const failures: Answer[] = [refused, 500, 'no connection', new Response('<'), {}]

describe('a new comment or reply', () => {
  const payload = { text: 'Nice', attachments: [] }
  const onSuccess = jest.fn()
  const onReject = jest.fn()
  const meta = { id: '5', onSuccess, onReject }
  const onPost: Action = { type: POST_COMMENTS_CREATE, post_id: '5', payload, meta }
  const onComment: Action = { type: POST_COMMENT_REPLIES_CREATE, comment_id: '5', payload, meta }
  beforeEach(() => jest.clearAllMocks())

  test.each([
    [onPost, '/api/v3/posts/5/comments'],
    [onComment, '/api/v3/comments/5/replies'],
  ])('counts, and shows with the others: $type', async (create, address) => {
    const app = await open({ data: comment('11') })
    app.dispatch(create)
    await app.settle()
    expect(app.requests).toEqual([`POST ${address}`, `GET ${address}?page=1`])
    expect(countComments(app)).toBe(3)
    expect(onSuccess).toHaveBeenCalledWith({ id: '5' })
  })

  test.each<[string, Action[], Answer[]]>([
    ['communityComments', [getPostComments('5'), onPost], [comments, 'no connection']],
    // Nobody has opened these yet.
    ['communityReplies', [onComment], ['no connection']],
  ])('shows in %s, though their next answer gets lost', async (list, steps, answers) => {
    const data = comment('11')
    const answer = (request: string) =>
      request.startsWith('POST') ? { data } : (answers.shift() ?? page([data]))
    const app = startApp({ answer, token: 'a' })
    for (const step of steps) {
      app.dispatch(step)
      await app.settle(5000)
    }
    expect(getItems(app.getState(), list as ListKey, '5')).toEqual(['11'])
  })

  test.each(failures)('is given back to its form on %j', async (answer) => {
    const app = await open(answer)
    app.dispatch(onPost)
    await app.settle()
    expect(countComments(app)).toBe(2)
    expect(app.getState().alerts.global).toMatchObject([{ type: 'error' }])
    expect([onSuccess, onReject].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  })
})

describe.each<[string, Action, Action, Comment | Post]>([
  [
    'comment',
    getPostComments('5'),
    {
      type: POST_COMMENTS_CREATE,
      post_id: '5',
      payload: { text: 'Nice ', attachments: [] },
      meta: { id: '5' },
    },
    comment('11', { author: user('1') }),
  ],
  [
    'post',
    getCommunityPosts('10'),
    {
      type: COMMUNITY_POSTS_CREATE_SUBMIT,
      id: '10',
      communityId: '10',
      body: { description: 'How I took these photographs', medium_ids: [] },
    },
    post('6', { description: 'How I took these photographs' }),
  ],
])('a %s whose answer gets lost', (_, get, create, stored) => {
  function open(found: Answer = page<object>([stored]), lost: Answer = 'no connection') {
    const answer = (request: string) => (request.startsWith('GET') ? found : lost)
    const app = startApp({ answer, token: 'a' })
    const send = async (action = create) => {
      app.dispatch(action)
      await app.settle()
      return app.requests.filter((request) => request.startsWith('POST')).length
    }
    return { ...app, send }
  }

  test.each<Answer>(['no connection', 504, new Response('{', { status: 201 })])(
    'is not sent again when it has arrived, but may be written anew: %j',
    async (lost) => {
      const { send, getState } = open(undefined, lost)
      expect(await send()).toBe(1)
      // Another one that gets lost meanwhile
      expect(await send({ ...create, id: '77', meta: { id: '77' } } as Action)).toBe(2)
      expect(await send()).toBe(2)
      expect(getState().alerts.global).toMatchObject([{ type: 'success' }])
      expect(await send()).toBe(3)
    },
  )

  test('is sent again when only an older one says the same', async () => {
    const { send, dispatch, settle } = open()
    dispatch(get)
    await settle()
    expect(await send()).toBe(1)
    expect(await send()).toBe(2)
  })

  test('leads to the sign-in when the session has ended before the next try', async () => {
    const { send, getState } = open(401)
    for (const _ of [1, 2]) await send()
    expect(getActiveRouteName(getState().nav)).toBe('Signup')
  })
})

describe('the form of a post', () => {
  const text = { description: 'How I took these photographs' }
  const communityId = '10'
  const create: Action = {
    type: COMMUNITY_POSTS_CREATE_SUBMIT,
    id: communityId,
    communityId,
    body: { ...text, medium_ids: ['7'] },
  }
  const edit: Action = { type: COMMUNITY_POSTS_EDIT_SUBMIT, id: '5', communityId, body: text }

  async function submit(action: Action, answer: Answer) {
    const app = await open(answer)
    app.dispatch(navigate('PostEdit'))
    app.dispatch(action)
    await app.settle()
    return app
  }
  const getScreen = ({ getState }: App) => getActiveRouteName(getState().nav)
  const isLocked = ({ getState }: App) => getSetting(getState(), 'isSubmittingPost')

  test.each([create, edit])('closes when the service has it: $type', async (action) => {
    const app = await submit(action, { data: post('5') })
    expect(getScreen(app)).toBe('Home')
    expect(isLocked(app)).toBe(false)
    expect(app.getState().alerts.global).toMatchObject([{ type: 'success' }])
  })

  test('a new post comes into the lists that have it, and leads to the one that shows it', async () => {
    const app = await open({ data: post('6') })
    app.dispatch(homeFilterChange('following'))
    app.dispatch(create)
    await app.settle()
    expect(getFeedFilter(app.getState())).toBe('all')
    expect(app.requests).toEqual([
      'POST /api/v3/posts',
      'GET /api/v3/posts?pinned=false&community_id=10&page=1',
      'GET /api/v3/posts?author_id=1&page=1',
    ])
  })

  test('leaves the rights that the answer doesn’t name', async () => {
    const { meta: _, ...answer } = post('5', text)
    const { getState } = await submit(edit, { data: answer })
    expect(getPostById(getState(), '5')).toMatchObject({
      attributes: text,
      meta: { policy: { can_comment: true } },
    })
  })

  test.each(failures)('stays on %j, and can be sent again after the notice', async (answer) => {
    const app = await submit(create, answer)
    expect(isLocked(app)).toBe(true)
    expect(app.getState().alerts.global).toMatchObject([{ type: 'error' }])
    await app.settle(2000)
    expect(isLocked(app)).toBe(false)
    expect(getScreen(app)).toBe('PostEdit')
  })

  test.each([create, edit])(
    'comes back after the sign-in that a refused session needs: $type',
    async (action) => {
      const app = await submit(action, 401)
      expect(getScreen(app)).toBe('Signup')
      app.dispatch(comeBack())
      expect(getScreen(app)).toBe('PostEdit')
    },
  )
})

test('the first follow fills the feed that told to follow people', async () => {
  let followed = page<object>([])
  const app = startApp({
    answer: (request) => (request.includes('followed=posts') ? followed : 204),
    token: 'a',
  })
  app.dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value: '10' })
  app.dispatch(getCommunityPostsFollowed('10'))
  await app.settle()
  followed = page([post('5')])
  app.dispatch(followUser('7'))
  await app.settle()
  expect(getItems(app.getState(), 'communityPostsFollowed', '10')).toEqual(['5'])
})
