import { useState } from 'react'
import { useSelector } from 'react-redux'
import { useIsFocused } from '../core/navigation/focus'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** Why the service refused a sign-in of this screen, above all that lies on it. */
export function AuthAlerts({ remembers = false }: { remembers?: boolean }) {
  const isFocused = useIsFocused()
  const { error_messages } = useSelector((state: AppState) => getFormError(state, 'auth'))
  const [old, setOld] = useState(remembers ? undefined : error_messages)
  // What another screen was told meanwhile is old when this one shows again.
  if (!isFocused && old !== error_messages) setOld(error_messages)
  return isFocused && error_messages !== old && <FormAlerts errors={error_messages} style={above} />
}

/** A sheet within the screen lies at 10. */
const above = { zIndex: 11 }
