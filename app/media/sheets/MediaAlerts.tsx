import { useSelector } from 'react-redux'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import { FormAlerts } from '../../ui/alerts/FormAlerts'

/** What became of the last download, share or deletion. */
export const MediaAlerts = () => (
  <FormAlerts
    displayInline
    alerts={useSelector((state: AppState) => getAlerts(state, 'media'))}
    timeout={2800}
  />
)
