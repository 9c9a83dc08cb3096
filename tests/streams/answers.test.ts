import {
  type Action,
  getCommunityPosts,
  getPostComments,
  getUserMedia,
  popularSearch,
} from '../../app/core/actions'
import { getCommentById } from '../../app/state/community/commentDetails'
import { getPostById } from '../../app/state/community/postDetails'
import type { KeyedListKey } from '../../app/state/lists/list'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { type Answer, startApp } from '../app'
import { comment, flatUser, medium, page, post } from '../state/samples'

async function load(get: Action, answer: Answer) {
  const app = startApp({
    answer: (request) => (request.includes('/5/') || request.includes('=5') ? answer : 404),
  })
  app.dispatch(get)
  await app.settle()
  return app.getState()
}

describe.each([null, undefined])('what is %s does no harm', (nothing) => {
  const loose = { author: nothing, highlighted_comment: nothing, highlighted_commenters: nothing }

  test.each<[KeyedListKey, Action, object]>([
    ['userMedia', getUserMedia('5'), medium('7', { user: nothing, tags: nothing })],
    ['communityPosts', getCommunityPosts('5'), post('7', { ...loose, media: nothing })],
    [
      'communityPosts',
      getCommunityPosts('5'),
      { ...post('7'), attributes: { media: [nothing, { id: '9', attributes: nothing }] } },
    ],
    [
      'communityPosts',
      getCommunityPosts('5'),
      post('7', { highlighted_comment: { id: '9', attributes: nothing } }),
    ],
    [
      'communityComments',
      getPostComments('5'),
      comment('7', { author: nothing, attachments: nothing, highlighted_reply: nothing }),
    ],
    [
      'communityComments',
      getPostComments('5'),
      comment('7', { highlighted_reply: { id: '9', attributes: nothing } }),
    ],
  ])('in %s', async (key, get, record) => {
    const state = await load(get, page([{ ...record, meta: nothing }]))
    expect(getItems(state, key, '5')).toEqual(['7'])
    expect(state[key]['5']?.failed).toBe(false)
  })
})

test('ids that come as numbers are the same as texts', async () => {
  const body = page([
    post('7', {
      media: [medium('8', { user: flatUser('2'), collection_ids: ['4', '6'] })],
      highlighted_comment: comment('9'),
    }),
  ])
  const look = async (answer: Answer) => {
    const state = await load(getCommunityPosts('5'), answer)
    return [
      getItems(state, 'communityPosts', '5'),
      getPostById(state, '7'),
      getMediaById(state, '8'),
      getCommentById(state, '9'),
    ]
  }
  const numbers = JSON.parse(JSON.stringify(body).replace(/"(\d+)"/g, '$1'))
  expect(numbers.data[0].id).toBe(7)
  expect(await look(numbers)).toEqual(await look(body))
  expect(await look(numbers)).not.toContain(undefined)
})

test('a trending search that names nothing is left out', async () => {
  const sea = { query: 'sea', image: 'https://pictures.test/sea.jpg' }
  const app = startApp({ answer: page([{ ...sea, query: null }, sea, { ...sea, query: '' }]) })
  app.dispatch(popularSearch())
  await app.settle()
  expect(getItems(app.getState(), 'popularSearch')).toEqual([sea])
})

test('a broken record takes no others with it', async () => {
  const state = await load(getUserMedia('5'), page([medium('1'), null, { id: '2' }, medium('3')]))
  expect(getItems(state, 'userMedia', '5')).toEqual(['1', '3'])
})
