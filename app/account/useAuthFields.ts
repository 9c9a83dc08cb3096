import { useSelector } from 'react-redux'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import type { FormProps } from '../ui/fields/createForm'
import { authLayout } from '../ui/layouts/auth'

/** What the fields of both forms have in common: their look, and what is wrong with them. */
export function useAuthFields({ validate, working, focusField }: FormProps<object>) {
  const { errors } = useSelector((state: AppState) => getFormError(state, 'auth'))
  return {
    darkMode: true,
    showCancel: true,
    inputStyle: authLayout.inputStyle,
    validate,
    focusField,
    // The last refusal may be older than this form, or about to be overtaken.
    errors: validate && !working ? errors : undefined,
  }
}
