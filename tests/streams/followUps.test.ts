import {
  type Action,
  CHALLENGE_INFO_GET,
  getBlogs,
  getMeetupUsers,
  getNotifications,
  getUserMedia,
} from '../../app/core/actions'
import { startApp } from '../app'
import { medium, page, user } from '../state/samples'

const notification = (kind: string, ...ids: (string | null)[]) => ({
  id: kind,
  type: 'notifications',
  attributes: { kind },
  meta: { actors: { data: ids.map((id) => ({ id })) } },
})
const article = (id: string, medium_id: string | null) => ({ id, attributes: { medium_id } })

test.each<[string, Action, object, string[]]>([
  [
    'followers of the user',
    getNotifications(),
    page([
      notification('follow', '4'),
      notification('like', '5'),
      notification('follow', '8', null),
    ]),
    ['GET /api/v2/users/bulk?ids[]=4&ids[]=8'],
  ],
  [
    'people who attend a meetup',
    getMeetupUsers('3'),
    page([user('4'), user('8')]),
    ['GET /api/v2/users/bulk?ids[]=4&ids[]=8'],
  ],
  [
    'covers of articles',
    getBlogs(),
    page([article('1', '4'), article('2', null), article('3', '8')]),
    ['GET /api/v3/media/bulk?ids=4,8'],
  ],
  ['no covers where there are none', getBlogs(), page([article('1', null)]), []],
  [
    'figures of media',
    getUserMedia('1'),
    page([medium('4'), medium('8')]),
    ['GET /api/v3/stats/media?ids[]=4&ids[]=8'],
  ],
  [
    'stories for visitors of a challenge',
    { type: CHALLENGE_INFO_GET, id: '401' },
    { data: { id: '401', attributes: {} } },
    ['GET /api/v2/users/bulk?ids[]=7&ids[]=8&ids[]=9', 'GET /api/v3/media/bulk?ids=10002'],
  ],
])('%s are asked for in one go', async (_, get, answer, more) => {
  const answers = [answer]
  const app = startApp({ answer: () => answers.shift() ?? 404 })
  app.dispatch(get)
  await app.settle()
  expect(app.requests.slice(1)).toEqual(more)
})
