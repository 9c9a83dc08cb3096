import { useContext } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { popularUsers } from '../../core/actions'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { isLandscape } from '../../state/window'
import { exploreLayout } from '../../ui/layouts/explore'
import { Section } from '../../ui/Section'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { TabScrollContext } from '../../ui/scrolling/TabScroll'
import { units } from '../../ui/theme/units'
import { UserList } from '../../users/UserList'

const PopularUsers = mapForScrollLoad('popularUsers', popularUsers)(UserList)

/** Where members meet. Challenges and meetups are loaded already, and will have strips of their own. */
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
        <Section
          title={t('discovery.leaderboard')}
          style={styles.section}
          contentStyle={styles.leaderboard}
        >
          <PopularUsers horizontal empty={null} />
        </Section>
      </AnimatedScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: units.size.navClearanceBottom },
  section: { marginTop: units.controlsPaddingVert, borderBottomWidth: 0 },
  leaderboard: { height: 340, marginTop: -units.spacing },
})
