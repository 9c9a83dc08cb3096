import { CONNECTION_CHANGE, CONNECTION_TYPE_CHANGE } from '../core/actions'
import type { AppState } from '.'
import { overlay } from './records'
import { lasting, slice } from './slice'

export type Network = { readonly isConnected: boolean }
/** Such as "wifi" or "cellular"; empty until the device has told. */
export type NetworkInfo = { readonly type: string }

export const network = slice<Network>(
  { isConnected: true },
  {
    ...lasting,
    [CONNECTION_CHANGE]: (state, { payload }) => overlay(state, { isConnected: payload }),
  },
)
export const networkInfo = slice<NetworkInfo>(
  { type: '' },
  {
    ...lasting,
    [CONNECTION_TYPE_CHANGE]: (state, { payload }) => overlay(state, { type: payload }),
  },
)

export const isConnected = (state: AppState) => state.network.isConnected
export const isCellular = (state: AppState) => state.networkInfo.type === 'cellular'
