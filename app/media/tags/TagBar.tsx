/*
 * Shows popular search terms in a sideways list that asks for more as its end comes near. The
 * store supplies items, status and `onTrigger` through `connectPopularSearch`; `useEndReached`
 * turns the last of these into the handler of the list. Each item becomes a `Tag` with a picture
 * or a plain `SearchButton`, and both run the search themselves, so no press is handled here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { popularSearch } from '../../core/actions'
import type { TrendingSearch } from '../../core/api'
import { colors } from '../../core/colors'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { Spinner } from '../../ui/Spinner'
import { AnimatedList } from '../../ui/scrolling/AnimatedList'
import { Strip } from '../../ui/scrolling/Strip'
import { useEndReached } from '../../ui/scrolling/useEndReached'
import { centered } from '../../ui/theme/centered'
import { getTags } from '../../ui/theme/tags'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import type { SearchProps } from './executeSearch'
import SearchButton from './SearchButton'
import { Tag } from './Tag'

/**
 * The tracking label falls back to 'popular', which makes `executeSearch` report
 * 'search_link_popular' under its general category 'search'.
 */
type Props = Pick<Paging, 'status' | 'onTrigger'> &
  Pick<SearchProps, 'trackingLabel' | 'vertical' | 'historyShouldClearOnSubmit'> & {
    /**
     * The query of an item serves as its key in the list, its visible text and its search term, so
     * it should occur only once.
     */
    items?: readonly TrendingSearch[]
    /** Shows each term with its picture. */
    hasImages?: boolean
    style?: StyleProp<ViewStyle>
  }

/** What many people search for now, in one row that scrolls sideways. */
export function TagBar({
  items = [],
  status,
  onTrigger,
  hasImages = false,
  trackingLabel = 'popular',
  style,
  ...search
}: Props) {
  const { tagBarStyles } = useWindow(getTags)
  // Stands before the early return for an empty list, since hooks must run in the same order on
  // each render.
  const handleEnd = useEndReached(items, onTrigger)
  const bar = hasImages ? tagBarStyles.baseImages : tagBarStyles.base
  // An empty list still draws the bar instead of nothing, with a spinner only while loading. If
  // loading failed or found no terms, the bar stays blank.
  if (items.length === 0)
    return <View style={[bar, styles.waiting]}>{status === 'loading' && <Spinner />}</View>

  return (
    <Strip>
      <AnimatedList
        horizontal
        data={items}
        keyExtractor={({ query }) => query}
        renderItem={({ item: { query, image } }) =>
          hasImages ? (
            <Tag
              title={query}
              image={image}
              trackingLabel={trackingLabel}
              vertical={search.vertical}
              style={styles.tag}
              innerStyle={styles.tile}
              textStyle={styles.title}
            />
          ) : (
            <SearchButton
              {...search}
              term={query}
              trackingLabel={trackingLabel}
              style={styles.tag}
            />
          )
        }
        initialNumToRender={3}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onEndReached={handleEnd}
        style={[bar, styles.bar, style]}
        contentContainerStyle={tagBarStyles.content}
      />
    </Strip>
  )
}

/**
 * Exported on its own so that another component can be connected to the same list of popular
 * searches.
 */
export const connectPopularSearch = mapForScrollLoad('popularSearch', popularSearch)

/** Only the gallery shows it. */
export default connectPopularSearch(TagBar)

/**
 * `tile` and `title` are used only with pictures. `Tag` applies them after its own styles, so they
 * override its background and text. `flexGrow: 0` keeps the list from stretching along its parent.
 */
const styles = StyleSheet.create({
  waiting: centered,
  bar: { flexGrow: 0 },
  tag: { marginRight: units.spacing },
  tile: { backgroundColor: colors.white },
  title: {
    ...font.bodyL,
    color: colors.black,
    // A browser would keep the tag's own shadow if this one had no size.
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 1,
    textShadowColor: colors.transparent,
    textTransform: 'capitalize',
  },
})
