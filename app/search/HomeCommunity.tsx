import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import CommunityFeed from '../community/feed/CommunityFeed'
import { RefreshButton } from '../community/feed/RefreshButton'
import Onboarding from '../community/welcome/Onboarding'
import { type FeedFilter, homeFilterChange, SETTINGS_CHANGE } from '../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  trackCommunityClick,
} from '../core/analytics/community'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import {
  connectCommunityFeed,
  type CommunityFeed as Feed,
} from '../state/community/connectCommunityFeed'
import { getFeedFilter } from '../state/community/home'
import { Selector } from '../ui/Selector'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import type { HomeFeedProps } from './HomeFrame'

/** Below this width the words of the filter would leave no room for the name of the community. */
const NARROW = 360

type Props = Pick<Feed, 'featuredCommunities' | 'communityId'>

/** Selects the community whose posts Home shows, and whether only those by people whom the user follows. */
export const CommunitySelectors = connectCommunityFeed(
  ({ featuredCommunities, communityId }: Props) => {
    const t = useTranslation()
    const dispatch = useDispatch()
    const feedFilter = useSelector(getFeedFilter)
    const isNarrow = useWindow().width < NARROW
    const [first, ...others] = featuredCommunities.map(({ id, attributes }) => ({
      value: id,
      label: attributes.name,
    }))

    const handleCommunity = (value: Id) => {
      dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value })
      dispatch(homeFilterChange('all'))
    }
    const handleFilter = (feed_filter: FeedFilter) => {
      const label = { community_id: communityId, feed_filter }
      const { FEED_FILTER_CLICK } = CommunityEventCategory
      trackCommunityClick(FEED_FILTER_CLICK, label, CommunityEventLocation.FEED)
      dispatch(homeFilterChange(feed_filter))
    }
    return (
      <View style={styles.row}>
        {first && (
          // A long name is truncated to leave room for the other selector and the button.
          <View style={styles.name}>
            <Selector
              options={[first, ...others]}
              value={communityId}
              style={styles.selector}
              onSelect={handleCommunity}
            />
          </View>
        )}
        <Selector<FeedFilter>
          options={[
            { value: 'all', label: t('posts.filters.filter_all'), icon: 'globe' },
            { value: 'following', label: t('posts.filters.filter_following'), icon: 'userGroup' },
          ]}
          value={feedFilter}
          isCompact={isNarrow}
          style={styles.selector}
          onSelect={handleFilter}
        />
        <View style={styles.refresh}>
          <RefreshButton feedFilter={feedFilter} />
        </View>
      </View>
    )
  },
)

export function CommunityPosts(props: HomeFeedProps) {
  const feedFilter = useSelector(getFeedFilter)
  // With another filter, the feed remounts at its top.
  return (
    <>
      <CommunityFeed key={feedFilter} {...props} feedFilter={feedFilter} />
      <Onboarding />
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    gap: units.spacing,
  },
  name: { flexShrink: 1 },
  selector: { paddingHorizontal: 1.5 * units.spacing },
  refresh: { marginLeft: 'auto' },
})
