import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { navigate } from '../../core/actions'
import { getYearInReviewCurrentYear } from '../../core/config'
import type { ScreenName } from '../../core/navigation/routes'
import { MilestoneCTA } from '../../stats/stories/milestone/MilestoneCTA'
import { MonthlyStatsCTA } from '../../stats/stories/month/MonthlyStatsCTA'
import { isMilestoneOffered, isMonthOffered, isYearOffered } from '../../stats/stories/offers'
import { YearInReviewCTA } from '../../stats/stories/year/YearInReviewCTA'
import { units } from '../../ui/theme/units'

/** Lead from the news to the stories that there are to tell. */
export function StoryRows() {
  const dispatch = useDispatch()
  const play = (story: ScreenName) => () => dispatch(navigate(story, { trigger: 'manual_play' }))
  return (
    <>
      {useSelector(isYearOffered) && (
        <View style={styles.row}>
          <YearInReviewCTA yearNum={getYearInReviewCurrentYear()} onPress={play('YearInReview')} />
        </View>
      )}
      {useSelector(isMonthOffered) && (
        <View style={styles.row}>
          <MonthlyStatsCTA onPress={play('MonthlyStats')} />
        </View>
      )}
      {useSelector(isMilestoneOffered) && (
        <View style={styles.row}>
          <MilestoneCTA onPress={play('MilestoneCelebration')} />
        </View>
      )}
    </>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  row: { marginTop: 4 * spacing, marginBottom: 2 * spacing, marginHorizontal: 2 * spacing },
})
