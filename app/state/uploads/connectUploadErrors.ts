import { clearError } from '../../core/actions'
import { connect } from '../connect'
import { getUploadErrors } from '../errors'

/** Which files were refused, and why. */
export const connectUploadErrors = connect((state) => ({ errors: getUploadErrors(state) }), {
  clearError: (index: number) => clearError('uploads', index),
})
