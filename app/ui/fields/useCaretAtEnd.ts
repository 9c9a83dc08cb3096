import { type RefObject, useEffect } from 'react'
import type { TextInput } from 'react-native'

type Field = Partial<Pick<HTMLTextAreaElement, 'value' | 'setSelectionRange'>>

/** Browsers place the caret before the initial text of a field. Phones place it after the text by themselves. */
export function useCaretAtEnd(input: RefObject<TextInput | null>, isWanted: boolean) {
  useEffect(() => {
    const field = input.current as Field | null
    const end = field?.value?.length
    if (isWanted && end) field.setSelectionRange?.(end, end)
  }, [input, isWanted])
}
