import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { type Label, useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import type { Vertical } from '../state/search/search'
import { hasSuggestions, results } from '../state/search/searchResults'
import { LinkButton } from '../ui/buttons/LinkButton'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import RelatedTags from './RelatedTags'

type Props = {
  vertical: Vertical
  /** Nothing stands above it. The user may have blocked all that was found. */
  isEmpty?: boolean
  isComplete: boolean
  /** Why there is nothing more, or nothing at all. */
  message: Label | null
  searchKey: string
  hasRelated: boolean
}

/** Stands below all results, and suggests what to search for next. */
export function SearchFoot({
  vertical,
  isEmpty = false,
  isComplete,
  message,
  searchKey,
  hasRelated,
}: Props) {
  const t = useTranslation()
  if (!isComplete) return null
  const shown = message ?? (isEmpty ? 'translation:streams.search.no_results_terms' : null)
  return (
    <View style={styles.foot}>
      {shown && (
        <Text
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          numberOfLines={4}
          style={styles.message}
        >
          {t(shown, { terms: `"${searchKey}"` })}
        </Text>
      )}
      <Text style={styles.title}>
        {t(hasRelated ? 'search.footer.suggestions' : 'search.footer.nothing')}
      </Text>
      <View style={styles.box}>
        <RelatedTags vertical={vertical} contentStyle={styles.tags} />
        <LinkButton
          asButton
          fullWidth
          variant="white"
          label={t('search.footer.browse_action')}
          route="Explore"
        />
      </View>
    </View>
  )
}

export default connect((state: AppState, { vertical }: { vertical: Vertical }) => ({
  isComplete: results[vertical].getStatus(state) === 'complete',
  message: results[vertical].getMessage(state),
  searchKey: state.search.key,
  hasRelated: hasSuggestions(state),
}))(SearchFoot)

const { spacing } = units

const styles = StyleSheet.create({
  foot: { width: '100%', paddingTop: 4 * spacing },
  message: {
    ...font.bodyM,
    marginBottom: 2 * spacing,
    paddingHorizontal: units.controlsPaddingHoriz,
    textAlign: 'center',
    color: colors.textMain,
  },
  title: {
    ...font.headlineH5,
    paddingHorizontal: units.controlsPaddingHoriz,
    textAlign: 'center',
    color: colors.titleBlack,
  },
  box: {
    marginTop: 3 * spacing,
    paddingVertical: spacing,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.white,
  },
  tags: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: units.controlsPaddingHoriz },
})
