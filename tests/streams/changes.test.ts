import { isEmptyObject } from 'es-toolkit'
import {
  type Action,
  AUTH_IN,
  addToCollection,
  COMMUNITY_POSTS_CREATE_SUBMIT,
  COMMUNITY_POSTS_EDIT_SUBMIT,
  COMMUNITY_POSTS_REMOVE,
  followUser,
  getCommunityPosts,
  getMeetups,
  getMyCollections,
  getPostComments,
  likeMedium,
  ME_CHANGE,
  ME_SAVE,
  MEDIA_DELETE,
  MEETUPEVENTS_JOIN,
  MY_COLLECTIONS_CREATE,
  MY_COLLECTIONS_REMOVE,
  myMedia,
  navigate,
  POST_COMMENTS_CREATE,
  POST_COMMENTS_REMOVE,
  reactToMedium,
  refreshMe,
  TAGS_ADD,
  USER_REPORT,
} from '../../app/core/actions'
import { getActiveRouteName } from '../../app/core/navigation/state'
import type { AppState } from '../../app/state'
import { getAlerts } from '../../app/state/alerts'
import { getPostById } from '../../app/state/community/postDetails'
import { getMeetupEventById } from '../../app/state/events/meetupEventDetails'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { getSetting } from '../../app/state/settings'
import { isEdited } from '../../app/state/users/me'
import { isUserReported } from '../../app/state/users/reportedUsers'
import { getUserById } from '../../app/state/users/users'
import { type Answer, startApp } from '../app'
import { collection, comment, currentUser, medium, meetup, post } from '../state/samples'
import { emptyAnswers, faults } from './faults'

/** A list that ends with its first page. */
const whole = <R>(...data: R[]) => ({ data })

const me = currentUser({ max: 9, remaining: 9 })
const known: readonly [place: string, answer: object][] = [
  ['/me/media', whole(medium('7'))],
  ['/me/collections', whole(collection('4'))],
  ['/collections/4', { data: collection('4') }],
  ['/comments', whole(comment('8'))],
  ['/posts/5', { data: post('5') }],
  ['/posts', whole(post('5'))],
  ['/events/upcoming', whole(meetup('3'))],
  ['/me', { data: me }],
]
const loads: readonly Action[] = [
  myMedia(),
  getMyCollections(),
  getCommunityPosts('10'),
  getPostComments('5'),
  getMeetups(),
  refreshMe(),
]

type Change = {
  send: Action
  /** What people see of it. */
  look: (state: AppState) => unknown
  /** Those who have sent it are told why it came to nothing. */
  isTold?: true
  /** What its answer must have, where it is read. */
  answer?: object
}

const text = { description: 'How I took these photographs' }
const communityId = '10'

const changes: Readonly<Record<string, Change>> = {
  'a like': { send: likeMedium('7'), look: (state) => getMediaById(state, '7')?.liked },
  'a reaction': {
    send: reactToMedium('7', 'emotional'),
    look: (state) => getMediaById(state, '7')?.reactions?.emotional,
  },
  'a follow': { send: followUser('1'), look: (state) => getUserById(state, '1')?.following },
  'a photo for a collection': {
    send: addToCollection('7', '4'),
    look: (state) => getMediaById(state, '7')?.collection_ids,
  },
  'a place at a meetup': {
    send: { type: MEETUPEVENTS_JOIN, id: '3' },
    look: (state) => getMeetupEventById(state, '3')?.joined,
    isTold: true,
  },
  'a report': {
    send: { type: USER_REPORT, id: '9' },
    look: (state) => isUserReported(state, '9'),
    isTold: true,
  },
  'a deleted photo': {
    send: { type: MEDIA_DELETE, ids: ['7'] },
    look: (state) => getItems(state, 'myMedia'),
    isTold: true,
  },
  'a deleted collection': {
    send: { type: MY_COLLECTIONS_REMOVE, id: '4' },
    look: (state) => getItems(state, 'myCollections'),
    isTold: true,
  },
  'a deleted post': {
    send: { type: COMMUNITY_POSTS_REMOVE, id: '5', meta: { id: communityId } },
    look: (state) => getItems(state, 'communityPosts', communityId),
    isTold: true,
  },
  'a deleted comment': {
    send: { type: POST_COMMENTS_REMOVE, id: '8', meta: { id: '5' } },
    look: (state) => getItems(state, 'communityComments', '5'),
    isTold: true,
  },
  'a new collection': {
    send: {
      type: MY_COLLECTIONS_CREATE,
      payload: { title: 'Snow', description: null, private: true },
    },
    look: (state) => getItems(state, 'myCollections'),
    isTold: true,
    answer: { data: collection('snow') },
  },
  'a new comment': {
    send: {
      type: POST_COMMENTS_CREATE,
      post_id: '5',
      payload: { text: 'Nice', attachments: [] },
      meta: { id: '5' },
    },
    look: (state) => getPostById(state, '5')?.attributes?.comments_count,
    isTold: true,
    answer: { data: comment('9') },
  },
  'a new post': {
    send: {
      type: COMMUNITY_POSTS_CREATE_SUBMIT,
      id: communityId,
      communityId,
      body: { ...text, medium_ids: ['7'] },
    },
    look: (state) => [
      getActiveRouteName(state.nav),
      getSetting(state, 'isSubmittingPost') ?? false,
    ],
    isTold: true,
    answer: { data: post('6') },
  },
  'a better text of a post': {
    send: { type: COMMUNITY_POSTS_EDIT_SUBMIT, id: '5', communityId, body: text },
    look: (state) => getPostById(state, '5')?.attributes?.description,
    isTold: true,
    answer: { data: post('5', text) },
  },
  'a profile': {
    send: { type: ME_SAVE },
    look: (state) => [state.me.attributes.bio, isEdited(state.me)],
    isTold: true,
    answer: { data: { ...me, attributes: { ...me.attributes, bio: 'Hello' } } },
  },
  'a sign-in': {
    send: { type: AUTH_IN, email: 'ada@service.test', password: 'secret' },
    look: (state) => state.auth?.token,
    isTold: true,
    answer: { token: 'new', user_id: '1', new_user: false, data: me },
  },
}

/** With a profile that is being edited, and the form of a post in front. */
async function open(answer: (request: string) => Answer | Promise<never>) {
  const app = startApp({
    answer: (request) =>
      request.startsWith('GET')
        ? (known.find(([place]) => request.includes(place))?.[1] ?? 404)
        : answer(request),
    token: 'a',
  })
  for (const load of loads) app.dispatch(load)
  await app.settle()
  app.dispatch({ type: ME_CHANGE, field: 'bio', value: 'Hello' })
  app.dispatch(navigate('PostEdit'))
  await app.settle()
  app.requests.length = 0

  /** Of which kinds the messages were. */
  const said = new Set<string>()
  app.subscribe(() => {
    const { alerts, errors } = app.getState()
    for (const { type } of Object.values(alerts).flat()) said.add(type)
    const forms = [errors.auth, errors.me, errors.collections]
    for (const { error_messages = [], errors: fields = {} } of forms)
      if (error_messages.length || !isEmptyObject(fields)) said.add('error')
  })
  return { ...app, said }
}

test.each(Object.entries(changes))(
  '%s that fails leaves all as it was, and can be sent again',
  async (_, { send, look, isTold, answer }) => {
    const cases = { ...faults, ...(answer && emptyAnswers) }
    for (const [fault, { give }] of Object.entries(cases)) {
      let reply = give
      const app = await open(() => reply())
      const before = look(app.getState())
      app.dispatch(send)
      await app.settle(40_000)
      const changes = app.requests.filter((request) => !request.startsWith('GET'))
      expect([fault, look(app.getState()), [...app.said], changes.length]).toEqual([
        fault,
        before,
        isTold ? ['error'] : [],
        1,
      ])

      reply = () => answer ?? 204
      app.dispatch(send)
      await app.settle(2000)
      expect([fault, look(app.getState())]).not.toEqual([fault, before])
    }
  },
)

const { 'a sign-in': signIn, ...ofMembers } = changes
const sends: [string, Action][] = [
  ...Object.entries(ofMembers).map(([name, { send }]): [string, Action] => [name, send]),
  ['better tags', { type: TAGS_ADD, ids: ['7'], tags: ['sea'] }],
]

test.each(sends)(
  '%s that finds the session ended leads to the sign-in, says why, and leads back',
  async (_, send) => {
    const answers: Answer[] = [Response.json({ error_messages: ['Who?'] }, { status: 401 })]
    const app = await open((request) =>
      request.includes('/sign_in') ? signIn!.answer! : (answers.shift() ?? 204),
    )
    const text = 'You’ve been signed out. Please sign in and try again.'
    const look = () => {
      const { nav, alerts } = app.getState()
      return [getActiveRouteName(nav), Object.values(alerts).flat()]
    }
    app.dispatch(send)
    await app.settle(2000)
    expect(look()).toEqual(['Signup', [{ text, type: 'error' }]])

    app.dispatch(signIn!.send)
    await app.settle()
    expect(look()).toEqual(['PostEdit', []])
  },
)

const refused = Response.json({ error_messages: ['No.'] }, { status: 422 })

test('a refusal stays on screen while people do something else', async () => {
  const app = await open((request) => (request.startsWith('DELETE') ? refused : 204))
  for (const change of ['a deleted comment', 'a report']) {
    app.dispatch(changes[change]!.send)
    await app.settle()
  }
  expect(getAlerts(app.getState(), 'global')).toEqual([{ text: 'No.', type: 'error' }])
})

const toldChanges = Object.entries(changes).filter(([, { isTold }]) => isTold)

test.each(toldChanges)('of %s that is taken in the end, no refusal is left', async (_, change) => {
  const { send, answer = 204 } = change
  const answers: Answer[] = [refused, answer]
  const app = await open(() => answers.shift() ?? 404)
  for (const _try of [1, 2]) {
    app.dispatch(send)
    await app.settle(2500)
  }
  const { alerts, errors } = app.getState()
  expect(answers).toEqual([])
  expect(JSON.stringify({ alerts, errors })).not.toContain('No.')
})
