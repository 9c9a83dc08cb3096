import { StatusBar, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { popularUsers } from '../../core/actions'
import { getFeatureMeetupsDisplay } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import { ChallengeList } from '../../events/lists/ChallengeList'
import { MeetupEventList } from '../../events/lists/MeetupEventList'
import { connectChallenges } from '../../state/events/connectChallenges'
import { connectMeetupEvents } from '../../state/events/connectMeetupEvents'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { isLandscape } from '../../state/window'
import { Section } from '../../ui/Section'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { exploreLayout } from '../../ui/theme/explore'
import { units } from '../../ui/theme/units'
import { UserList } from '../../users/UserList'
import { EmptyMeetup } from './EmptyMeetup'

const PopularUsers = mapForScrollLoad('popularUsers', popularUsers)(UserList)

const Challenges = connectChallenges(ChallengeList)
const Meetups = connectMeetupEvents(MeetupEventList)

/** Where members meet: at challenges, in the leaderboard and in real places. */
export default function CommunityHubScreen() {
  const t = useTranslation()
  const isWide = useSelector(isLandscape)
  return (
    <View style={exploreLayout.container}>
      <StatusBar translucent barStyle="dark-content" />
      <AnimatedScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.content}>
        <View style={isWide ? exploreLayout.statusBarLandscape : exploreLayout.statusBar} />
        <Section title={t('discovery.challenges.title')} subtitle={t('challenge.subtitle')}>
          <Challenges horizontal size="large" />
        </Section>
        <Section
          title={t('discovery.leaderboard')}
          style={styles.section}
          contentStyle={styles.leaderboard}
        >
          <PopularUsers horizontal empty={null} />
        </Section>
        {getFeatureMeetupsDisplay() !== false && (
          <Section title={t('discovery.meetups.title')} style={styles.section}>
            <Meetups horizontal size="large" empty={<EmptyMeetup />} />
          </Section>
        )}
      </AnimatedScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: units.size.navClearanceBottom },
  section: { marginTop: units.controlsPaddingVert, borderBottomWidth: 0 },
  leaderboard: { height: 340 },
})
