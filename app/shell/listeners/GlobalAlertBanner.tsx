import { useSelector } from 'react-redux'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import { FormAlerts } from '../../ui/alerts/FormAlerts'

/** Alerts that concern the whole app. They leave by themselves, and the state forgets them in its own time. */
export function GlobalAlertBanner({ timeout }: { timeout: number }) {
  const alerts = useSelector((state: AppState) => getAlerts(state, 'global'))
  return <FormAlerts alerts={alerts} timeout={timeout} />
}
