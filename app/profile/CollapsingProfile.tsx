import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useRefocus } from '../core/navigation/focus'
import { Header } from '../ui/Header'
import { HiddenFoot } from '../ui/loading/LoadState'
import { ClippedView } from '../ui/scrolling/ClippedView'
import { isKeyFocus } from '../ui/scrolling/isKeyFocus'
import { MovingView } from '../ui/scrolling/MovingView'
import type { Scrollable } from '../ui/scrolling/scroller'
import type { OnScroll } from '../ui/scrolling/useTabScrolls'
import { DragHandle } from '../ui/sliding/DragHandle'
import type { TabsProps } from '../ui/tabs/createTabs'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { fullHeaderSize, statsHeaderSize, userLayout } from '../users/userLayout'
import { PullToRefresh } from './PullToRefresh'
import { useCollapsingHeader } from './useCollapsingHeader'
import { useHeight } from './useHeight'

const { spacing, cardSpacing, size, defaultGrid } = units

/** The width of the menu, including the space after it. */
const MENU_WIDTH = 58

/** The measures in which the user's own profile differs from those of others. */
const looks = {
  mine: { firstHeight: statsHeaderSize + size.statusBar, tabsAhead: cardSpacing / 2 },
  others: { firstHeight: fullHeaderSize, tabsAhead: 0 },
}

/** What each tab's scene gets, beside the props of the screen. */
export type SceneProps = {
  id?: Id
  isMe: boolean
  /** The index of the active tab. */
  tabIndex: number
  displayStatus: boolean
  /** Stands above the scene's content and scrolls with it. */
  header: ReactNode
  /**
   * For the content of the scene's list: makes it high enough for the header to stay collapsed, and lets it begin where
   * those of the other tabs begin.
   */
  style: { minHeight: number; marginTop: number; paddingTop: number }
  onScroll?: OnScroll
  onScrollBeginDrag: () => void
  setScrollRef: (list: Scrollable | null) => void
}

/** The options for `createTabs`, which makes each scene's `SceneProps` of them. */
export type SceneOptions = Pick<
  SceneProps,
  'id' | 'isMe' | 'tabIndex' | 'displayStatus' | 'style' | 'onScrollBeginDrag'
> & {
  keyedHeader: (key: string) => ReactNode
  keyedOnScroll: (key: string) => OnScroll | undefined
  keyedSetScrollRef: (key: string) => SceneProps['setScrollRef']
}

type Props = Pick<TabsProps<SceneOptions>, 'index' | 'routes' | 'renderTabs' | 'renderTabView'> & {
  id?: Id
  isMe?: boolean
  isLandscape: boolean
  /** The profile block. */
  block: ReactNode
  /** The short name, which moves into the header bar when the profile block has collapsed. */
  name: ReactNode
  /** Stands in the header bar, after the name. `menu` fades out when the name appears. */
  menu?: ReactNode
  actions?: ReactNode
  onBack?: () => void
  /** Called after a long pull at the header (pull to refresh). */
  onRefresh?: () => void
  isRefreshing?: boolean
  /** Stands at the head of the lists, below the room for the profile block. */
  renderListHeader?: (key: string) => ReactNode
  /** Banners below the header bar. */
  alerts?: ReactNode
  /** Sheets. */
  children?: ReactNode
}

/** The page of a person: a header that collapses while the list of the active tab scrolls. */
export function CollapsingProfile({
  index,
  routes,
  renderTabs,
  renderTabView,
  id,
  isMe = false,
  isLandscape,
  block,
  name,
  menu,
  actions,
  onBack,
  onRefresh,
  isRefreshing = false,
  renderListHeader,
  alerts,
  children,
}: Props) {
  const { isTablet } = useWindow()
  const isWide = isTablet || isLandscape
  const look = isMe ? looks.mine : looks.others
  const keys = routes.map(({ key }) => key)
  const motion = useCollapsingHeader({ keys, index, isLandscape, ...look })
  const { scroll, height } = motion
  const [bodyHeight, setBodyHeight] = useState(0)
  const tabBar = useHeight(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another person opens at the top.
  useEffect(() => scroll.toTop(), [scroll, id])

  useEffect(() => scroll.holdPull(isRefreshing), [scroll, isRefreshing])
  useRefocus(scroll.reset)

  const handleMove = (distance: number) => {
    const isLong = scroll.handleMove(distance)
    if (isLong && !isRefreshing) onRefresh?.()
  }
  const handle = {
    onBegin: scroll.handleBegin,
    onMove: handleMove,
    onEnd: scroll.handleEnd,
    onWheel: scroll.scrollBy,
  }
  const space = tabBar.height + (isLandscape ? 0 : height)
  const gap = isWide ? defaultGrid.tablet.gap : defaultGrid.gap

  return (
    <View style={userLayout.container}>
      {onRefresh && <PullToRefresh translateY={motion.spinnerShift} isRefreshing={isRefreshing} />}
      <Header
        dark
        light
        matchStatusBar
        showBackButton={onBack !== undefined}
        onPressClose={onBack}
        backButtonStyle={isLandscape && userLayout.backButtonLandscape}
        style={isLandscape && userLayout.headerLandscape}
        actionContent={
          <View
            style={[
              userLayout.actionContentContainer,
              isLandscape && userLayout.actionContentContainerLandscape,
            ]}
          >
            <MovingView
              isSteady
              translateY={isLandscape ? undefined : motion.nameShift}
              opacity={isLandscape ? undefined : motion.nameOpacity}
              style={[
                styles.name,
                onBack && styles.nameAfterBack,
                // In portrait, the name and the menu never show together.
                !isLandscape && Boolean(menu) && styles.nameOverMenu,
              ]}
            >
              {name}
            </MovingView>
            {menu && (
              <MovingView
                isSteady
                opacity={isLandscape ? undefined : motion.menuOpacity}
                style={styles.menu}
              >
                {menu}
              </MovingView>
            )}
            {actions}
          </View>
        }
      />
      {alerts}
      <View
        style={styles.body}
        onLayout={({ nativeEvent }) => setBodyHeight(nativeEvent.layout.height)}
      >
        {!isLandscape && (
          <ClippedView
            cut={motion.blockCut}
            maxCut={height}
            // In a low window, or with large letters, nobody would ever see the foot of the block.
            isScrolling={height > bodyHeight}
            style={userLayout.headerWindow}
          >
            <DragHandle {...handle}>
              <View
                {...motion.measured}
                style={userLayout.infoHeader}
                // When the keyboard moves the focus into the block, it must be visible.
                onFocus={({ target }) => isKeyFocus(target) && scroll.toTop()}
              >
                {block}
              </View>
            </DragHandle>
          </ClippedView>
        )}
        <MovingView
          isSteady
          translateY={isLandscape ? undefined : motion.tabsShift}
          style={[userLayout.header, { top: isLandscape ? 0 : height + cardSpacing }]}
        >
          <DragHandle {...handle}>
            <View {...tabBar.measured} style={[styles.tabs, !isLandscape && styles.roundTabs]}>
              <View style={[userLayout.tabsWrap, isWide && userLayout.tabsWrapLandscape]}>
                {renderTabs()}
              </View>
            </View>
          </DragHandle>
        </MovingView>
        <HiddenFoot value={isLandscape ? 0 : height}>
          {renderTabView({
            swipeEnabled: false,
            hideTabs: true,
            id,
            isMe,
            tabIndex: index,
            displayStatus: true,
            style: {
              minHeight: bodyHeight + (isLandscape ? 0 : height),
              marginTop: 0,
              paddingTop: 0,
            },
            onScrollBeginDrag: scroll.stop,
            keyedHeader: (key) => (
              <View
                style={[
                  styles.listHeader,
                  // The grid of media keeps this gap at its left by itself.
                  { paddingTop: space, paddingLeft: key === 'media' ? 0 : gap, paddingRight: gap },
                ]}
              >
                {renderListHeader?.(key)}
              </View>
            ),
            keyedOnScroll: motion.getOnScroll,
            keyedSetScrollRef: scroll.setList,
          })}
        </HiddenFoot>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, width: '100%', overflow: 'hidden' },
  tabs: { paddingTop: spacing, backgroundColor: colors.white },
  roundTabs: {
    paddingTop: units.tabsRadiusHeaderHeight - 2 * spacing,
    borderTopLeftRadius: units.borderRadiusLarge,
    borderTopRightRadius: units.borderRadiusLarge,
  },
  name: { flexShrink: 1, flexGrow: 1 },
  nameAfterBack: { marginLeft: 24 },
  nameOverMenu: { marginRight: spacing - MENU_WIDTH },
  menu: { width: MENU_WIDTH },
  listHeader: { marginBottom: spacing, backgroundColor: colors.white },
})
