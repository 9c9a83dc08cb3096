import { useSelector } from 'react-redux'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import { FormAlerts } from '../../ui/alerts/FormAlerts'

/** Alerts that concern the whole app. They disappear after `timeout`, and the state removes them independently. */
export function GlobalAlertBanner({ timeout }: { timeout: number }) {
  const alerts = useSelector((state: AppState) => getAlerts(state, 'global'))
  return <FormAlerts alerts={alerts} timeout={timeout} />
}
