import { range } from 'es-toolkit'
import {
  type Action,
  ALERT_CLEAR,
  AUTH_FAIL,
  AUTH_OUT,
  back,
  comeBack,
  jumpTo,
  leaveRoute,
  navigate,
  promptSignUp,
  REHYDRATE,
  setParams,
  signInFor,
} from '../../../app/core/actions'
import { navigators, type Params, type RouteName } from '../../../app/core/navigation/routes'
import {
  getActiveRoute,
  getActiveRouteName,
  initialNav,
  type NavState,
  reducer,
  stepBack,
} from '../../../app/core/navigation/state'

const after = (...actions: readonly Action[]) => actions.reduce(reducer, initialNav)
const opened = (...names: readonly RouteName[]) => after(...names.map((name) => navigate(name)))
const redirect = (to: RouteName | null): Action => ({
  type: AUTH_FAIL,
  redirect: to,
  payload: { error_messages: ['Gone'] },
})

/** The screens that back steps would show, the present one last. */
function screens(nav: NavState): string {
  const below = stepBack(nav)
  return (below === nav ? '' : `${screens(below)} `) + getActiveRouteName(nav)
}

const out: Action = { type: AUTH_OUT, noReq: true }
const auth = { token: 'a', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }

const guest: readonly RouteName[] = ['Home', 'Login']

test.each<{ open: readonly RouteName[]; action: Action; shows: string; why: string }>([
  { open: [], action: navigate('Home'), shows: 'Home', why: 'nothing leads back to the splash' },
  { open: ['Home'], action: navigate('Media'), shows: 'Home Media', why: 'a screen is pushed' },
  {
    open: ['Home', 'Media', 'User', 'Likes'],
    action: navigate('Media'),
    shows: 'Home Media',
    why: 'an open route is gone back to',
  },
  {
    open: ['Explore', 'Media'],
    action: navigate('CommunityHub'),
    shows: 'Home CommunityHub',
    why: 'tabs leave the screens above them',
  },
  {
    open: ['Home'],
    action: navigate('Auth'),
    shows: 'Home Me Signup',
    why: 'a navigator opens with its first screen',
  },
  {
    open: ['Home'],
    action: navigate('EditMe'),
    shows: 'Home Me SettingsMain EditMe',
    why: 'a nested screen opens over the first one',
  },
  {
    open: ['EditMe', 'Home'],
    action: jumpTo('Profile'),
    shows: 'Home Me SettingsMain EditMe',
    why: 'a tab keeps its screens',
  },
  {
    open: ['EditMe'],
    action: jumpTo('Profile'),
    shows: 'Home Me',
    why: 'the tab that shows goes to its first screen',
  },
  {
    open: ['EditMe'],
    action: { type: AUTH_OUT },
    shows: 'Home Me Signup',
    why: 'the end of a session closes what someone was setting, and asks who is there',
  },
  { open: ['Explore'], action: back(), shows: 'Home', why: 'tabs go back to the initial one' },
  { open: ['Home'], action: back(), shows: 'Home', why: 'nothing lies below Home' },
  {
    open: guest,
    action: navigate('Notifications'),
    shows: 'Home Me Signup Login',
    why: 'a protected route is barred while an auth screen shows',
  },
  { open: guest, action: jumpTo('Profile'), shows: 'Home Me Signup Login', why: 'so is its tab' },
  {
    open: guest,
    action: navigate('Media'),
    shows: 'Home Me Signup Login Media',
    why: 'other routes are not',
  },
  { open: guest, action: redirect('Me'), shows: 'Home Me', why: 'a redirect passes the bar' },
  { open: ['Home'], action: redirect('Auth'), shows: 'Home Me Signup', why: 'any type redirects' },
  { open: ['Media'], action: redirect(null), shows: 'Home Media', why: 'null leads nowhere' },
])('$why', ({ open, action, shows }) => {
  expect(screens(reducer(opened(...open), action))).toBe(shows)
})

const login = navigate('Login')
const media = [navigate('Home'), navigate('Media'), promptSignUp()]

test.each<[string, readonly Action[], string]>([
  ['leads back to where someone was asked to join', [], 'Home Media Signup'],
  ['leads there from its first screen', [login, back(), back()], 'Home Media'],
  ['comes back there from any of its screens', [login, comeBack()], 'Home Media'],
  [
    'waits while someone looks at the settings',
    [login, navigate('Settings'), navigate('Auth')],
    'Home Media Signup Login',
  ],
  ['stays while it shows', [login, redirect('Auth')], 'Home Media Signup Login'],
  [
    'keeps what was typed while one was elsewhere',
    [login, navigate('Home'), navigate('Auth')],
    'Home Me Signup Login',
  ],
  [
    'begins anew for those who are asked to join',
    [login, navigate('User'), promptSignUp()],
    'Home Me User Signup',
  ],
  [
    'leads to the last place where someone was asked',
    [navigate('User'), promptSignUp(), comeBack()],
    'Home Me User',
  ],
])('the auth stack %s', (_, actions, shows) => {
  expect(screens(after(...media, ...actions))).toBe(shows)
})

const likes = [navigate('Home'), navigate('Likes')]
const settings = [navigate('Home'), navigate('EditMe', { field: 'bio' })]
const restored: Action = { type: REHYDRATE, payload: { auth } }
const toProfile = signInFor({ routeName: 'Profile' })
const toStats = signInFor({ routeName: 'Me', params: { tab: 'stats' } })

test.each<{ asked: readonly Action[]; shows: string; params?: Params; why: string }>([
  { asked: [...likes, redirect('Auth')], shows: 'Home Likes', why: 'where a list was refused' },
  { asked: [redirect('Auth')], shows: 'Home', why: 'Home when the app had only begun' },
  {
    asked: [...settings, out],
    shows: 'Home Me SettingsMain EditMe',
    params: { field: 'bio' },
    why: 'where the session ended',
  },
  {
    asked: [...likes, navigate('Notifications'), out, redirect('Auth'), promptSignUp()],
    shows: 'Home Likes Notifications',
    why: 'where the session ended, whatever else is refused',
  },
  {
    asked: [...likes, toStats],
    shows: 'Home Me',
    params: { tab: 'stats' },
    why: 'to what only members may open',
  },
  { asked: [...settings, toProfile], shows: 'Home Me', why: 'from the profile tab to the profile' },
  {
    asked: [...media, login, navigate('Home'), toProfile],
    shows: 'Home Me',
    why: 'there too after an earlier invitation',
  },
  {
    asked: [...media, login, navigate('User'), redirect('Auth')],
    shows: 'Home Me User',
    why: 'where the last refusal was',
  },
  {
    asked: [...media, navigate('Home'), login],
    shows: 'Home Me',
    why: 'to the profile for those who came by themselves',
  },
])('the sign-in leads $why', ({ asked, shows, params }) => {
  const nav = after(...asked, restored)
  expect(screens(nav)).toBe(shows)
  expect(getActiveRoute(nav).params).toEqual(params)
  // The forms that were filled in before don't open again.
  expect(getActiveRouteName(reducer(nav, navigate('Auth')))).toBe('Signup')
})

test('a session that is restored leaves people where they are', () => {
  const nav = after(...likes)
  expect(reducer(nav, restored)).toBe(nav)
})

test('every route opens from Home, a navigator with its first screen', () => {
  const first = (name: string): string =>
    Object.entries(navigators)
      .filter(([navigator]) => navigator === name)
      .map(([, { initial }]) => first(initial))[0] ?? name
  const names = Object.values(navigators).flatMap(({ routes }) => routes)
  expect(names.map((name) => getActiveRouteName(opened('Home', name)))).toEqual(names.map(first))
})

test('the app starts on the splash, which back does not leave', () => {
  expect(screens(initialNav)).toBe('Splash')
  expect(reducer(initialNav, back())).toBe(initialNav)
})

test('an open route takes new params whole, and set ones over those it has', () => {
  const params = (nav: NavState): Params | undefined => getActiveRoute(nav).params
  const post = after(navigate('PostDetail', { id: '4', commentId: '9' }))

  const next = reducer(post, navigate('PostDetail', { id: '4', focus: true }))
  expect(params(next)).toEqual({ id: '4', focus: true })
  expect(getActiveRoute(next).key).toBe(getActiveRoute(post).key)
  expect(params(reducer(post, setParams(getActiveRoute(post).key, { focus: true })))).toEqual({
    id: '4',
    commentId: '9',
    focus: true,
  })
})

const record = (name: RouteName, id: unknown) => navigate(name, { id })
/** The screens over the tabs. */
const getOpened = (nav: NavState) =>
  nav.routes[nav.index]?.routes?.slice(1).map(({ routeName, params }) => routeName + params?.['id'])

test.each<[string, readonly Action[], readonly string[]]>([
  [
    'each record lies over the one that led there',
    [record('Media', '1'), record('User', '2'), record('Media', '3'), record('Media', '1')],
    ['Media1', 'User2', 'Media3', 'Media1'],
  ],
  ['one that shows is not opened twice', [record('Media', '1'), record('Media', 1)], ['Media1']],
  [
    'of too many the oldest photo is closed',
    [record('User', '0'), ...range(12).map((id) => record('Media', id))],
    ['User0', ...range(1, 12).map((id) => `Media${id}`)],
  ],
  [
    'or else the oldest of all',
    [...range(12).map((id) => record('User', id)), record('Media', '0')],
    [...range(1, 12).map((id) => `User${id}`), 'Media0'],
  ],
])('%s', (_, actions, shown) => {
  expect(getOpened(after(navigate('Home'), ...actions))).toEqual(shown)
})

test('a route that was swiped away takes those above it along', () => {
  const media = opened('Home', 'Media')
  const nav = reducer(media, navigate('User'))
  expect(screens(reducer(nav, leaveRoute(getActiveRoute(media).key)))).toBe('Home')
  expect(reducer(nav, leaveRoute('gone'))).toBe(nav)
})

test('what navigates nowhere keeps the state as it is', () => {
  const nav = opened('Home', 'Media')
  for (const action of [navigate('Media'), { type: ALERT_CLEAR, section: 'me', index: 0 }] as const)
    expect(reducer(nav, action)).toBe(nav)
})
