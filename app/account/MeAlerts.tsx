import { StyleSheet } from 'react-native'
import { clearAlert, clearError } from '../core/actions'
import { getAlerts } from '../state/alerts'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { units } from '../ui/theme/units'

/** What the service says to changes of the own profile. It lies over the screen, and over its sheets. */
export const MeAlerts = connect(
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

/** Above the sheets, and so high that what someone ticks stays in sight. */
const styles = StyleSheet.create({ alerts: { top: units.size.statusBar, zIndex: 11 } })
