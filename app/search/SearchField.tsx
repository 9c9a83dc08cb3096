import { useEffect, useRef, useState } from 'react'
import {
  Keyboard,
  type StyleProp,
  StyleSheet,
  type TextInput,
  View,
  type ViewStyle,
} from 'react-native'
import { useStore } from 'react-redux'
import { trackEvent } from '../core/analytics/track'
import { colors } from '../core/colors'
import { createKey } from '../core/searchKey'
import { trimLastLetter } from '../core/texts/text'
import { useTranslation } from '../core/texts/translation'
import { repeatable } from '../platform/secondTap'
import type { AppState } from '../state'
import { connectSearchField, type SearchFieldProps } from '../state/search/connectSearch'
import type { Vertical } from '../state/search/search'
import { IconButton } from '../ui/buttons/IconButton'
import { TextButton } from '../ui/buttons/TextButton'
import { keepKeyboard } from '../ui/fields/keepKeyboard'
import { fieldStyles } from '../ui/theme/fields'
import { headerShadow } from '../ui/theme/headers'
import { units } from '../ui/theme/units'
import { SearchBackKey } from './SearchBackKey'
import { SearchInput } from './SearchInput'

/** Milliseconds that typing must pause before an instant search. */
const TYPING_DELAY = 400

type Props = SearchFieldProps & {
  /** Requests suggestions for the typed words, which `SearchSuggestions` shows. */
  autoSuggest?: boolean
  /** Begins with a back button. Like a phone's back key, it goes through the earlier searches, then off the screen. */
  iconBackPress?: boolean
  /** Searches as soon as typing pauses. */
  instant?: boolean
  isLandscape?: boolean
  hasBorder?: boolean
  vertical?: Vertical
  showFilters?: boolean
  onFilter?: () => void
  onChange?: (terms: string) => void
  onFocus?: () => void
  onBlur?: () => void
  style?: StyleProp<ViewStyle>
}

/** The field for all typed searches. Its text is in the store, so that it always shows the current search. */
export function SearchField({
  autoSuggest = false,
  iconBackPress = false,
  instant = false,
  isLandscape = false,
  hasBorder = true,
  vertical = 'photos',
  showFilters = false,
  onFilter,
  onChange,
  onFocus,
  onBlur,
  style,
  isEmpty,
  previousKey,
  historyLength,
  ...handlers
}: Props) {
  const t = useTranslation()
  const { getState } = useStore<AppState>()
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)

  const { search: photos, searchVideo: videos, searchUser: users } = handlers
  const runSearch = { photos, videos, users }[vertical]

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  useEffect(() => {
    // A phone's back key hides the keyboard, but leaves the field focused: the next tap would only blur it.
    const subscription = Keyboard.addListener('keyboardDidHide', () => input.current?.blur())
    return () => subscription.remove()
  }, [])

  const handleChange = (text: string) => {
    handlers.searchChange(text)
    clearTimeout(timer.current)
    if (instant && text) timer.current = setTimeout(() => runSearch(text), TYPING_DELAY)
    onChange?.(text)
  }

  const handleSubmit = () => {
    const { terms } = getState().search
    if (!terms) return
    clearTimeout(timer.current)
    const property = trimLastLetter(vertical)
    trackEvent({ category: 'search', action: 'internal', label: terms, property })
    runSearch(terms)
    const key = createKey(terms)
    if (!instant || key !== previousKey) handlers.navigate('Search', { terms, key })
    Keyboard.dismiss()
  }

  const handleBack = () => {
    if (historyLength > 1) handlers.pop()
    else handlers.back()
  }

  const canFilter = showFilters && vertical !== 'users' && !isEmpty && !isFocused && !isLandscape
  return (
    <View style={[styles.row, hasBorder && headerShadow, style]}>
      {(iconBackPress || instant) && <SearchBackKey onBack={handleBack} />}
      <View style={[styles.box, isFocused && fieldStyles.isFocused]}>
        {iconBackPress || (instant && !isFocused) ? (
          <IconButton
            {...repeatable}
            name="chevronLeft24"
            label={t('common.go_back')}
            size="tiny"
            onPress={handleBack}
            style={styles.icon}
          />
        ) : (
          <IconButton
            {...keepKeyboard}
            name="search"
            label={t('search.button')}
            size="tiny"
            color={colors.searchIcon}
            onPress={() => (isFocused ? handleSubmit() : input.current?.focus())}
            style={styles.icon}
          />
        )}
        <SearchInput
          input={input}
          handlers={handlers}
          autoSuggest={autoSuggest && !instant}
          isFocused={isFocused}
          onChange={handleChange}
          onFocus={() => {
            setIsFocused(true)
            onFocus?.()
          }}
          onBlur={() => {
            setIsFocused(false)
            onBlur?.()
          }}
          onSubmit={handleSubmit}
        />
        {!isEmpty && (
          <IconButton
            {...keepKeyboard}
            name="close"
            label={t('common.clear')}
            size="tiny"
            onPress={() => {
              handleChange('')
              // This button unmounts with the text, so the focus goes to the field, for the next words.
              input.current?.focus()
            }}
            style={styles.icon}
          />
        )}
      </View>
      {!isEmpty && isFocused && !isLandscape && (
        <TextButton
          {...keepKeyboard}
          variant="plain"
          size="tiny"
          textSize="small"
          labelStyle={styles.submit}
          label={t('search.button')}
          // The return key does the same.
          focusable={false}
          onPress={handleSubmit}
        />
      )}
      {canFilter && (
        <IconButton name="filter" label={t('search.filters')} size="small" onPress={onFilter} />
      )}
    </View>
  )
}

export default connectSearchField(SearchField)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * units.spacing,
    height: units.size.search,
  },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral300,
  },
  icon: { width: 44, height: '100%' },
  submit: { color: colors.titleBlack },
})
