import {
  AUTH_IN,
  homeFilterChange,
  navigate,
  promptSignUp,
  REHYDRATE,
  refreshMe,
  SETTINGS_CHANGE,
  search,
} from '../../app/core/actions'
import { authScreens, navigators } from '../../app/core/navigation/routes'
import {
  getActiveRoute,
  getActiveRouteName,
  getBackStack,
  initialNav,
  reducer,
} from '../../app/core/navigation/state'
import type { AppState } from '../../app/state'
import { startApp } from '../app'
import { currentUser, medium, page } from '../state/samples'

const me = currentUser({ max: 9, remaining: 9 })
const who = Response.json({ error_messages: ['Who are you?'] }, { status: 401 })

/** A member on Home, whose session can end. */
async function open() {
  let id = '1'
  let hasEnded = false
  const app = startApp({
    answer: (request) => {
      if (request.includes('/sign_in')) return { token: 'a', user_id: id, data: { ...me, id } }
      if (hasEnded) return who
      if (request.endsWith('/me')) return { data: me }
      return /\/7(\?|$)/.test(request) ? { data: medium('7') } : page([medium('7')])
    },
  })
  const signIn = async (as = '1') => {
    id = as
    hasEnded = false
    app.dispatch({ type: AUTH_IN, email: 'ada@b.test', password: 'secret' })
    await app.settle(5000)
  }
  const endSession = async () => {
    hasEnded = true
    app.dispatch(refreshMe())
    await app.settle(5000)
  }
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(navigate('Home'))
  app.dispatch(promptSignUp())
  await signIn()
  app.dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value: '9' })
  app.dispatch(homeFilterChange('following'))
  return { ...app, signIn, endSession }
}

const screens = Object.values(navigators)
  .flatMap(({ routes }) => routes)
  .filter((name) => !Object.hasOwn(navigators, name) && !authScreens.has(name) && name !== 'Splash')

/** What screens can show, whatever it took to get there. */
function look({ nav, auth, alerts, toggles, users, media, search, ...shown }: AppState) {
  const found = { found: search.found, terms: search.terms }
  const pick = (key: string, value: unknown) => (key !== 'expires' && value) || undefined
  return JSON.parse(JSON.stringify({ ...shown, found }, pick))
}

test.each(screens)('whoever has to sign in again finds the screen as it was: %s', async (name) => {
  const app = await open()
  const params = { id: '7', terms: 'cats' }
  // Many screens open from the profile.
  const steps = [navigate('Home'), navigate('Me'), navigate(name, params)]
  const way = getBackStack(steps.reduce(reducer, initialNav))
  for (const { routeName, params } of way) {
    if (routeName === 'Search') app.dispatch(search('cats'))
    app.dispatch(navigate(routeName, params))
    await app.settle(5000)
  }
  const before = app.getState()
  expect(getActiveRouteName(before.nav)).toBe(name)

  await app.endSession()
  expect(getActiveRouteName(app.getState().nav)).toBe('Signup')
  await app.signIn()
  const after = app.getState()
  expect(getActiveRoute(after.nav)).toEqual(getActiveRoute(before.nav))
  expect(look(after)).toEqual(look(before))
})

test.each([
  { id: '1', shows: 'Media', found: ['7'] },
  { id: '2', shows: 'Me', found: undefined },
])('nobody else comes upon what a member had open: $id', async ({ id, shows, found }) => {
  const app = await open()
  app.dispatch(search('cats'))
  app.dispatch(navigate('Search', { terms: 'cats' }))
  app.dispatch(navigate('Media', { id: '7' }))
  await app.settle(5000)
  await app.endSession()
  await app.signIn(id)

  const { nav, search: searches, home } = app.getState()
  expect(getActiveRouteName(nav)).toBe(shows)
  expect(home.feedFilter).toBe(id === '1' ? 'following' : 'all')
  // The search lies below the photo.
  expect(searches.found['cats']?.photos?.pages[1]).toEqual(found)
})
