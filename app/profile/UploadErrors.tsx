import { connectUploadErrors } from '../state/uploads/connectUploadErrors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** Why files were refused, until each note is closed. */
export default connectUploadErrors(FormAlerts)
