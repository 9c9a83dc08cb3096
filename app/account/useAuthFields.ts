import { useSelector } from 'react-redux'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import { authLayout } from './authLayout'

/** The props that the fields of both forms share: their look and their errors. */
export function useAuthFields({ validate, working }: { validate: boolean; working: boolean }) {
  const { errors } = useSelector((state: AppState) => getFormError(state, 'auth'))
  return {
    darkMode: true,
    showCancel: true,
    inputStyle: authLayout.inputStyle,
    validate,
    // The errors in the state may be older than this form, or than the request under way.
    errors: validate && !working ? errors : undefined,
  }
}
