import {
  type Action,
  CURATED_MEDIA_GET,
  getMeetupPage,
  getMeWithEverything,
  getUserWithAll,
  HOME_GET,
  HOME_OK,
  home,
  LIST_WAIT,
  MY_COMMUNITIES_GET,
  MY_MEDIA_APPROVED_GET,
  POPULAR_SEARCH_GET,
} from '../../app/core/actions'
import { preloads } from '../../app/core/requests/preloads'
import { getItems } from '../../app/state/lists/listView'
import { getDailyUploadLimits } from '../../app/state/users/me'
import { startApp } from '../app'
import { currentUser, medium, page } from '../state/samples'

const silence = () => new Promise<never>(() => {})

test('one request starts all loads of a screen in order, and is done when they have begun', async () => {
  const app = startApp({ answer: silence, token: 'a' })
  app.dispatch(home())
  await app.settle()
  const types = app.actions.map(({ type }) => type)
  expect(types.filter((type) => type !== LIST_WAIT)).toEqual([
    HOME_GET,
    MY_COMMUNITIES_GET,
    MY_MEDIA_APPROVED_GET,
    CURATED_MEDIA_GET,
    POPULAR_SEARCH_GET,
    HOME_OK,
  ])
})

test.each([
  [getUserWithAll('7'), ['/users/7/media/recent', '/posts?author_id=7', '/users/7/collections']],
  [getMeetupPage('7'), ['/events/7/attendees']],
])('whoever opens a screen again sees what others have added: %j', async (open, lists) => {
  const app = startApp({ answer: page([]) })
  app.dispatch(open)
  await app.settle()
  app.requests.length = 0
  app.dispatch(open)
  for (const list of lists) expect(app.requests.join()).toContain(list)
})

test('each visit to the own profile brings what has changed elsewhere, and the uploads of a new day', async () => {
  let ids = ['7']
  const answer = (request: string) => {
    if (request.endsWith('/me')) return { data: currentUser({ max: 9, remaining: ids.length }) }
    return /me\/media\?|posts\?author/.test(request) ? page(ids.map((id) => medium(id))) : 404
  }
  const app = startApp({ answer, token: 'a' })
  for (const now of [['7'], ['8', '7']]) {
    ids = now
    app.dispatch(getMeWithEverything())
    await app.settle()
    const state = app.getState()
    expect(getItems(state, 'myMedia')).toEqual(ids)
    expect(getItems(state, 'userPosts', '1')).toEqual(ids)
    expect(getDailyUploadLimits(state).remaining).toBe(ids.length)
  }
})

const routes = Object.entries(preloads).map(([route, preload]): [string, Action | undefined] => [
  route,
  preload({ id: '7' }),
])

// After a restart there is a session, but no profile yet.
test.each(routes)(
  'entering %s asks for everything in one turn, and for nobody unknown',
  async (_, request) => {
    const app = startApp({ answer: silence, token: 'a' })
    if (request) app.dispatch(request)
    const asked = [...app.requests]
    await app.settle()
    expect(asked.length).toBeGreaterThan(0)
    expect(app.requests).toEqual(asked)
    expect(asked.join()).not.toMatch(/null|undefined|:/)
  },
)
