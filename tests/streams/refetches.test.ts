/*
 * Checks that a paged list stays complete when an item goes between two page loads. A row names a
 * list, its address, a sample maker, the action that loads a page and the one that removes item 1.
 * The test keeps a small server list that shrinks on removal, loads page 1, removes the item,
 * loads page 2 and reads the result back from the state.
 */
import {
  type Action,
  COMMUNITY_POSTS_REMOVE,
  getCollectionMedia,
  getCommunityPosts,
  getMeLikes,
  getMyCollections,
  getPostComments,
  MEDIA_DELETE,
  MEDIA_LIKE_CHANGE,
  MY_COLLECTIONS_REMOVE,
  myMedia,
  POST_COMMENTS_REMOVE,
  removeFromCollection,
} from '../../app/core/actions'
import type { KeyedListKey, PlainListKey } from '../../app/state/lists/list'
import { getItems } from '../../app/state/lists/listView'
import { startApp } from '../app'
import { collection, comment, medium, page, post } from '../state/samples'

type Row = [
  PlainListKey | KeyedListKey,
  string,
  (id: string) => object,
  (page?: number) => Action,
  Action,
  string?,
]

test.each<Row>([
  [
    'communityPosts',
    '/api/v3/posts?',
    post,
    (number) => getCommunityPosts('10', number),
    { type: COMMUNITY_POSTS_REMOVE, id: '1', meta: { id: '10' } },
    '10',
  ],
  [
    'communityComments',
    '/posts/5/comments',
    comment,
    (number) => getPostComments('5', number),
    { type: POST_COMMENTS_REMOVE, id: '1', meta: { id: '5' } },
    '5',
  ],
  ['myMedia', '/me/media?', medium, myMedia, { type: MEDIA_DELETE, ids: ['1'] }],
  [
    'myLikes',
    '/me/likes',
    (id) => medium(id, { liked: true }),
    getMeLikes,
    { type: MEDIA_LIKE_CHANGE, id: '1' },
  ],
  [
    'myCollections',
    '/me/collections',
    collection,
    getMyCollections,
    { type: MY_COLLECTIONS_REMOVE, id: '1' },
  ],
  [
    'collectionMedia',
    '/collections/5/media?',
    medium,
    (number) => getCollectionMedia('5', number),
    removeFromCollection('1', '5'),
    '5',
  ],
])(
  'nothing is skipped in %s after one has gone',
  async (...[key, address, make, get, remove, id]) => {
    let all = ['1', '2', '3', '4', '5']
    const answer = (request: string) => {
      if (request.startsWith('DELETE')) {
        all = all.slice(1)
        return key === 'collectionMedia' ? { data: collection('5') } : 204
      }
      if (!request.includes(address)) return 404
      const number = Number(/[?&]page=(\d)/.exec(request)?.[1] ?? 1)
      // Two items make a page. Before the removal page 2 holds 3 and 4; after it 4 and 5, since 3
      // has moved up to page 1.
      return page(all.slice(2 * number - 2, 2 * number).map(make), number, 9)
    }
    const app = startApp({ answer, token: 'a' })
    for (const action of [get(), remove, get(2)]) {
      app.dispatch(action)
      await app.settle()
    }
    // Merely joining the pages as they came would give 2, 4 and 5. Item 3 appears only if the
    // first page is read again after the removal.
    expect(getItems(app.getState(), key, id)).toEqual(['2', '3', '4', '5'])
  },
)
