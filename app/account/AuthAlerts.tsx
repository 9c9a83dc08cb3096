import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { useIsFocused } from '../core/navigation/focus'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'

/** Shows why the service refused a sign-in from this screen, above everything else on it. */
export function AuthAlerts({ remembers = false }: { remembers?: boolean }) {
  const isFocused = useIsFocused()
  const refusal = useSelector((state: AppState) => getFormError(state, 'auth'))
  const [old, setOld] = useState(remembers ? undefined : refusal)
  // A refusal that another screen has caused must not show when this one is focused again.
  if (!isFocused && old !== refusal) setOld(refusal)
  // The service may name errors by field only, and a sign-in with a provider has no fields to show them at.
  const texts = useMemo(() => {
    const { error_messages = [], errors = {} } = refusal
    return error_messages.length > 0 ? error_messages : Object.values(errors).flat()
  }, [refusal])
  return isFocused && refusal !== old && <FormAlerts errors={texts} style={above} />
}

/** Sheets within the screen have a `zIndex` of 10. */
const above = { zIndex: 11 }
