import { mapValues, uniq } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  AUTH_UPDATE,
  BLOG_INFO_GET,
  CHALLENGE_INFO_GET,
  CHALLENGE_PHOTOGRAPHERS_GET,
  CHALLENGE_PRIZES_GET,
  CHALLENGE_WINNER_GET,
  COLLECTION_INFO_GET,
  COMMUNITY_POST_DETAIL_GET,
  CONNECTION_CHANGE,
  curatedMedia,
  getCommunity,
  getMe,
  getUser,
  getUserMedia,
  getUserStatsGraphs,
  getUserStatsLeaderboard,
  getUserStatsLiveViews,
  getUserStatsOverview,
  getUserStatsTopics,
  MEDIA_GET,
  MEETUPEVENTS_INFO_GET,
  navigate,
  REHYDRATE,
  search,
  searchMore,
  searchUserMore,
  searchVideoMore,
  toAction,
} from '../../app/core/actions'
import type { RouteName } from '../../app/core/navigation/routes'
import type { AppState } from '../../app/state'
import { getCollectionById } from '../../app/state/collectionDetails'
import { getFormError } from '../../app/state/errors'
import { isFailed, type RecordKind } from '../../app/state/failed'
import { type ListRow, lists } from '../../app/state/lists/lists'
import { type AnyListKey, getItems, getListStatus, nextPage } from '../../app/state/lists/listView'
import type { LoadStatus } from '../../app/state/loadStatus'
import { results } from '../../app/state/search/searchResults'
import { getSpanChoice } from '../../app/state/stats/userStats'
import { isSignedIn } from '../../app/state/users/auth'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'
import { emptyAnswers, faults } from './faults'

const id = '7'
const meta = { id, retry: true } as const
const auth = { token: 'b', id: '2', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }

const rows: Readonly<Record<string, ListRow>> = lists
const ownerOf = (key: string) => (rows[key]?.keyed ? id : undefined)
const listKeys = [...Object.keys(rows), 'curatedMedia'] as AnyListKey[]

const firstPages = [
  ...Object.values(rows).map(({ get }) => toAction(get, { meta })),
  curatedMedia(),
  search('cats'),
]
const getNextPages = (state: AppState) => [
  ...Object.values(rows).map(({ get }) => toAction(get, { meta, page: 2 })),
  curatedMedia(String(nextPage(state, 'curatedMedia'))),
  searchMore('cats'),
  searchUserMore('cats'),
  searchVideoMore('cats'),
]
/** The pages of a healthy service, for those that count them as well as for those that go on from a time. */
function givePage(request: string) {
  const number = /page=2|seed=/.test(request) ? 2 : 1
  // `query` is for the list of trending searches.
  const record = { ...medium(String(number)), query: 'cats' }
  const { data, pagination } = page([record], number)
  const cursor = `2026-01-0${9 - number}T12:00:00Z`
  return { data, pagination: { ...pagination, cursor, more_data: true } }
}

/** The status of all lists and searches, and the number of items that each shows. */
const readPages = (state: AppState) => [
  ...listKeys.map((key) => {
    const items = getItems(state, key, ownerOf(key))
    return [key, getListStatus(state, key, ownerOf(key)), items.length]
  }),
  ...Object.entries(results).map(([key, { getStatus, getIds }]) => [
    key,
    getStatus(state),
    getIds(state).length,
  ]),
]
const allPages = (status: LoadStatus, count: number) =>
  [...listKeys, ...Object.keys(results)].map((key) => [key, status, count])

const kinds: Readonly<Record<RecordKind, Action>> = {
  blogs: { type: BLOG_INFO_GET, id },
  challenges: { type: CHALLENGE_INFO_GET, id },
  collections: { type: COLLECTION_INFO_GET, id },
  communities: getCommunity(id),
  media: { type: MEDIA_GET, id },
  meetupEvents: { type: MEETUPEVENTS_INFO_GET, id },
  posts: { type: COMMUNITY_POST_DETAIL_GET, id },
  users: getUser(id),
}
const sides = [
  getMe(),
  getUserStatsGraphs(id),
  getUserStatsOverview(id),
  getUserStatsLeaderboard(id),
  // The screen leaves these out if they fail.
  getUserStatsLiveViews(id),
  getUserStatsTopics(id),
  { type: CHALLENGE_PHOTOGRAPHERS_GET, id },
  { type: CHALLENGE_PRIZES_GET, id },
  { type: CHALLENGE_WINNER_GET, id },
] as const
const records = [...Object.values(kinds), ...sides]
/** Which of them have failed. */
const readRecords = (state: AppState) => ({
  ...mapValues(kinds, (_, kind) => isFailed(state, kind, id)),
  me: !!getFormError(state, 'me').error_messages?.length,
  overview: !!getSpanChoice(state, id, 'overview').hasFailed,
  leaderboard: !!getSpanChoice(state, id, 'leaderboard').hasFailed,
})

const all = <Key extends string, Value>(keys: Readonly<Record<Key, unknown>>, value: Value) =>
  mapValues(keys, () => value)

/** Silence ends after half a minute, and three kinds of results are searched for one after the other. */
const LONG = 100_000

describe.each(Object.entries({ ...faults, ...emptyAnswers }))(
  'after %s',
  (_, { give, mayPass }) => {
    async function open() {
      let answer: (request: string) => Answer | Promise<never> = give
      const app = startApp({ answer: (request) => answer(request), token: 'a' })
      const ask = async (gets: readonly Action[], next: typeof answer) => {
        answer = next
        for (const get of gets) app.dispatch(get)
        await app.settle(LONG)
        return app.getState()
      }
      return { ...app, ask }
    }

    test('each list and search says that it failed, keeps what it has, and can go on', async () => {
      const app = await open()
      expect(readPages(await app.ask(firstPages, give))).toEqual(allPages('failed', 0))
      expect(app.requests).toEqual(uniq(app.requests))

      expect(readPages(await app.ask(firstPages, givePage))).toEqual(allPages('ready', 1))
      const next = getNextPages(app.getState())
      app.requests.length = 0
      expect(readPages(await app.ask(next, give))).toEqual(allPages('failed', 1))
      expect(app.requests).toEqual(uniq(app.requests))

      // After a fault of the service, the next sign of a connection repeats the request.
      const again = mayPass ? [{ type: CONNECTION_CHANGE, payload: true } as const] : next
      expect(readPages(await app.ask(again, givePage))).toEqual(allPages('ready', 2))
    })

    test('each record says that it failed, and comes when it is asked for again', async () => {
      const app = await open()
      const failed = readRecords(await app.ask(records, give))
      expect(failed).toEqual(all(failed, true))
      expect(app.requests).toEqual(uniq(app.requests))
      const loaded = readRecords(await app.ask(records, () => ({ data: medium(id) })))
      expect(loaded).toEqual(all(loaded, false))
      expect(isSignedIn(app.getState())).toBe(true)
    })
  },
)

test.each<[RouteName, RecordKind]>([
  ['Blog', 'blogs'],
  ['Challenge', 'challenges'],
  ['Media', 'media'],
  ['MeetupEvent', 'meetupEvents'],
  ['PostDetail', 'posts'],
  ['User', 'users'],
])('a session that has ended leaves nobody waiting on the screen %s', async (route, kind) => {
  const answer = Response.json({ error_messages: ['Who?'] }, { status: 401 })
  const app = startApp({ answer, token: 'a' })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch({ type: AUTH_UPDATE, auth })
  app.dispatch(navigate(route, { id }))
  await app.settle(3000)
  expect(isFailed(app.getState(), kind, id)).toBe(true)
})

test('a page that makes no sense fails, and leaves the state as it was', async () => {
  const app = startApp({ answer: { data: [{ id, attributes: { main_color: 1 } }] } })
  app.dispatch(getUserMedia(id))
  await app.settle()
  expect(getListStatus(app.getState(), 'userMedia', id)).toBe('failed')
  expect(getItems(app.getState(), 'userMedia', id)).toEqual([])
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
