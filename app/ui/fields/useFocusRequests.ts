import { useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'

/** The ref of an input that takes the keyboard when the form asks for `name`, and gives it back on null. */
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
