import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { AnimatedScrollView } from '../ui/scrolling/AnimatedScrollView'
import { units } from '../ui/theme/units'
import FeaturedIn from './panels/FeaturedIn'
import Leaderboard from './panels/Leaderboard'
import LiveCounter from './panels/LiveCounter'
import Overview from './panels/Overview'
import PopularTags from './panels/PopularTags'
import StatsPerUpload from './panels/StatsPerUpload'

type ScrollProps = ComponentProps<typeof AnimatedScrollView>

type Props = Pick<ScrollProps, 'onScroll' | 'onScrollBeginDrag'> & {
  /** Missing for a moment after signing in. */
  id?: Id
  /** The figures are the viewer's own. */
  isMe?: boolean
  /** The index of the tab that shows. This one comes last, after that of the posts. */
  tabIndex: number
  canViewPosts: boolean
  /** Stands above the panels. */
  header?: ReactNode
  style?: ScrollProps['contentContainerStyle']
  setScrollRef?: ScrollProps['ref']
}

/** The statistics tab, on the user's own profile and on those of others. */
export const UserStats = ({
  id = '',
  isMe = false,
  tabIndex,
  canViewPosts,
  header,
  style,
  setScrollRef,
  onScroll,
  onScrollBeginDrag,
}: Props) => (
  <AnimatedScrollView
    // For another person, the tab remounts: it starts at its top, with nothing chosen.
    key={id}
    ref={setScrollRef}
    contentContainerStyle={[styles.content, style]}
    onScroll={onScroll}
    onScrollBeginDrag={onScrollBeginDrag}
  >
    {header}
    <View style={styles.panels}>
      <LiveCounter id={id} isActive={tabIndex === (canViewPosts ? 3 : 2)} />
      <Overview id={id} isMe={isMe} />
      <FeaturedIn id={id} />
      <PopularTags id={id} />
      <Leaderboard id={id} />
      <StatsPerUpload id={id} isMe={isMe} />
    </View>
  </AnimatedScrollView>
)

const styles = StyleSheet.create({
  content: { paddingTop: units.spacing, paddingBottom: units.size.navClearanceBottom },
  /** Lines of figures are hard to follow across a wide window. */
  panels: { width: '100%', maxWidth: 760, alignSelf: 'center' },
})
