import { type ComponentType, type ReactNode, useCallback } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSelector } from 'react-redux'
import { useIsFocused } from '../core/navigation/focus'
import { isLandscape } from '../state/window'
import { lazyComponent } from '../ui/lazyComponent'
import { OverlayBoundary } from '../ui/OverlayBoundary'
import { MovingView } from '../ui/scrolling/MovingView'
import { useInterpolated } from '../ui/scrolling/sharedNumber'
import { type Collapser, useCollapser } from '../ui/scrolling/useCollapser'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { useToggle } from '../ui/toggles/useToggle'
import { getFeedMargin } from './homeHeader'
import { homeLayout } from './homeLayout'

// Nobody has asked for it, so nothing tells that it is coming.
const WelcomeDialog = lazyComponent(() => import('./WelcomeDialog'), 'WelcomeDialog', null)

/** How far a feed is scrolled until the header has collapsed. */
const COLLAPSE_DISTANCE = units.size.nav + units.size.bottomInset

export type HomeFeedProps = Pick<Collapser, 'onScroll'> & {
  style: StyleProp<ViewStyle>
  /** Goes to whatever the feed scrolls, also to what stands in place of an empty one. */
  setScrollRef: (list: unknown) => void
}

type Props = {
  header: ReactNode
  /** The height of the header, including the status bar. */
  headerHeight: number
  Feed: ComponentType<HomeFeedProps>
}

/** A feed below a header that collapses while it scrolls. */
export function HomeFrame({ header, headerHeight, Feed }: Props) {
  const isWide = useSelector(isLandscape)
  const { isTablet } = useWindow()
  const isFocused = useIsFocused()
  const welcome = useToggle('welcome')
  const { clampedScroll, onScroll, show } = useCollapser(COLLAPSE_DISTANCE)

  const height = headerHeight - (isWide ? units.size.statusBar : 0)
  const translateY = useInterpolated(clampedScroll, [0, height], [0, -2 * height])
  const opacity = useInterpolated(clampedScroll, [0, COLLAPSE_DISTANCE], [1, 0])
  // Another list begins at its top. If it is too short to scroll, nobody could bring the header back.
  const handleList = useCallback((list: unknown) => void (list && show()), [show])
  return (
    <View style={homeLayout.container}>
      {/* All of this precedes the feed in the focus order: nobody could reach it after an endless list. */}
      {welcome.isOpen && isFocused && !isWide && (
        <OverlayBoundary onClose={welcome.onClose}>
          <WelcomeDialog onClose={welcome.onClose} />
        </OverlayBoundary>
      )}
      <MovingView
        translateY={translateY}
        opacity={opacity}
        style={[homeLayout.filters, { height }]}
      >
        {!isWide && <View style={styles.statusBar} />}
        {header}
      </MovingView>
      <Feed
        style={{ paddingTop: height + getFeedMargin(isTablet) }}
        onScroll={onScroll}
        setScrollRef={handleList}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  statusBar: { height: units.size.statusBar + units.spacing },
})
