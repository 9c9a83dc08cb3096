import { asyncScheduler, firstValueFrom, throttleTime } from 'rxjs'
import { whenIdle } from '../../platform/idle'
import {
  type Action,
  AUTH_OK,
  AUTH_OUT,
  BACK,
  CONNECTION_CHANGE,
  closeToggle,
  comeBack,
  getNotifications,
  JUMP_TO,
  NAVIGATE,
  navigate,
  REHYDRATE,
  signInFor,
  UPLOAD_EDIT_OPEN,
} from '../actions'
import { preloads } from '../requests/preloads'
import { ofType, type Stream } from '../stream'
import { type Params, protectedRoutes, type RouteName } from './routes'
import {
  getActiveRoute,
  getActiveRouteName,
  getBackStack,
  reducer,
  type ScreenRoute,
} from './state'

/** Milliseconds after which an open screen may offer what is over, such as a meetup. */
const STALE_AFTER = 3_600_000

/** Asks for the data of the routes that people enter, and sends them to sign in where that is needed. */
const navigationStream: Stream = (actionStream, { dispatch, getState }) => {
  const restored = firstValueFrom(actionStream.pipe(ofType(REHYDRATE)))
  const isBarred = (name: string) => protectedRoutes.has(name) && !getState().auth

  function onEnter({ routeName, params }: Action<typeof NAVIGATE | typeof JUMP_TO>) {
    dispatch(closeToggle('nav_add_menu'))
    // This is reduced before the action itself, which the reducer then drops, since an auth screen shows.
    if (isBarred(routeName)) return dispatch(signInFor({ routeName, params }))
    if (routeName === 'Upload') dispatch({ type: UPLOAD_EDIT_OPEN })
    load(routeName, params)
  }

  let loadedAt = Date.now()

  function load(routeName: RouteName, params?: Params) {
    loadedAt = Date.now()
    const preload = preloads[routeName]
    if (!preload) return
    whenIdle(async () => {
      await restored
      const request = preload(params)
      if (request) dispatch(request)
    })
  }

  /**
   * Phones keep an app for days, and browsers a tab for weeks. The connection is also reported when somebody comes back to
   * it: then the open screen is loaded as if it had just been entered, and the bell looks for news.
   */
  function onConnection({ payload: isConnected }: Action<typeof CONNECTION_CHANGE>) {
    if (!isConnected || Date.now() - loadedAt < STALE_AFTER) return
    const { auth, nav } = getState()
    const { routeName, params } = getActiveRoute(nav)
    // Home and the composer would lose their place.
    if (routeName === 'Home' || routeName === 'PostEdit') loadedAt = Date.now()
    else load(routeName, params)
    if (auth) whenIdle(() => dispatch(getNotifications()))
  }

  /** A back step must not show a protected screen to somebody who is signed out: it leads Home instead. */
  function onBack(action: Action<typeof BACK>) {
    if (isBarred(getActiveRouteName(reducer(getState().nav, action)))) dispatch(navigate('Home'))
  }

  const loadAll = (screens: readonly ScreenRoute[]) => {
    for (const { routeName, params } of screens) load(routeName, params)
  }

  /** Reloads all open screens, also covered ones: a member has other rights than the visitor who opened them. */
  function onSignIn(action: Action<typeof AUTH_OK>) {
    const { auth, nav } = getState()
    if (auth) return
    // The profile is loaded by the `navigate` that follows this action.
    if (action.redirect) loadAll(getBackStack(reducer(nav, action)).slice(0, -1))
    else loadAll(getBackStack(reducer(nav, comeBack())))
  }

  /** Signing out drops many records. Open screens load theirs again, and learn whether visitors may see them. */
  function onSignOut(action: Action<typeof AUTH_OUT>) {
    const open = getBackStack(reducer(getState().nav, action))
    loadAll(open.filter(({ params }) => params?.['id']))
  }

  const both = { leading: true, trailing: true }
  actionStream
    .pipe(ofType(NAVIGATE, JUMP_TO), throttleTime(20, asyncScheduler, both))
    .subscribe(onEnter)
  actionStream.pipe(ofType(BACK)).subscribe(onBack)
  actionStream.pipe(ofType(CONNECTION_CHANGE)).subscribe(onConnection)
  actionStream.pipe(ofType(AUTH_OK)).subscribe(onSignIn)
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(onSignOut)
}

export default navigationStream
