import { useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'

/** Returns the ref of an input that is focused when `focusField` becomes `name`, and blurred when that becomes null. */
export function useFocusRequests(name: string | undefined, focusField: string | null | undefined) {
  const input = useRef<TextInput>(null)
  const wasWanted = useRef(false)

  useEffect(() => {
    const isWanted = name !== undefined && focusField === name
    if (isWanted) input.current?.focus()
    else if (wasWanted.current && focusField === null) input.current?.blur()
    wasWanted.current = isWanted
  }, [name, focusField])

  return input
}
