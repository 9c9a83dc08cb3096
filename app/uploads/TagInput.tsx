import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Tag } from '../core/api'
import { InputField } from '../ui/fields/InputField'
import { Suggestions } from '../ui/fields/Suggestions'
import { useSuggestionKeys } from '../ui/fields/useSuggestionKeys'

/** Lets the owner submit text that was typed but not confirmed, before the field is used for another upload. */
export type TagInputHandle = { submit: () => void }

type Props = {
  /** Returns the tags that match the text. */
  suggest: (text: string) => readonly Tag[]
  onPick: (tag: Tag) => void
  /** Called by the return key, with the text as it was typed. */
  onSubmit: (text: string) => void
  placeholder?: string
  disabled?: boolean
  focus?: boolean
  onFocus?: () => void
  ref?: Ref<TagInputHandle>
}

/** Milliseconds in which some keyboards report the last text once more, after it was taken. */
const ECHO = 30
const none: readonly Tag[] = []

/** A text field that turns what is typed into tags. */
export function TagInput({
  suggest,
  onPick,
  onSubmit,
  placeholder,
  disabled,
  focus,
  onFocus,
  ref,
}: Props) {
  const [query, setQuery] = useState('')
  const [isOpen, setIsOpen] = useState(false)
  const submitted = useRef({ text: '', time: 0 })
  const found = useMemo(
    () => (isOpen && query.trim() ? suggest(query) : none),
    [isOpen, query, suggest],
  )

  const handleChange = (text: string) => {
    const { text: last, time } = submitted.current
    if (text === last && Date.now() - time < ECHO) return
    setQuery(text)
    setIsOpen(true)
  }
  const handleFocus = () => {
    setIsOpen(true)
    onFocus?.()
  }
  const handlePick = (tag: Tag) => {
    onPick(tag)
    setQuery('')
  }
  const submit = () => {
    if (!query.trim()) return
    submitted.current = { text: query, time: Date.now() }
    setQuery('')
    onSubmit(query)
  }
  useImperativeHandle(ref, () => ({ submit }))

  const { active, field, list } = useSuggestionKeys(found, {
    onPick: handlePick,
    onClose: () => setIsOpen(false),
  })
  return (
    <View style={styles.field}>
      <InputField
        {...field}
        placeholder={placeholder}
        value={query}
        disabled={disabled}
        style={disabled && styles.full}
        focus={focus}
        blurOnSubmit={false}
        onChange={handleChange}
        onFocus={handleFocus}
        onBlur={() => setIsOpen(false)}
        onSubmitEditing={() => (active ? handlePick(active) : submit())}
      />
      {found.length > 0 && <Suggestions {...list} items={found} />}
    </View>
  )
}

const styles = StyleSheet.create({ field: { zIndex: 1 }, full: { opacity: 0.4 } })
