import { clearError } from '../core/actions'
import { connect } from '../state/connect'
import { getUploadErrors } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** Which files were refused, and why. Each stays until the user has dealt with it. */
export const UploadErrors = connect((state) => ({ errors: getUploadErrors(state) }), {
  clearError: (index: number) => clearError('uploads', index),
})(FormAlerts)
