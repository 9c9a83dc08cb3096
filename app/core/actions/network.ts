import type { Action } from '.'

export const CONNECTION_CHANGE = 'network/CONNECTION_CHANGE'
export const OFFLINE_FETCH = 'network/OFFLINE_FETCH'
export const CONNECTION_TYPE_CHANGE = '@@network/connection-type-change'

export interface NetworkActions {
  /** True when connected, also when the device can't tell. */
  [CONNECTION_CHANGE]: { payload: boolean }
  /** A request got no answer, or a server error: `prevAction` is dispatched again when the connection returns. */
  [OFFLINE_FETCH]: { payload: { prevAction: Action }; meta: { retry: true } }
  /** Such as "wifi" or "cellular". */
  [CONNECTION_TYPE_CHANGE]: { payload: string }
}

/** Whether actions of this type are held back while offline. Only the types of requests for data end this way. */
export const isHeldOffline = (type: string) => /\/(get|get\/data|run)$/.test(type)

export const retryLater = (prevAction: Action) =>
  ({ type: OFFLINE_FETCH, payload: { prevAction }, meta: { retry: true } }) as const
