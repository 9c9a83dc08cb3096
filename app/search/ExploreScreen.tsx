import type { ComponentProps } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { CollectionList } from '../collections/CollectionList'
import { getCollections, popularSearch } from '../core/actions'
import { getFeatureTrendingTopicsDisplay } from '../core/config'
import { useTranslation } from '../core/texts/translation'
import { connectPopularSearch, TagBar } from '../media/tags/TagBar'
import { mapForScrollLoad } from '../state/lists/connectList'
import { isLandscape } from '../state/window'
import { Section } from '../ui/Section'
import { exploreLayout } from '../ui/theme/explore'
import { units } from '../ui/theme/units'
import SearchField from './SearchField'
import { SearchSuggestions } from './SearchSuggestions'

type ListProps = ComponentProps<typeof CollectionList>

/** Topics that failed to load show no error of their own, so a retry of the collections refetches them, too. */
const Collections = mapForScrollLoad(
  'collections',
  getCollections,
)(({ onRetry, ...list }: ListProps) => {
  const dispatch = useDispatch()
  const handleRetry = () => {
    onRetry()
    dispatch(popularSearch())
  }
  return <CollectionList {...list} onRetry={handleRetry} />
})

/** The screen on which a search begins: a field, popular topics and public collections. */
export default function ExploreScreen() {
  const isOnSide = useSelector(isLandscape)
  return (
    <View style={exploreLayout.container}>
      <Collections
        size="large"
        empty={null}
        keyboardShouldPersistTaps="handled"
        onTouchMove={Keyboard.dismiss}
      >
        <View style={isOnSide ? exploreLayout.statusBarLandscape : exploreLayout.statusBar} />
        <SearchField autoSuggest hasBorder={false} isLandscape={isOnSide} style={styles.field} />
        {getFeatureTrendingTopicsDisplay() && <Topics />}
      </Collections>
      <SearchSuggestions />
    </View>
  )
}

/** The popular topics. Without any, the section is left out. */
const Topics = connectPopularSearch((topics: Parameters<typeof TagBar>[0]) => {
  const t = useTranslation()
  if (!topics.items?.length && topics.status !== 'loading') return null
  return (
    <Section title={t('discovery.browsebyCategory')} style={styles.section}>
      <TagBar {...topics} hasImages />
    </Section>
  )
})

const styles = StyleSheet.create({
  section: { marginBottom: 2 * units.spacing },
  field: { marginTop: units.spacing, marginHorizontal: 2 * units.spacing },
})
