import {
  type Action,
  AUTH_OUT,
  BLOG_INFO_GET,
  CHALLENGE_INFO_GET,
  CHALLENGE_PHOTOGRAPHERS_GET,
  CHALLENGE_PRIZES_GET,
  CHALLENGE_WINNER_GET,
  COLLECTION_INFO_GET,
  COMMUNITY_POST_DETAIL_GET,
  getCollectionMedia,
  getCommunity,
  getUser,
  getUserMedia,
  getUserStatsGraphs,
  getUserStatsLeaderboard,
  getUserStatsLiveViews,
  getUserStatsOverview,
  getUserStatsTopics,
  MEETUPEVENTS_INFO_GET,
  toAction,
} from '../../app/core/actions'
import { getCollectionById } from '../../app/state/collectionDetails'
import { lists } from '../../app/state/lists/lists'
import { type Answer, startApp } from '../app'

const id = '7'
const meta = { id, retry: true } as const

const pages = Object.values(lists).map(({ get }) => toAction(get, { meta }))
const records: readonly Action[] = [
  { type: BLOG_INFO_GET, id },
  { type: CHALLENGE_INFO_GET, id },
  { type: CHALLENGE_PHOTOGRAPHERS_GET, id },
  { type: CHALLENGE_PRIZES_GET, id },
  { type: CHALLENGE_WINNER_GET, id },
  { type: COLLECTION_INFO_GET, id },
  { type: COMMUNITY_POST_DETAIL_GET, id },
  { type: MEETUPEVENTS_INFO_GET, id },
  getCommunity(id),
  getUser(id),
  getUserStatsGraphs(id),
  getUserStatsLeaderboard(id),
  getUserStatsLiveViews(id),
  getUserStatsOverview(id),
  getUserStatsTopics(id),
]

// What becomes of lists when a session ends is told beside the lists.
test.each<[string, Answer | (() => Promise<never>), readonly Action[]]>([
  [
    'a refusal with texts',
    Response.json({ error_messages: ['No.'] }, { status: 422 }),
    [...pages, ...records],
  ],
  ['a fault of the service', 500, [...pages, ...records]],
  ['a lost connection', 'no connection', [...pages, ...records]],
  ["a body that isn't JSON", new Response('<html>'), [...pages, ...records]],
  ['an answer without a record', {}, [...pages, ...records]],
  ['an answer with nothing but broken records', { data: [null] }, [...pages, ...records]],
  [
    'a list that makes no sense',
    { data: [{ id, attributes: { main_color: 1 } }] },
    [getUserMedia(id), getCollectionMedia(id)],
  ],
  ['half a minute of silence', () => new Promise(() => {}), [...pages, ...records]],
  [
    'a session that has ended',
    Response.json({ error_messages: ['Who?'] }, { status: 401 }),
    records,
  ],
])('no screen waits for ever after %s', async (_, answer, gets) => {
  const app = startApp({ answer, token: 'a' })
  for (const get of gets) app.dispatch(get)
  await app.settle(30_000)
  const ends = gets.map(({ type }) => type.replace(/get$/, 'fail'))
  expect(app.actions.map(({ type }) => type)).toEqual(expect.arrayContaining(ends))
})

test('a record that comes for somebody else is read again for who is there now', async () => {
  const answers: ((answer: Answer) => void)[] = []
  const answer = () => new Promise<Answer>((resolve) => answers.push(resolve))
  const app = startApp({ answer, token: 'a' })
  app.dispatch({ type: COLLECTION_INFO_GET, id })
  app.dispatch({ type: AUTH_OUT, noReq: true })
  answers[0]?.({ data: { id, attributes: { title: 'Private' } } })
  await app.settle()
  expect(getCollectionById(app.getState(), id)).toBeUndefined()

  answers[1]?.({ data: { id, attributes: { title: 'Public' } } })
  await app.settle()
  expect(getCollectionById(app.getState(), id)?.title).toBe('Public')
})
