import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import SearchLink from '../media/tags/SearchLink'
import { tagsHeight } from '../media/tags/Tags'
import { connect } from '../state/connect'
import type { Vertical } from '../state/search/search'
import { getSpellingSuggest, hasSuggestions } from '../state/search/searchResults'
import { Texty } from '../ui/Texty'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import RelatedTags from './RelatedTags'

type Props = {
  vertical: Vertical
  /** The current search. The field may already contain other words. */
  searchKey: string
  spelling?: string
  hasRelated: boolean
}

/** Stands above the results: it suggests another spelling or related searches, or else names the search. */
export function SearchHead({ vertical, searchKey, spelling, hasRelated }: Props) {
  const t = useTranslation()
  if (!spelling && hasRelated) {
    return <RelatedTags vertical={vertical} contentStyle={styles.tags} />
  }
  return (
    <View style={styles.row}>
      {spelling ? (
        <Texty
          text={t('search.header.spelling')}
          meta={{ spelling }}
          renderers={{
            spelling: (term) => (
              <SearchLink
                term={term}
                trackingLabel="spelling"
                vertical={vertical}
                hitSlop={1.5 * units.spacing}
                labelStyle={font.headlineH5}
              />
            ),
          }}
          fragmentStyle={styles.title}
          style={styles.spelling}
        />
      ) : (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {searchKey && t('search.header.title', { terms: searchKey })}
        </Text>
      )}
    </View>
  )
}

export default connect((state) => ({
  searchKey: state.search.key,
  spelling: getSpellingSuggest(state),
  hasRelated: hasSuggestions(state),
}))(SearchHead)

const styles = StyleSheet.create({
  row: {
    height: tagsHeight,
    justifyContent: 'center',
    paddingHorizontal: units.controlsPaddingHoriz,
  },
  tags: { paddingHorizontal: units.controlsPaddingHoriz },
  title: { ...font.headlineH5, color: colors.titleBlack },
  spelling: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
})
