import { useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { trackEvent } from '../core/analytics/track'
import { colors } from '../core/colors'
import { getFeatureVideoSearch } from '../core/config'
import type { ScreenProps } from '../core/navigation/screen'
import { shortenLargeNumber } from '../core/texts/numbers'
import { tagsHeight } from '../media/tags/Tags'
import type { Vertical } from '../state/search/search'
import { getRound, getTotals } from '../state/search/searchResults'
import { isLandscape } from '../state/window'
import { Header } from '../ui/Header'
import { ModalView } from '../ui/modals/ModalView'
import { MovingView } from '../ui/scrolling/MovingView'
import { useInterpolated } from '../ui/scrolling/sharedNumber'
import { type Collapser, useCollapser } from '../ui/scrolling/useCollapser'
import { createTabs, type TabsProps } from '../ui/tabs/createTabs'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { usePageTitle } from '../ui/usePageTitle'
import { PhotoSearch, VideoSearch } from './MediaSearch'
import SearchField from './SearchField'
import SearchFilters from './SearchFilters'
import SearchHeader from './SearchHeader'
import { SearchSuggestions } from './SearchSuggestions'
import { SearchUsers } from './SearchUsers'

const TABS_HEIGHT = 57
/** The height of the part that collapses while the results scroll. */
const headHeight = tagsHeight + TABS_HEIGHT

type Own = { hasVideos: boolean }
type SceneProps = Pick<Collapser, 'onScroll'> & { style: object }

const verticals: readonly Vertical[] = ['photos', 'videos', 'users']

function Tabs({
  index,
  routes,
  renderTabs,
  renderTabView,
  updateLabel,
}: Own & TabsProps<SceneProps>) {
  const isWide = useSelector(isLandscape)
  const { width } = useWindow()
  const totals = useSelector(getTotals)
  const round = useSelector(getRound)
  const [isFiltering, setIsFiltering] = useState(false)
  const vertical = verticals.find((name) => name === routes[index]?.key) ?? 'photos'

  const { clampedScroll, onScroll, show } = useCollapser(headHeight)
  const translateY = useInterpolated(clampedScroll, [0, headHeight], [0, -headHeight])
  const opacity = useInterpolated(clampedScroll, [0, headHeight], [1, 0])
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each of these changes, the list may be at its top.
  useEffect(show, [round, vertical, width])

  useEffect(() => {
    for (const key of verticals) {
      const total = totals?.[key]
      updateLabel({ key, total: total ? `${shortenLargeNumber(total)}` : '' })
    }
  }, [totals, updateLabel])

  const openFilters = () => {
    setIsFiltering(true)
    trackEvent({ name: 'search_screen_filters_open', category: 'search', action: 'isFiltering' })
  }
  const closeFilters = () => setIsFiltering(false)

  const field = { autoSuggest: true, hasBorder: false, iconBackPress: true, vertical }
  return (
    <View style={styles.screen}>
      <StatusBar translucent hidden={isWide} barStyle="dark-content" showHideTransition="slide" />
      {isWide ? (
        <View style={styles.wideRow}>
          <SearchField {...field} isLandscape style={styles.wideField} />
          <View style={styles.wideTabs}>{renderTabs()}</View>
        </View>
      ) : (
        <Header showBackButton={false}>
          <SearchField {...field} showFilters onFilter={openFilters} style={styles.field} />
        </Header>
      )}
      <View style={styles.results}>
        {!isWide && (
          // This precedes the results in the focus order: nobody could reach it after an endless list.
          <MovingView translateY={translateY} opacity={opacity} style={styles.head}>
            <SearchHeader vertical={vertical} />
            <View style={styles.tabs}>{renderTabs()}</View>
          </MovingView>
        )}
        {renderTabView({
          hideTabs: true,
          onScroll,
          style: isWide ? styles.wideScene : styles.scene,
        })}
      </View>
      <SearchSuggestions />
      <ModalView
        isOpen={isFiltering && vertical !== 'users' && !isWide}
        customContents
        onClose={closeFilters}
      >
        <SearchFilters vertical={vertical} onClose={closeFilters} />
      </ModalView>
    </View>
  )
}

const Results = createTabs<Own, SceneProps>(Tabs, [
  { key: 'photos', title: 'translation:common.photos', scene: PhotoSearch },
  {
    key: 'videos',
    title: 'translation:common.videos',
    scene: VideoSearch,
    isShown: ({ hasVideos }) => hasVideos,
  },
  { key: 'users', title: 'translation:common.users', scene: SearchUsers },
])

/** The photos, videos and people that a search has found. */
export default function SearchScreen({ route }: ScreenProps) {
  // The tabs must not change while the screen is open.
  const [hasVideos] = useState(() => getFeatureVideoSearch() === true)
  usePageTitle(String(route.params?.['terms'] ?? ''))
  return <Results screenKey={route.key} hasVideos={hasVideos} />
}

const { spacing, controlsPaddingHoriz, controlsPaddingVert } = units

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  field: { width: '100%', paddingHorizontal: controlsPaddingHoriz },
  results: { flex: 1, overflow: 'hidden' },
  head: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    height: headHeight + spacing,
    backgroundColor: colors.white,
  },
  /** On a wide screen the tabs stay together. */
  tabs: { height: TABS_HEIGHT, maxWidth: 560, marginHorizontal: controlsPaddingHoriz },
  scene: { paddingTop: headHeight + spacing },
  wideScene: { paddingTop: spacing },
  wideRow: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: controlsPaddingVert + spacing / 2,
    paddingHorizontal: controlsPaddingHoriz,
    gap: 2 * spacing,
  },
  wideField: { flex: 3 },
  wideTabs: { flex: 2 },
})
