import {
  type Action,
  AUTH_OUT,
  BACK,
  COME_BACK,
  JUMP_TO,
  NAVIGATE,
  REHYDRATE,
  SET_PARAMS,
  type Wanted,
} from '../actions'
import {
  authScreens,
  type NavigatorName,
  navigators,
  type Params,
  protectedRoutes,
  type RouteName,
  type ScreenName,
} from './routes'

/** The open routes of a navigator and which of them shows. In a stack that is always the last one. */
export type NavState = { readonly routes: readonly Route[]; readonly index: number }

export type RootState = NavState & {
  /** What shows after the sign-in: the screen that led to it, or what the user wanted. If missing, their profile. */
  readonly afterSignIn?: NavState
  /** Where a back step from the auth screens leads, for visitors who were asked to join. */
  readonly wayBack?: NavState
}

type Named<N> = { readonly key: string; readonly routeName: N; readonly params?: Params }
/** A route that shows a screen. */
export type ScreenRoute = Named<ScreenName> & { readonly routes?: never; readonly index?: never }
/** A route that is a navigator. */
type NavigatorRoute = Named<Extract<RouteName, NavigatorName>> & NavState
export type Route = ScreenRoute | NavigatorRoute

const isNavigator = (name: string): name is NavigatorName => Object.hasOwn(navigators, name)

const parents = new Map<RouteName, NavigatorName>()
for (const name of Object.keys(navigators).filter(isNavigator)) {
  for (const route of navigators[name].routes) parents.set(route, name)
}

const navigatorOf = (name: RouteName) => navigators[parents.get(name) ?? 'Root']

/** The routes to enter, one inside the other, until `name` is reached. */
function pathTo(name: RouteName): readonly RouteName[] {
  const parent = parents.get(name) ?? 'Root'
  return parent === 'Root' ? [name] : [...pathTo(parent), name]
}

/** A browser's history outlives the page, so keys must not repeat after a reload. */
const randomKey = (name: string) => `${name}-${Math.random().toString(36).slice(2)}`

const create = (routeName: RouteName, key: string): Route =>
  isNavigator(routeName) ? { key, routeName, ...start(routeName) } : { key, routeName }

/** A stack begins with its first screen; tabs and switches hold all their routes, under their names. */
function start(name: NavigatorName): NavState {
  const { kind, initial, routes } = navigators[name]
  if (kind === 'stack') return { routes: [create(initial, randomKey(initial))], index: 0 }
  const all: readonly RouteName[] = routes
  return { routes: all.map((route) => create(route, route)), index: all.indexOf(initial) }
}

export const initialNav = start('Root')

/** Shows `route` at `index`. In a stack, the routes above it are closed. */
function show<N extends NavState>(node: N, index: number, route: Route): N {
  if (node.index === index && node.routes[index] === route) return node
  const { kind } = navigatorOf(route.routeName)
  const above = kind === 'stack' ? [] : node.routes.slice(index + 1)
  return { ...node, routes: [...node.routes.slice(0, index), route, ...above], index }
}

/** Enters the routes of a path: goes back to those that are open, and opens the others. */
function enter<N extends NavState>(node: N, path: readonly RouteName[], params?: Params): N {
  const [name, ...rest] = path
  if (!name) return node
  const open = findOpen(node, name, rest.length === 0 ? params?.['id'] : undefined)
  const index = open < 0 ? node.routes.length : open
  const route = node.routes[index] ?? create(name, randomKey(name))
  if (rest.length > 0) return show(node, index, route.routes ? enter(route, rest, params) : route)
  return closeOldest(show(node, index, params ? { ...route, params } : route))
}

/** Over the tabs, each record opens a screen of its own, so that back steps lead through all that was seen. */
function findOpen({ routes, index }: NavState, name: RouteName, id: unknown): number {
  if (id === undefined || parents.get(name) !== 'App')
    return routes.findIndex(({ routeName }) => routeName === name)
  const top = routes[index]
  return top?.routeName === name && String(top.params?.['id']) === String(id) ? index : -1
}

/** Covered screens stay mounted, and take memory. */
const MAX_SCREENS = 12

/** When too many screens lie over the tabs, closes the oldest photo, if there is one: the others led there. */
function closeOldest<N extends NavState>(node: N): N {
  const [, ...covered] = node.routes.slice(0, -1)
  if (covered.length < MAX_SCREENS) return node
  const oldest = covered.find(({ routeName }) => routeName === 'Media') ?? covered[0]
  return { ...node, routes: node.routes.filter((route) => route !== oldest), index: node.index - 1 }
}

/** A tab that is pressed while it shows goes back to its first screen. */
function jump(nav: NavState, name: RouteName, params?: Params): NavState {
  const next = enter(nav, pathTo(name), params)
  return next === nav && isNavigator(name) ? enter(nav, pathTo(navigators[name].initial)) : next
}

/** One step back in the innermost navigator that can take it; the same state when none can. */
function step<N extends NavState>(node: N): N {
  const { index, routes } = node
  const active = routes[index]
  if (!active) return node
  if (active.routes) {
    const inner = step(active)
    if (inner !== active) return show(node, index, inner)
  }
  const { kind, initial } = navigatorOf(active.routeName)
  if (kind === 'stack') return leave(node, index)
  return kind === 'tabs' ? enter(node, [initial]) : node
}

/** Closes a route of a stack and all above it. The stack's first route stays. */
function leave<N extends NavState>(node: N, index: number): N {
  const below = node.routes[index - 1]
  const isStacked = below && navigatorOf(below.routeName).kind === 'stack'
  return isStacked ? show(node, index - 1, below) : node
}

type Change = <N extends NavState>(node: N, index: number) => N

type Test = (route: Route) => boolean
const isSettings: Test = ({ routeName }) => routeName === 'Settings'
const hasKey =
  (key: string): Test =>
  (route) =>
    route.key === key

/** Applies `change` to the navigator that holds the route for which `isMeant` is true. */
function changeAt<N extends NavState>(node: N, isMeant: Test, change: Change): N {
  const held = node.routes.findIndex(isMeant)
  if (held >= 0) return change(node, held)
  const routes = node.routes.map((route) =>
    route.routes ? changeAt(route, isMeant, change) : route,
  )
  return routes.some((route, index) => route !== node.routes[index]) ? { ...node, routes } : node
}

const addParams =
  (params: Params): Change =>
  (node, index) => ({
    ...node,
    routes: node.routes.map((route, at) =>
      at === index ? { ...route, params: { ...route.params, ...params } } : route,
    ),
  })

const showsAuth = (nav: NavState) => authScreens.has(getActiveRouteName(nav))

/** Opens a route. Users who open an auth screen by themselves see their profile after the sign-in. */
function open(nav: RootState, name: RouteName, params?: Params): RootState {
  const path = pathTo(name)
  const isSigningIn = showsAuth(nav) || showsAuth(step(nav))
  return enter(isSigningIn || !path.includes('Auth') ? nav : forgetPlaces(nav), path, params)
}

const forgetPlaces = ({ afterSignIn: _, wayBack: __, ...nav }: RootState): RootState => nav

/** Closes the auth screens: they must not stay open after the sign-in. */
const closeAuth = (nav: RootState): RootState =>
  changeAt(forgetPlaces(nav), ({ routeName }) => routeName === 'Auth', leave)

/**
 * Opens the auth screens; after the sign-in, `next` shows. Forms keep what was typed in them, unless the user is
 * invited to join: then they open anew.
 */
function askToSignIn(nav: RootState, next = nav, isInvited = false): RootState {
  if (showsAuth(nav)) return nav
  const below = step(nav)
  // The user has only opened the settings from an auth screen, so go back to that.
  if (getActiveRouteName(nav) === 'SettingsMain' && showsAuth(below)) return below
  // The splash is no place to come back to.
  const afterSignIn = enter(closeAuth(next), ['App'])
  const path = pathTo('Auth')
  return isInvited
    ? { ...enter(afterSignIn, path), afterSignIn, wayBack: afterSignIn }
    : { ...enter(forgetPlaces(nav), path), afterSignIn }
}

/** Opens what a visitor wanted. For the profile tab that is `Me`, whatever the tab shows by now. */
const openWanted = (nav: RootState, { routeName, params }: Wanted) =>
  enter(closeAuth(nav), pathTo(routeName === 'Profile' ? 'Me' : routeName), params)

/** When a back step leaves the auth screens, visitors who were asked to join return to where they were. */
const resume = (nav: RootState, below: RootState): RootState =>
  nav.wayBack && showsAuth(nav) && !showsAuth(below) ? nav.wayBack : below

/** One step back; the same state when there is none. */
export const stepBack = (nav: RootState) => resume(nav, step(nav))

const leaveAuth = (nav: RootState, name: RouteName) => enter(forgetPlaces(nav), pathTo(name))

/** The state of the navigator, kept in the store under `nav`. It sees every action, since any may have a `redirect`. */
export function reducer(nav: RootState = initialNav, action: Action): RootState {
  // The action's other fields are no params for the screen: after a sign-in they are the whole profile.
  if ('redirect' in action && action.redirect)
    return action.redirect === 'Auth' ? askToSignIn(nav) : leaveAuth(nav, action.redirect)
  switch (action.type) {
    case NAVIGATE:
      if (isBarred(nav, action.routeName)) return nav
      if (action.routeName !== 'Auth') return open(nav, action.routeName, action.params)
      return askToSignIn(nav, action.wanted && openWanted(nav, action.wanted), action.isInvited)
    case JUMP_TO:
      if (isBarred(nav, action.routeName)) return nav
      return jump(nav, action.routeName, action.params)
    case SET_PARAMS:
      if (isBarred(nav, action.key)) return nav
      return changeAt(nav, hasKey(action.key), addParams(action.params))
    case BACK:
      return action.key ? resume(nav, changeAt(nav, hasKey(action.key), leave)) : stepBack(nav)
    case COME_BACK:
      return nav.afterSignIn ?? nav
    case REHYDRATE:
      // The saved session may arrive while an auth screen shows: the user is signed in then, and needs no form.
      if (!action.payload.auth?.token || !showsAuth(nav)) return nav
      return nav.afterSignIn ?? leaveAuth(nav, 'Me')
    case AUTH_OUT:
      // Somebody who is typing in a sign-in form stays there.
      return showsAuth(nav) ? nav : close(nav)
    default:
      return nav
  }
}

/** Only a redirect leads from the auth screens to a protected route: it says that someone signed in. */
const isBarred = (nav: NavState, target: string) => protectedRoutes.has(target) && showsAuth(nav)

/** After a sign-out, the next person must not find the settings open, nor a visitor stay on a protected screen. */
function close(nav: RootState): RootState {
  const closed = changeAt(nav, isSettings, leave)
  return protectedRoutes.has(getActiveRouteName(closed)) ? askToSignIn(closed, nav) : closed
}

/** Whether a screen is open, even if others cover it. */
export const isOpen = (nav: NavState, name: ScreenName): boolean =>
  nav.routes.some((route) => (route.routes ? isOpen(route, name) : route.routeName === name))

/** The route whose screen shows. */
export function getActiveRoute(nav: NavState): ScreenRoute {
  const active = nav.routes[nav.index]
  if (!active) throw new RangeError('A navigator without a route')
  return active.routes ? getActiveRoute(active) : active
}

/** The screens through which back steps lead, from the first one to the one that shows. */
export function getBackStack(nav: RootState): readonly ScreenRoute[] {
  const below = stepBack(nav)
  return [...(below === nav ? [] : getBackStack(below)), getActiveRoute(nav)]
}

export const getActiveRouteName = (nav: NavState) => getActiveRoute(nav).routeName
