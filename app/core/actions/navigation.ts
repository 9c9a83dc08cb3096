import { mapValues } from 'es-toolkit'
import { withTextId } from '../ids'
import type { Params, RouteName } from '../navigation/routes'
import type { None } from './shapes'

export const NAVIGATE = 'Navigation/NAVIGATE'
export const JUMP_TO = 'Navigation/JUMP_TO'
export const SET_PARAMS = 'Navigation/SET_PARAMS'
export const BACK = 'Navigation/BACK'
export const COME_BACK = 'Navigation/COME_BACK'

/** A route that visitors are sent away from. */
export type Wanted = { readonly routeName: RouteName; readonly params?: Params }

export interface NavigationActions {
  /**
   * "Auth" asks who is there. The sign-in then leads back to what shows now, or to what was `wanted`. `isInvited`: a step
   * back from the first auth screen leads there too.
   */
  [NAVIGATE]: { routeName: RouteName; params?: Params; wanted?: Wanted; isInvited?: true }
  /** Changes the tab. */
  [JUMP_TO]: { routeName: RouteName; params?: Params }
  /** Lays `params` over those of the route with this key. */
  [SET_PARAMS]: { key: string; params: Params }
  /** One step back, or away from the route with this key and all above it. */
  [BACK]: { key?: string }
  /** Leads on from the sign-in. */
  [COME_BACK]: None
}

const read = (params: Params) => mapValues(params, (value, name) => withTextId(name, value))

export const navigate = (routeName: RouteName, params?: Params) =>
  ({ type: NAVIGATE, routeName, ...(params && { params: read(params) }) }) as const
/** Asks a visitor to join, on the way to something that only members have. */
export const promptSignUp = () => ({ type: NAVIGATE, routeName: 'Auth', isInvited: true }) as const
/** Asks a visitor to sign in, and then opens what only members may. */
export const signInFor = ({ routeName, params }: Wanted) =>
  ({ type: NAVIGATE, routeName: 'Auth', wanted: { routeName, params } }) as const
export const comeBack = () => ({ type: COME_BACK }) as const
export const jumpTo = (routeName: RouteName, params?: Params) =>
  ({ type: JUMP_TO, routeName, ...(params && { params: read(params) }) }) as const
export const setParams = (key: string, params: Params) =>
  ({ type: SET_PARAMS, key, params: read(params) }) as const
export const back = () => ({ type: BACK }) as const
export const leaveRoute = (key: string) => ({ type: BACK, key }) as const
