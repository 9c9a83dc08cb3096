import { useEffect, useState } from 'react'
import { StatusBar } from 'react-native'
import { useSelector } from 'react-redux'
import { mediaCode } from '../media/page/mediaCode'
import { whenIdle } from '../platform/idle'
import type { AppState } from '../state'
import { getFeaturedCommunities } from '../state/community/connectCommunityFeed'
import { isLandscape } from '../state/window'
import { CodeSpinner } from '../ui/CodeSpinner'
import { Filter } from '../ui/Filter'
import { lazyComponent } from '../ui/lazyComponent'
import { FollowingMedia } from './FollowingMedia'
import { HomeFrame } from './HomeFrame'
import { HomeHeader } from './HomeHeader'
import { homeHeaderHeight, homeHeaderHeightCommunity } from './homeHeader'
import { TrendingMedia } from './TrendingMedia'

// Lazy, since only members of a community need it.
const loadCommunity = () => import('./HomeCommunity')
const CommunitySelectors = lazyComponent(loadCommunity, 'CommunitySelectors')
const CommunityPosts = lazyComponent(
  loadCommunity,
  'CommunityPosts',
  <CodeSpinner style={{ flex: 1 }} />,
)

/** The first screen: the feed of the user's community, or else the media for everyone. */
export default function HomeScreen() {
  const hasCommunity = useSelector((state: AppState) => getFeaturedCommunities(state).length > 0)
  const isWide = useSelector(isLandscape)
  // Prefetches the screen of a photo, which most people open next.
  useEffect(() => whenIdle(mediaCode.preload), [])
  return (
    <>
      {/* Not in the frame, which mounts anew after a sign-in: it would take the status bar from the screen above. */}
      <StatusBar translucent hidden={isWide} barStyle="dark-content" showHideTransition="slide" />
      {hasCommunity ? <CommunityHome /> : <MediaHome />}
    </>
  )
}

const CommunityHome = () => (
  <HomeFrame
    headerHeight={homeHeaderHeightCommunity}
    header={
      <HomeHeader>
        <CommunitySelectors />
      </HomeHeader>
    }
    Feed={CommunityPosts}
  />
)

const tabs = { trending: TrendingMedia, following: FollowingMedia }
type TabKey = keyof typeof tabs
const keys: readonly TabKey[] = ['trending', 'following']

function MediaHome() {
  const [active, setActive] = useState<TabKey>('trending')
  return (
    <HomeFrame
      headerHeight={homeHeaderHeight}
      header={
        <>
          <HomeHeader />
          <Filter active={active} filters={keys} setFilter={setActive} />
        </>
      }
      Feed={tabs[active]}
    />
  )
}
