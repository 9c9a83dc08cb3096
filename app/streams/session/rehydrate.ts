import {
  type Action,
  CONNECTION_CHANGE,
  followingMedia,
  getMe,
  getNotifications,
  REHYDRATE,
  settingsReady,
} from '../../core/actions'
import { waitForConfig } from '../../core/config'
import { getBackStack } from '../../core/navigation/state'
import { preloads } from '../../core/requests/preloads'
import { series } from '../../core/requests/series'
import { ofType, type Stream } from '../../core/stream'
import { getNetworkState } from '../../platform/network'
import type { AppState } from '../../state'
import { getSeen } from '../refetches'

/** Starts the first loads, once the saved state and the configuration are there. */
export const rehydrateStream: Stream = (actionStream, { dispatch, getState }) => {
  getNetworkState().then(
    ({ isConnected }) => dispatch({ type: CONNECTION_CHANGE, payload: isConnected ?? true }),
    () => {}, // the app goes on as connected
  )

  let hasStarted = false
  async function onRestore({ payload }: Action<typeof REHYDRATE>) {
    const isLate = hasStarted
    hasStarted = true
    await waitForConfig()
    const loads: Action[] = []
    // An expired session comes back empty.
    if (payload.auth?.token) {
      loads.push(getMe(), getNotifications(), followingMedia())
      if (isLate) loads.push(...getLateLoads(getState()))
    }
    await series(dispatch, [...loads, settingsReady()])
  }
  actionStream.pipe(ofType(REHYDRATE)).subscribe(onRestore)
}

/** Until a slow storage gave the session, its owner was taken for a visitor: the open screens showed what visitors see. */
const getLateLoads = (state: AppState): Action[] => [
  ...getBackStack(state.nav).flatMap(
    ({ routeName, params }) => preloads[routeName]?.(params) ?? [],
  ),
  ...getSeen(state),
]
