import { useEffect } from 'react'
import { useStore } from 'react-redux'
import { type Action, CONNECTION_CHANGE, CONNECTION_TYPE_CHANGE } from '../../core/actions'
import { getAppState, onAppStateChange } from '../../platform/appState'
import { getNetworkState, type NetworkState, onNetworkChange } from '../../platform/network'
import type { AppState } from '../../state'

/** Reports to the store whether the device is connected, and by which type of connection. */
export function useConnectionReports() {
  const { dispatch, getState } = useStore<AppState, Action>()

  useEffect(() => {
    const reportConnection = ({ isConnected }: NetworkState) =>
      dispatch({ type: CONNECTION_CHANGE, payload: isConnected ?? true })

    const stopNetwork = onNetworkChange((state) => {
      dispatch({ type: CONNECTION_TYPE_CHANGE, payload: state.type })
      if ((state.isConnected ?? true) !== getState().network.isConnected) reportConnection(state)
    })

    let last = getAppState()
    const stopStates = onAppStateChange((next) => {
      // Reported even if nothing has changed: this also repeats what failed while the app was away.
      if (last !== 'active' && next === 'active') getNetworkState().then(reportConnection, () => {})
      last = next
    })
    return () => {
      stopNetwork()
      stopStates()
    }
  }, [dispatch, getState])
}
