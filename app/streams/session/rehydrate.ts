import { firstValueFrom } from 'rxjs'
import {
  CONNECTION_CHANGE,
  followingMedia,
  getMe,
  getNotifications,
  REHYDRATE,
  settingsReady,
} from '../../core/actions'
import { waitForConfig } from '../../core/config'
import { series } from '../../core/requests/series'
import { ofType, type Stream } from '../../core/stream'
import { getNetworkState } from '../../platform/network'

/** Starts the first loads, once the saved state and the configuration are there. */
export const rehydrateStream: Stream = (actionStream, { dispatch }) => {
  getNetworkState().then(
    ({ isConnected }) => dispatch({ type: CONNECTION_CHANGE, payload: isConnected ?? true }),
    () => {}, // the app goes on as connected
  )

  const restored = firstValueFrom(actionStream.pipe(ofType(REHYDRATE)))
  Promise.all([restored, waitForConfig()]).then(([{ payload }]) => {
    // An expired session comes back empty.
    const loads = payload.auth?.token ? [getMe(), getNotifications(), followingMedia()] : []
    return series(dispatch, [...loads, settingsReady()])
  })
}
