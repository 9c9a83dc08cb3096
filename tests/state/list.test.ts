import { omitBy } from 'es-toolkit'
import {
  type Action,
  AUTH_OK,
  AUTH_OUT,
  addToCollection,
  CHALLENGE_MEDIA_LOAD,
  COLLECTION_MEDIA_LOAD,
  COMMUNITY_POSTS_FOLLOWED_LOAD,
  COMMUNITY_POSTS_LOAD,
  COMMUNITY_POSTS_PINNED_LOAD,
  COMMUNITY_POSTS_REMOVE,
  CONNECTION_CHANGE,
  FLUSH,
  FOLLOWING_MEDIA_LOAD,
  followUser,
  getMeLikes,
  LIST_WAIT,
  likeMedium,
  ME_LIKES_ADD,
  ME_LIKES_FAIL,
  ME_LIKES_GET,
  ME_LIKES_LOAD,
  ME_LIKES_REMOVE,
  MEDIA_BLOCK,
  MEDIA_DELETE,
  MEDIA_UNBLOCK,
  MY_MEDIA_DELETED,
  MY_MEDIA_LOADED,
  POPULAR_SEARCH_LOAD,
  REHYDRATE,
  refreshMeLikes,
  removeFromCollection,
  retryLater,
  toAction,
  UPLOAD_DONE,
  USER_BLOCK,
  USER_POSTS_LOAD,
  USER_UNBLOCK,
} from '../../app/core/actions'
import type { AppState } from '../../app/state'
import { type ListRow, lists } from '../../app/state/lists/lists'
import {
  type AnyListKey,
  canLoadMore,
  getItems,
  getList,
  getRequesting,
  nextPage,
} from '../../app/state/lists/listView'
import { savedKeys } from '../../app/state/saved'
import { after, currentUser, flatUser, medium, page, post, user } from './samples'

const media = (...ids: string[]) => ids.map((id) => medium(id))
const likes = (number: number, ...ids: string[]): Action & { type: typeof ME_LIKES_LOAD } => ({
  type: ME_LIKES_LOAD,
  meta: {},
  payload: page(media(...ids), number),
})
const fail: Action = { type: ME_LIKES_FAIL, meta: {}, redirect: null }
const wait: Action = { type: LIST_WAIT, get: ME_LIKES_GET, isWaiting: true }
const connect = (payload: boolean): Action => ({ type: CONNECTION_CHANGE, payload })

const show = (state: AppState, key: AnyListKey, id?: string) => getItems(state, key, id).join('')

test.each<[string, Action[], items: string, next: number, 'ready' | 'loading' | 'idle']>([
  ['is empty at first', [], '', 1, 'ready'],
  ['waits for its first page', [wait, getMeLikes()], '', 1, 'loading'],
  ['does not wait for a page it holds', [likes(1, 'a'), getMeLikes()], 'a', 2, 'ready'],
  ['waits for its next page', [likes(1, 'a'), wait, getMeLikes(2)], 'a', 2, 'loading'],
  ['shows its pages in order', [likes(2, 'c'), likes(1, 'a', 'b')], 'abc', 3, 'ready'],
  [
    'stays where it is when new items push others onto its next page',
    [likes(1, 'a', 'b', 'c'), likes(2, 'd', 'e'), likes(1, 'n', 'a', 'b')],
    'nabcde',
    3,
    'ready',
  ],
  [
    'loses what was deleted elsewhere, so that others came up',
    [likes(1, 'a', 'b', 'c'), likes(2, 'd', 'e'), likes(1, 'a', 'b', 'd')],
    'abde',
    3,
    'ready',
  ],
  [
    'gets what came up to its last page',
    [likes(1, 'a', 'b'), likes(2, 'c', 'd'), likes(2, 'd', 'e')],
    'abcde',
    3,
    'ready',
  ],
  [
    'goes on after its first page when nobody knows what lies between that and the next',
    [likes(1, 'a'), likes(2, 'b'), likes(1, 'c')],
    'c',
    2,
    'ready',
  ],
  [
    'looks for its first page when all it held was dropped',
    [likes(1, 'a'), likes(2, 'b'), { ...getMeLikes(1), refreshData: true }],
    '',
    1,
    'ready',
  ],
  [
    'stays as it is while it is refreshed',
    [likes(1, 'a'), likes(2, 'b'), refreshMeLikes()],
    'ab',
    3,
    'ready',
  ],
  [
    'has only what is new after a refresh, and what was added meanwhile',
    [
      likes(1, 'a'),
      likes(2, 'b'),
      { type: ME_LIKES_ADD, id: 'c' },
      refreshMeLikes(),
      { type: ME_LIKES_ADD, id: 'd' },
      { ...likes(1, 'a'), userRefresh: true },
    ],
    'da',
    2,
    'ready',
  ],
  [
    'shows what was added first, and once',
    [likes(1, 'a', 'b'), { type: ME_LIKES_ADD, id: 'b' }],
    'ba',
    2,
    'ready',
  ],
  [
    'can be added to before it has loaded',
    [
      { type: ME_LIKES_ADD, id: 'a' },
      { type: ME_LIKES_ADD, id: 'b' },
    ],
    'ba',
    1,
    'ready',
  ],
  [
    'loses what was removed',
    [likes(1, 'a', 'b'), likes(2, 'a'), { type: ME_LIKES_REMOVE, id: 'a' }],
    'b',
    3,
    'ready',
  ],
  ['stops after a failure', [likes(1, 'a'), fail, getMeLikes(2)], 'a', 2, 'idle'],
  ['goes on when a page comes after all', [fail, likes(1, 'a')], 'a', 2, 'ready'],
  ['rests while offline', [likes(1, 'a'), connect(false)], 'a', 2, 'idle'],
  [
    'did not fail when there was no connection',
    [connect(false), fail, connect(true)],
    '',
    1,
    'ready',
  ],
  [
    'rests while its page waits to be asked for again',
    [getMeLikes(), fail, retryLater(getMeLikes())],
    '',
    1,
    'idle',
  ],
  ['ends with its last page', [likes(9, 'a')], 'a', 10, 'idle'],
  [
    'takes an answer without page numbers for all there is',
    [{ type: ME_LIKES_LOAD, meta: {}, payload: { data: media('a') } }],
    'a',
    2,
    'idle',
  ],
  ['is empty for the next person', [likes(1, 'a'), { type: AUTH_OUT }], '', 1, 'ready'],
  ['is empty after a reset', [likes(1, 'a'), { type: FLUSH }], '', 1, 'ready'],
])('a list %s', (_, actions, items, next, status) => {
  const state = after(actions)

  expect(show(state, 'myLikes')).toBe(items)
  expect(nextPage(state, 'myLikes')).toBe(next)
  expect(canLoadMore(state, 'myLikes')).toBe(status === 'ready')
  expect(getRequesting(state, 'myLikes')).toBe(status === 'loading')
})

test('uploads come first in the own media, and deleted ones leave them', () => {
  const state = after([
    { type: MY_MEDIA_LOADED, meta: {}, payload: page(media('a', 'b', 'c'), 1, 3) },
    { type: UPLOAD_DONE, ids: ['d'], payload: { id: 'd', name: 'd.jpg' } },
    { type: MEDIA_DELETE, ids: ['a', 'c'] },
  ])
  expect(show(state, 'myMedia')).toBe('db')
  expect(getList(state, 'myMedia').pagination.total_results).toBe(2)
})

test('each collection has a list of its own', () => {
  const load = (id: string, ...ids: string[]): Action => ({
    type: COLLECTION_MEDIA_LOAD,
    meta: { id },
    payload: page(media(...ids)),
  })
  const state = after([
    load('1', 'a'),
    load('2', 'a', 'b'),
    // Any text can come out of a link.
    load('constructor', 'c'),
    addToCollection('d', '1'),
    removeFromCollection('a', '2'),
  ])
  expect(['1', '2', '3', 'constructor'].map((id) => show(state, 'collectionMedia', id))).toEqual([
    'da',
    'b',
    '',
    'c',
  ])
})

test('a deleted post leaves the lists that hold it, and no others', () => {
  const load = (
    type:
      | typeof COMMUNITY_POSTS_LOAD
      | typeof USER_POSTS_LOAD
      | typeof COMMUNITY_POSTS_PINNED_LOAD
      | typeof COMMUNITY_POSTS_FOLLOWED_LOAD,
    id: string,
    ...ids: string[]
  ): Action => ({
    type,
    meta: { id },
    payload: page(ids.map((id) => post(id))),
  })
  const before = after([
    load(COMMUNITY_POSTS_LOAD, 'town', 'a', 'b'),
    load(COMMUNITY_POSTS_PINNED_LOAD, 'town', 'b'),
    load(COMMUNITY_POSTS_FOLLOWED_LOAD, 'town', 'a'),
    load(USER_POSTS_LOAD, 'author', 'a', 'c'),
    load(USER_POSTS_LOAD, 'other', 'b'),
  ])
  const state = after([{ type: COMMUNITY_POSTS_REMOVE, id: 'a', meta: { id: 'town' } }], before)

  const total = (key: 'communityPosts' | 'communityPostsFollowed' | 'userPosts', id: string) => [
    show(state, key, id),
    getList(state, key, id).pagination.total_results,
  ]
  expect(total('communityPosts', 'town')).toEqual(['b', 1])
  expect(total('communityPostsFollowed', 'town')).toEqual(['', 0])
  expect(total('userPosts', 'author')).toEqual(['c', 1])
  expect(state.communityPostsPinned).toBe(before.communityPostsPinned)
  expect(Object.keys(state.userPosts)).toEqual(['author', 'other'])
})

test('whoever follows someone else gets another feed', () => {
  const feed: Action = { type: FOLLOWING_MEDIA_LOAD, meta: {}, payload: page(media('a')) }
  expect(show(after([feed, { ...followUser('1'), undo: true }]), 'followingMedia')).toBe('')
})

test('blocked and deleted media, and what blocked people made, are left out, but not posts with the same ids', () => {
  const posts = [post('1'), post('5', { author: user('8') })]
  const state = after([
    likes(1, '1', '2', '4'),
    { type: ME_LIKES_LOAD, meta: {}, payload: page([medium('3', { user: flatUser('8') })], 2) },
    { type: COMMUNITY_POSTS_LOAD, meta: { id: 'town' }, payload: page(posts) },
    { type: MEDIA_BLOCK, id: '1' },
    { type: MY_MEDIA_DELETED, ids: ['4'] },
    { type: USER_BLOCK, id: '8' },
  ])
  expect(show(state, 'myLikes')).toBe('2')
  expect(show(state, 'communityPosts', 'town')).toBe('1')

  const unblocked = after(
    [
      { type: MEDIA_UNBLOCK, id: '1' },
      { type: USER_UNBLOCK, id: '8' },
    ],
    state,
  )
  expect(show(unblocked, 'myLikes')).toBe('123')
  expect(show(unblocked, 'communityPosts', 'town')).toBe('15')
})

test('whoever signs in after somebody who has blocked them still sees their own work', () => {
  const auth = { id: '8', token: 'a', expires: '', providerId: 0 }
  const payload = { ...currentUser({ max: 9, remaining: 9 }), id: '8' }
  const own = page([medium('3', { user: flatUser('8') })])
  const before = after([
    { type: USER_BLOCK, id: '8' },
    { type: CHALLENGE_MEDIA_LOAD, meta: { id: '1' }, payload: own },
    { type: AUTH_OUT },
  ])
  expect(show(before, 'challengeMedia', '1')).toBe('')

  const signIn: readonly Action[] = [
    { type: AUTH_OK, auth, payload },
    { type: MY_MEDIA_LOADED, meta: {}, payload: own },
    { type: USER_POSTS_LOAD, meta: { id: '8' }, payload: page([post('5', { author: user('8') })]) },
  ]
  const state = after(signIn, before)
  expect(show(state, 'challengeMedia', '1')).toBe('3')
  expect(show(state, 'myMedia')).toBe('3')
  expect(show(state, 'userPosts', '8')).toBe('5')
})

test('a list that shows the same is the identical list', () => {
  const searches = () => [{ query: 'sea', image: 'https://service.test/sea.jpg' }]
  let state = after([
    likes(1, 'a', 'b'),
    likes(2, 'c'),
    { type: POPULAR_SEARCH_LOAD, meta: {}, payload: page(searches()) },
  ])
  const look = () => [
    getItems(state, 'myLikes'),
    getItems(state, 'popularSearch'),
    getItems(state, 'myMedia'),
    getItems(state, 'userLikes', '1'),
    getItems(state, 'curatedMedia'),
  ]
  const seen = look()

  const changes: Action[] = [
    likeMedium('a'),
    { type: MEDIA_BLOCK, id: 'z' },
    likes(1, 'a', 'b'),
    getMeLikes(3),
    likes(3, 'c'),
    { type: POPULAR_SEARCH_LOAD, meta: {}, payload: page(searches(), 2) },
    connect(false),
  ]
  for (const action of changes) {
    state = after([action], state)
    look().forEach((items, place) => {
      expect(items).toBe(seen[place])
    })
  }
})

test('a saved list comes back without the marks of its last request, and not without its records', () => {
  const saved = after([
    { type: MY_MEDIA_LOADED, meta: {}, payload: page(media('a')) },
    { type: POPULAR_SEARCH_LOAD, meta: {}, payload: page([{ query: 'sea', image: 'x' }]) },
    connect(false),
  ])
  const restart = (copy: object) =>
    after([{ type: REHYDRATE, payload: JSON.parse(JSON.stringify(copy)) }])

  const state = restart(saved)
  expect(show(state, 'myMedia')).toBe('a')
  expect(canLoadMore(state, 'myMedia')).toBe(true)

  const { media: _, ...withoutMedia } = saved
  for (const copy of [withoutMedia, { ...saved, media: {} }]) {
    expect(show(restart(copy), 'myMedia')).toBe('')
    expect(getItems(restart(copy), 'popularSearch')).toHaveLength(1)
  }
})

test.each([
  ['blogs', 'blogDetails'],
  ['challenges', 'challengeDetails'],
  ['collections', 'collectionDetails'],
  ['meetupEvents', 'meetupEventDetails'],
  ['myCommunities', 'communityDetails'],
  ['popularUsers', 'users'],
] as const)('saved %s come back only with all their records', (key, records) => {
  const list = { ...after([])[key], pages: { 1: ['a'], 2: ['b'] } }
  const restart = (copy?: object) =>
    after([{ type: REHYDRATE, payload: { [key]: list, [records]: copy } }])
  expect(show(restart({ groups: { a: { a: {} }, b: { b: {} } } }), key)).toBe('ab')
  expect(show(restart({ groups: { a: { a: {} } } }), key)).toBe('')
  expect(show(restart({}), key)).toBe('')
})

test('every list has a slice for its records, and is saved if it expires', () => {
  const rows: [key: string, row: ListRow][] = Object.entries(lists)
  const isHeld = ({ load }: ListRow) => {
    const payload = { data: [{ id: 'one', attributes: {} }] }
    const state = after([toAction(load, { payload, meta: { id: '1' } })])
    return JSON.stringify(omitBy(state, (_, key) => key in lists)).includes('"one"')
  }
  const keysOf = (isMeant: (row: ListRow) => unknown) =>
    rows.filter(([, row]) => isMeant(row)).map(([key]) => key)
  expect(keysOf((row) => !row.whole && !isHeld(row))).toEqual([])
  expect(savedKeys).toEqual(expect.arrayContaining(keysOf(({ expire }) => expire)))
})
