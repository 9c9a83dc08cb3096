import { StyleSheet } from 'react-native'
import { clearAlert, clearError } from '../core/actions'
import { useIsFocused } from '../core/navigation/focus'
import { getAlerts } from '../state/alerts'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { units } from '../ui/theme/units'

/** Shows how the service answers changes of the user's own profile, above the screen and its sheets. */
export function MeAlerts() {
  // If a covered screen showed the alerts too, screen readers would announce them twice.
  return useIsFocused() && <Alerts />
}

const Alerts = connect(
  (state) => ({
    style: styles.alerts,
    alerts: getAlerts(state, 'me'),
    errors: getFormError(state, 'me').error_messages,
  }),
  {
    clearAlert: (index: number) => clearAlert('me', index),
    clearError: (index: number) => clearError('me', index),
  },
)(FormAlerts)

/** Above the sheets, and just below the back button, so that the alerts don't hide the first checkbox. */
const styles = StyleSheet.create({
  alerts: { top: units.size.statusBar + 1.5 * units.spacing, zIndex: 11 },
})
