import { CONNECTION_CHANGE } from '../actions'
import { type ConfigRecord, isOn } from '../config'
import type { StoreHandle } from '../store'

const INTERVAL = 30_000

/**
 * Polls the service while the app is offline: devices sometimes miss that a connection is back. Returns a function that
 * stops the polling.
 */
export function pingWhileOffline({ getState, dispatch }: StoreHandle, config: ConfigRecord) {
  const {
    base_api_url: service,
    base_ping_server_url: url = `${service}/api/v2/feed`,
    base_ping_server_method: method,
    base_ping_server_with_key: withKey,
    base_api_key: key = '',
  } = config
  const headers = new Headers(isOn(withKey) ? { 'secret-key': key } : {})

  let last = new AbortController()

  async function ping() {
    // A ping that is still unanswered would keep its connection, and browsers allow few of them for each server.
    last.abort()
    last = new AbortController()
    if (getState().network.isConnected) return
    const isReached = await fetch(url, { method, headers, signal: last.signal }).then(
      (response) => response.ok,
      () => false,
    )
    if (isReached && !getState().network.isConnected)
      dispatch({ type: CONNECTION_CHANGE, payload: true })
  }

  const timer = setInterval(ping, INTERVAL)
  return () => clearInterval(timer)
}
