import { memo, useDeferredValue } from 'react'
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { useIsFocused } from '../core/navigation/focus'
import SearchRipple from '../media/tags/SearchRipple'
import type { AppState } from '../state'
import { isLandscape } from '../state/window'
import { keepKeyboard } from '../ui/fields/keepKeyboard'
import { Icon } from '../ui/Icon'
import { bold, font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { suggestionsId, toSuggestedSearch, useSuggestedTerms } from './useSuggestedTerms'

/** ARIA props for browsers, which React Native's types don't know. */
const listbox = { role: 'listbox' } as object

/** The suggestions for the typed words. They cover everything below the search field. */
export function SearchSuggestions() {
  const { suggestions, active } = useSuggestedTerms()
  const terms = useSelector(({ search }: AppState) => search.terms)
  const isWide = useSelector(isLandscape)
  const isFocused = useIsFocused()
  // Deferred, so that the typed characters show first.
  const shown = { suggestions: useDeferredValue(suggestions), terms: useDeferredValue(terms) }
  // A covered screen has the same suggestions, and must not show them.
  return isFocused && shown.suggestions.length > 0 ? (
    <List {...shown} active={active} isWide={isWide} />
  ) : null
}

type Props = { suggestions: readonly string[]; terms: string; active: number; isWide: boolean }

const List = memo(({ suggestions, terms, active, isWide }: Props) => {
  return (
    <View {...keepKeyboard} style={[styles.overlay, isWide && styles.overlayWide]}>
      <ScrollView
        {...listbox}
        id={suggestionsId}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // An iPhone's keyboard lies over the last suggestions. On Android the list ends above it.
        keyboardDismissMode={Platform.OS === 'ios' ? 'on-drag' : 'none'}
        contentContainerStyle={styles.content}
      >
        {suggestions.map((suggestion, index) => (
          <SearchRipple
            key={suggestion}
            {...toSuggestedSearch(suggestion, terms)}
            ripple={{
              id: `${suggestionsId}${index}`,
              role: 'option',
              'aria-selected': index === active,
              focusable: false,
            }}
            style={[styles.row, index === active && styles.active]}
          >
            <Icon name="search" size={units.size.icon.tiny} color={colors.textMain} />
            <HighlightText text={suggestion} typed={terms} />
          </SearchRipple>
        ))}
      </ScrollView>
    </View>
  )
})

/** Highlights what a suggestion adds to the typed words. */
function HighlightText({ text, typed }: { text: string; typed: string }) {
  const found = text.indexOf(typed)
  const end = found < 0 ? text.length : found + typed.length
  return (
    <Text numberOfLines={1} style={styles.text}>
      {text.slice(0, end)}
      <Text style={styles.added}>{text.slice(end)}</Text>
    </Text>
  )
}

const { header, statusBar, navClearanceBottom } = units.size

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: header + units.spacing,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 2,
    backgroundColor: colors.white,
  },
  overlayWide: { top: header - statusBar + 3 * units.spacing },
  content: { paddingBottom: navClearanceBottom },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * units.spacing,
    paddingHorizontal: units.controlsPaddingHoriz,
    paddingVertical: 1.5 * units.spacing,
  },
  active: { backgroundColor: colors.neutral400 },
  text: { ...font.bodyM, flexShrink: 1, color: colors.textGrey },
  added: { ...font.bodyMBold, ...bold, color: colors.titleBlack },
})
