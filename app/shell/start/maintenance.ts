import { once, withTimeout } from 'es-toolkit'
import { getApiUrl, waitForConfig } from '../../core/config'
import { takePrefetched } from '../../platform/headStart'

const PROBE_TIMEOUT = 5000

/** Asks the service once. Only its own answer closes the app: if it can't be reached, the app stays open. */
export const isInMaintenance = once(async () => {
  await waitForConfig()
  try {
    const url = getApiUrl() ?? ''
    const probe = () => takePrefetched(url) ?? fetch(url, { method: 'HEAD' })
    const { status, headers } = await withTimeout(probe, PROBE_TIMEOUT)
    return status === 503 && headers.get('X-Maintenancemode') === 'true'
  } catch {
    return false
  }
})
