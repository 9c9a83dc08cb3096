import type { Params, RouteName } from '../navigation/routes'

export const NAVIGATE = 'Navigation/NAVIGATE'
export const JUMP_TO = 'Navigation/JUMP_TO'
export const SET_PARAMS = 'Navigation/SET_PARAMS'
export const BACK = 'Navigation/BACK'

export interface NavigationActions {
  [NAVIGATE]: { routeName: RouteName; params?: Params }
  /** Changes the tab. */
  [JUMP_TO]: { routeName: RouteName; params?: Params }
  /** Lays `params` over those of the route with this key. */
  [SET_PARAMS]: { key: string; params: Params }
  /** One step back, or away from the route with this key and all above it. */
  [BACK]: { key?: string }
}

export const navigate = (routeName: RouteName, params?: Params) =>
  ({ type: NAVIGATE, routeName, ...(params && { params }) }) as const
export const jumpTo = (routeName: RouteName, params?: Params) =>
  ({ type: JUMP_TO, routeName, ...(params && { params }) }) as const
export const setParams = (key: string, params: Params) =>
  ({ type: SET_PARAMS, key, params }) as const
export const back = () => ({ type: BACK }) as const
export const leaveRoute = (key: string) => ({ type: BACK, key }) as const
