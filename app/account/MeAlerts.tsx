import { StyleSheet } from 'react-native'
import { clearAlert, clearError } from '../core/actions'
import { useIsFocused } from '../core/navigation/focus'
import { getAlerts } from '../state/alerts'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { units } from '../ui/theme/units'

/** What the service says to changes of the own profile. It lies over the screen, and over its sheets. */
export function MeAlerts() {
  // A covered screen would have screen readers tell it twice.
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

/** Above the sheets, and just below the back button: the first thing that someone may tick stays in sight. */
const styles = StyleSheet.create({
  alerts: { top: units.size.statusBar + 1.5 * units.spacing, zIndex: 11 },
})
