import { mapValues } from 'es-toolkit'
import { withTextId } from '../ids'
import type { Params, RouteName } from '../navigation/routes'
import type { None } from './shapes'

export const NAVIGATE = 'Navigation/NAVIGATE'
export const JUMP_TO = 'Navigation/JUMP_TO'
export const SET_PARAMS = 'Navigation/SET_PARAMS'
export const BACK = 'Navigation/BACK'
export const COME_BACK = 'Navigation/COME_BACK'

/** A route that a visitor tried to open, but only members may see. */
export type Wanted = { readonly routeName: RouteName; readonly params?: Params }

export interface NavigationActions {
  /**
   * "Auth" opens the sign-up screens. The sign-in then leads back to the present screen, or to the route that was
   * `wanted`. With `isInvited`, a back step from the first auth screen leads there too.
   */
  [NAVIGATE]: { routeName: RouteName; params?: Params; wanted?: Wanted; isInvited?: true }
  /** Changes the tab. */
  [JUMP_TO]: { routeName: RouteName; params?: Params }
  /** Merges `params` into those of the route with this key. */
  [SET_PARAMS]: { key: string; params: Params }
  /** Goes one step back; with a `key`, closes the route with this key and all above it. */
  [BACK]: { key?: string }
  /** Opens what follows the sign-in. */
  [COME_BACK]: None
}

const read = (params: Params) => mapValues(params, (value, name) => withTextId(name, value))

export const navigate = (routeName: RouteName, params?: Params) =>
  ({ type: NAVIGATE, routeName, ...(params && { params: read(params) }) }) as const
/** Opens the sign-up for a visitor who wants something that only members have. */
export const promptSignUp = () => ({ type: NAVIGATE, routeName: 'Auth', isInvited: true }) as const
/** Asks a visitor to sign in, and then opens the route that only members may see. */
export const signInFor = ({ routeName, params }: Wanted) =>
  ({ type: NAVIGATE, routeName: 'Auth', wanted: { routeName, params } }) as const
export const comeBack = () => ({ type: COME_BACK }) as const
export const jumpTo = (routeName: RouteName, params?: Params) =>
  ({ type: JUMP_TO, routeName, ...(params && { params: read(params) }) }) as const
export const setParams = (key: string, params: Params) =>
  ({ type: SET_PARAMS, key, params: read(params) }) as const
export const back = () => ({ type: BACK }) as const
export const leaveRoute = (key: string) => ({ type: BACK, key }) as const
