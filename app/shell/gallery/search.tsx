/*
 * Shows the search field, suggestions, links and tag bars together with the terms that the store
 * currently holds. `Terms` requests the popular searches once it is mounted. The search components
 * get no callbacks here, so the last line, which reads `state.search.terms`, is where a search
 * becomes visible in this group.
 */
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { popularSearch } from '../../core/actions'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  Icon,
  SearchButton,
  SearchField,
  SearchLink,
  SearchRipple,
  SearchSuggestions,
  TagBar,
  TagsBlock,
} from '../components'
import type { Group } from './group'

function Terms() {
  const dispatch = useDispatch()
  // `dispatch` stays the same for the same store, so this runs on mount and not after each change
  // of the terms.
  useEffect(() => void dispatch(popularSearch()), [dispatch])
  // An empty string is falsy just as a missing value is, so both end up as “nothing yet” below.
  const terms = useSelector((state: AppState) => state.search.terms)
  return (
    <>
      <View style={styles.screen}>
        <SearchField autoSuggest showFilters hasBorder={false} />
        <SearchSuggestions />
      </View>
      <View style={styles.row}>
        <SearchButton term="forest" prefix="#" />
        <SearchLink term="morning fog" capitalize />
        <SearchLink term="out of reach" disabled />
      </View>
      <SearchRipple term="northern lights" style={[styles.row, styles.suggestion]}>
        <Icon name="search" size={units.size.icon.small} color={colors.textMain} />
        <Text style={styles.text}>northern lights</Text>
      </SearchRipple>
      <TagsBlock tags={['fog', 'harbour', 'first light', 'lanterns', 'market', 'snow', 'tide']} />
      <TagBar />
      <View style={styles.suggestion}>
        <TagBar hasImages />
      </View>
      <Text style={styles.text}>Searched for: {terms || 'nothing yet'}</Text>
    </>
  )
}

export const search: Group = { name: 'Terms to search for', Group: Terms }

/**
 * `row` and `suggestion` set different properties, so the ripple that combines them gets both in
 * full, whatever their order.
 */
const styles = StyleSheet.create({
  /** A box for components that cover a whole screen. */
  screen: { height: 50 * units.spacing, padding: units.spacing, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 * units.spacing },
  suggestion: { padding: units.headerSpacing, backgroundColor: colors.white },
  text: { ...font.bodyM, color: colors.textMain },
})
