import { useContext, useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { mediaCode } from '../media/page/mediaCode'
import { whenIdle } from '../platform/idle'
import { isLandscape } from '../state/window'
import { Filter } from '../ui/Filter'
import { homeLayout } from '../ui/layouts/home'
import { getFeedMargin, homeHeaderHeight } from '../ui/layouts/homeHeader'
import { lend } from '../ui/lend'
import { MovingView } from '../ui/scrolling/MovingView'
import { useMapped } from '../ui/scrolling/moving'
import { TabScrollContext } from '../ui/scrolling/TabScroll'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { useToggle } from '../ui/toggles/useToggle'
import { FollowingMedia } from './FollowingMedia'
import { HomeHeader } from './HomeHeader'
import { TrendingMedia } from './TrendingMedia'

const WelcomeDialog = lend(() => import('./WelcomeDialog'), 'WelcomeDialog')

const tabs = { trending: TrendingMedia, following: FollowingMedia }
type TabKey = keyof typeof tabs
const keys: readonly TabKey[] = ['trending', 'following']

/** The first screen: two feeds below a header that makes room for them. */
export default function HomeScreen() {
  const [active, setActive] = useState<TabKey>('trending')
  const isWide = useSelector(isLandscape)
  const { isTablet } = useWindow()
  const welcome = useToggle('welcome')
  const { clampedScroll, collapserOpacity, onScroll } = useContext(TabScrollContext)
  // Most people open a photo next, and shall not wait for its screen.
  useEffect(() => whenIdle(mediaCode.preload), [])

  const height = homeHeaderHeight - (isWide ? units.size.statusBar : 0)
  const translateY = useMapped(clampedScroll, [0, height], [0, -2 * height])

  const Feed = tabs[active]
  return (
    <View style={homeLayout.container}>
      <StatusBar translucent hidden={isWide} barStyle="dark-content" showHideTransition="slide" />
      {/* All before the feed, which has no end that a keyboard could come to. */}
      {welcome.isOpen && !isWide && <WelcomeDialog onClose={welcome.onClose} />}
      <MovingView
        translateY={translateY}
        opacity={collapserOpacity}
        style={[homeLayout.filters, { height }]}
      >
        {!isWide && <View style={styles.statusBar} />}
        <HomeHeader />
        <Filter active={active} filters={keys} setFilter={setActive} />
      </MovingView>
      <Feed style={{ paddingTop: height + getFeedMargin(isTablet) }} onScroll={onScroll} />
    </View>
  )
}

const styles = StyleSheet.create({
  statusBar: { height: units.size.statusBar + units.spacing },
})
