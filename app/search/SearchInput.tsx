import { debounce } from 'es-toolkit'
import { type RefObject, useEffect, useMemo } from 'react'
import { Keyboard, StyleSheet, TextInput, type TextInputKeyPressEvent } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { executeSearch } from '../media/tags/executeSearch'
import type { AppState } from '../state'
import type { SearchHandlers } from '../state/search/connectSearch'
import { walkSuggestions } from '../ui/fields/walkSuggestions'
import { fieldStyles } from '../ui/theme/fields'
import { suggestionsId, toSuggestedSearch, useSuggestedTerms } from './useSuggestedTerms'

/** Milliseconds by which the requests for suggestions are debounced. */
const DEBOUNCE_SEARCH = 20

type Props = {
  input: RefObject<TextInput | null>
  handlers: SearchHandlers
  /** Requests suggestions for the typed words. */
  autoSuggest: boolean
  isFocused: boolean
  onChange: (terms: string) => void
  onFocus: () => void
  onBlur: () => void
  onSubmit: () => void
}

/** The text input. The arrow keys walk through the suggestions below it, and the return key searches for one. */
export function SearchInput({
  input,
  handlers,
  autoSuggest,
  isFocused,
  onChange,
  onFocus,
  onBlur,
  onSubmit,
}: Props) {
  const t = useTranslation()
  const terms = useSelector(({ search }: AppState) => search.terms)
  const { searchClearSuggestions, searchGetSuggestions } = handlers
  const { suggestions, active, setActive } = useSuggestedTerms()
  const isOpen = suggestions.length > 0

  const askSoon = useMemo(
    () => debounce(searchGetSuggestions, DEBOUNCE_SEARCH),
    [searchGetSuggestions],
  )
  useEffect(() => {
    if (!autoSuggest) return
    return () => {
      askSoon.cancel()
      searchClearSuggestions()
    }
  }, [autoSuggest, askSoon, searchClearSuggestions])

  const handleChange = (text: string) => {
    setActive(-1)
    onChange(text)
    if (autoSuggest && text) askSoon(text)
  }

  const handleKey = (event: TextInputKeyPressEvent) => {
    const { key } = event.nativeEvent
    const next = walkSuggestions(key, active, suggestions.length)
    if (next !== undefined) setActive(next)
    else if (key !== 'Escape') return
    else if (isOpen) searchClearSuggestions()
    // While the field has the focus, the page ignores its keys. After this blur, the next Escape goes back.
    else input.current?.blur()
    event.preventDefault()
  }

  const handleSubmit = () => {
    const term = suggestions[active]
    if (term === undefined) return onSubmit()
    executeSearch({ ...handlers, ...toSuggestedSearch(term, terms) })
    Keyboard.dismiss()
  }

  const placeholder = t('search.field_placeholder')
  /** ARIA props for browsers, which React Native's types don't know. */
  const combobox = {
    role: 'combobox',
    'aria-expanded': isOpen,
    'aria-controls': suggestionsId,
    'aria-activedescendant': active < 0 ? undefined : `${suggestionsId}${active}`,
  } as object

  return (
    <TextInput
      {...combobox}
      ref={input}
      value={terms}
      accessibilityLabel={placeholder}
      placeholder={isFocused ? '' : placeholder}
      placeholderTextColor={colors.searchIcon}
      autoCapitalize="none"
      spellCheck={false}
      returnKeyType="search"
      enablesReturnKeyAutomatically
      blurOnSubmit={false}
      underlineColorAndroid="transparent"
      onChangeText={handleChange}
      onFocus={onFocus}
      onBlur={onBlur}
      onKeyPress={handleKey}
      onSubmitEditing={handleSubmit}
      style={[fieldStyles.input, styles.input]}
    />
  )
}

const styles = StyleSheet.create({
  /** The box around it shows the focus. */
  input: { height: '100%', outlineWidth: 0 },
})
