import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { useIsFocused } from '../core/navigation/focus'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** Why the service refused a sign-in of this screen, above all that lies on it. */
export function AuthAlerts({ remembers = false }: { remembers?: boolean }) {
  const isFocused = useIsFocused()
  const refusal = useSelector((state: AppState) => getFormError(state, 'auth'))
  const [old, setOld] = useState(remembers ? undefined : refusal)
  // What another screen was told meanwhile is old when this one shows again.
  if (!isFocused && old !== refusal) setOld(refusal)
  // A service may only say what is wrong with each field, and there is none for a provider's account.
  const texts = useMemo(() => {
    const { error_messages = [], errors = {} } = refusal
    return error_messages.length > 0 ? error_messages : Object.values(errors).flat()
  }, [refusal])
  return isFocused && refusal !== old && <FormAlerts errors={texts} style={above} />
}

/** A sheet within the screen lies at 10. */
const above = { zIndex: 11 }
