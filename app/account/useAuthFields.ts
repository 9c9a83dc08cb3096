import { useSelector } from 'react-redux'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import { authLayout } from './authLayout'

/** What the fields of both forms have in common: their look, and what is wrong with them. */
export function useAuthFields({ validate, working }: { validate: boolean; working: boolean }) {
  const { errors } = useSelector((state: AppState) => getFormError(state, 'auth'))
  return {
    darkMode: true,
    showCancel: true,
    inputStyle: authLayout.inputStyle,
    validate,
    // The last refusal may be older than this form, or about to be overtaken.
    errors: validate && !working ? errors : undefined,
  }
}
