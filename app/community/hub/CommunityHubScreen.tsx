import { useContext } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { popularUsers } from '../../core/actions'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { isLandscape } from '../../state/window'
import { exploreLayout } from '../../ui/layouts/explore'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { TabScrollContext } from '../../ui/scrolling/TabScroll'
import { units } from '../../ui/theme/units'
import { UserList } from '../../users/UserList'
import { HubSection } from './HubSection'

const PopularUsers = mapForScrollLoad('popularUsers', popularUsers)(UserList)

/** Where members meet: each strip goes on while it is scrolled. */
export default function CommunityHubScreen() {
  const t = useTranslation()
  const isWide = useSelector(isLandscape)
  const { onScroll } = useContext(TabScrollContext)
  return (
    <View style={exploreLayout.container}>
      <StatusBar translucent barStyle="dark-content" />
      <AnimatedScrollView
        keyboardDismissMode="on-drag"
        onScroll={onScroll}
        contentContainerStyle={styles.content}
      >
        <View style={isWide ? exploreLayout.statusBarLandscape : exploreLayout.statusBar} />
        <HubSection
          title={t('discovery.leaderboard')}
          noborder
          addmargin
          contentStyle={styles.leaderboard}
        >
          <PopularUsers horizontal empty={null} />
        </HubSection>
      </AnimatedScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: units.size.navClearanceBottom },
  leaderboard: { height: 340, marginTop: -units.spacing },
})
