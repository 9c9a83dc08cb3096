import { isEqual, isPlainObject } from 'es-toolkit'
import {
  type Action,
  AUTH_IN,
  AUTH_OUT,
  alertError,
  COLLECTION_INFO_GET,
  curatedMedia,
  getCommunityPostMulti,
  getMeetupPage,
  getMeWithEverything,
  getMonthlyStats,
  getSingleMedia,
  getUser,
  getUsers,
  getUserWithAll,
  getYearInReview,
  homeFilterChange,
  MEDIA_GET_MULTI,
  MEETUPEVENTS_CHECKIN_SUBMIT,
  MEETUPEVENTS_TICKET_GET,
  MY_COLLECTIONS_CREATE,
  MY_MILESTONE_SET,
  MY_STATS_LOADED,
  openToggle,
  search,
  toAction,
  USER_REPORT,
} from '../../app/core/actions'
import type { Id } from '../../app/core/api'
import { configStream } from '../../app/core/config'
import { createStore } from '../../app/core/store'
import { type AppState, reducer } from '../../app/state'
import { lists } from '../../app/state/lists/lists'
import { streamRegistry } from '../../app/streams'
import { MAYA, startService } from '../backend/service'

jest.mock('../../app/core/analytics/report', () => ({ report: () => {} }))

const { ask, list } = startService()

let pending = 0
const { fetch } = globalThis
globalThis.fetch = async (...call) => {
  pending++
  try {
    const answer = await fetch(...call)
    // The body of an answer arrives after its headers.
    await answer.clone().arrayBuffer()
    return answer
  } finally {
    pending--
  }
}

/** The app against the real service. */
async function start() {
  configStream.next((await ask('GET /remote-config')).json)
  const { rehydrate, ...streams } = streamRegistry
  const store = createStore(reducer, streams)
  const until = async (isTrue: () => unknown) => {
    while (!isTrue()) await new Promise(setImmediate)
  }
  return {
    ...store,
    until,
    /** Waits for all answers, and for the requests that follow from them. */
    async load(...actions: readonly Action[]) {
      for (const action of actions) store.dispatch(action)
      let idle = 0
      await until(() => {
        idle = pending ? 0 : idle + 1
        return idle > 200
      })
    },
  }
}

/** Slices that belong to the device, wait there for their owner, or are the same for everyone. */
const lasting: readonly (keyof AppState)[] = [
  'blockedMedia',
  'blockedUsers',
  'deletedMedia',
  'downloads',
  'nav',
  'network',
  'networkInfo',
  'settings',
  'tags',
  'uploads',
  'window',
]
/** Figures and times differ from one moment to the next. */
const passing = /expires|image_views|_count/

const isEmpty = (value: unknown) => !value || isEqual(value, {})

/** The places where `value` has something that `others` don't see there. */
function findTraces(value: unknown, others: unknown, place: string): string[] {
  if (isEmpty(value) || isEqual(value, others) || passing.test(place)) return []
  if (!isPlainObject(value) || !isPlainObject(others)) return [`${place}: ${JSON.stringify(value)}`]
  return Object.entries(value).flatMap(([field, part]) =>
    findTraces(part, others[field], `${place}.${field}`),
  )
}

test('nothing of one person reaches the next', async () => {
  const first = async (path: string) => (await list(path, MAYA))[0]?.id
  const hidden = (await list('/api/v2/me/collections', MAYA)).find(
    ({ attributes }) => attributes.private,
  ).id
  const community = await first('/api/v3/me/communities')
  const post = await first(`/api/v3/posts?community_id=${community}`)
  const ids = {
    users: '1',
    collections: hidden,
    challenges: await first('/api/v3/challenges'),
    events: await first('/api/v3/events/upcoming'),
    posts: post,
    comments: await first(`/api/v3/posts/${post}/comments`),
    media: await first('/api/v3/users/1/media/recent'),
    community_id: community,
    author_id: '1',
  }
  const pages = Object.values(lists).map(({ get, path }) => {
    const owner = /(\w+)[/=]:id/.exec(path)?.[1] as keyof typeof ids | undefined
    return toAction(get, { meta: owner ? { id: ids[owner] } : {} })
  })
  const records = [
    curatedMedia(),
    getSingleMedia(ids.media),
    getUserWithAll('1'),
    getMeetupPage(ids.events),
    { type: COLLECTION_INFO_GET, id: hidden },
  ] as const

  const app = await start()
  await new Promise<void>((onSuccess) =>
    app.dispatch({ type: AUTH_IN, email: MAYA, password: 'secret-word', onSuccess }),
  )
  await app.load(
    ...pages,
    ...records,
    getMeWithEverything(),
    getCommunityPostMulti(post),
    getMonthlyStats(),
    getYearInReview(),
    getUser('nobody'),
    homeFilterChange('following'),
    openToggle('collect'),
    alertError('global', 'Yours alone', 0),
    { type: MY_MILESTONE_SET, meta: { milestoneType: 'views', value: 1000 } },
    { type: MY_STATS_LOADED, meta: { metric: 'views' }, payload: 9 },
    { type: MY_COLLECTIONS_CREATE, payload: { title: '', description: null, private: true } },
    { type: MEETUPEVENTS_TICKET_GET, id: ids.events },
    { type: MEETUPEVENTS_CHECKIN_SUBMIT, id: ids.events, body: { ticket_token: 'x' } },
    { type: USER_REPORT, id: '2' },
  )
  app.dispatch(search('river'))
  const isFound = () => {
    const { photos, videos, users } = app.getState().search.found['river'] ?? {}
    return photos?.pagination && videos?.pagination && users?.pagination
  }
  await app.until(isFound)

  const initial = reducer(undefined, { type: AUTH_OUT })
  const keys = (Object.keys(initial) as (keyof AppState)[]).filter((key) => !lasting.includes(key))
  const before = app.getState()
  // Each slice must be filled, or the test couldn't tell whether the sign-out empties it.
  expect(keys.filter((key) => isEqual(before[key], initial[key]))).toEqual([])

  await app.load({ type: AUTH_OUT })
  const state = app.getState()
  expect(JSON.stringify(lasting.map((key) => state[key]))).not.toContain(MAYA)

  const visitor = await start()
  await visitor.load(...pages, ...records)
  const idsOf = (key: 'media' | 'users'): Id[] =>
    Object.values(state[key].groups).flatMap((group) => Object.keys(group))
  await visitor.load({ type: MEDIA_GET_MULTI, ids: idsOf('media') }, getUsers(idsOf('users')))
  const others = visitor.getState()
  const traces = keys
    .filter((key) => !isEqual(state[key], initial[key]))
    .flatMap((key) => findTraces(state[key], others[key], key))
  expect(traces).toEqual([])
})
