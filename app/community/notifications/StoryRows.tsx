import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { navigate } from '../../core/actions'
import { getYearInReviewCurrentYear } from '../../core/config'
import type { ScreenName } from '../../core/navigation/routes'
import { MilestoneCTA } from '../../stats/stories/milestone/MilestoneCTA'
import { MonthlyStatsCTA } from '../../stats/stories/month/MonthlyStatsCTA'
import { isMilestoneOffered, isMonthOffered, isYearOffered } from '../../stats/stories/offers'
import { YearInReviewCTA } from '../../stats/stories/year/YearInReviewCTA'
import { notificationLayout } from './notificationLayout'

/** The rows above the notifications that open the stories on offer. */
export function StoryRows() {
  const dispatch = useDispatch()
  const play = (story: ScreenName) => () => dispatch(navigate(story, { trigger: 'manual_play' }))
  return (
    <>
      {useSelector(isYearOffered) && (
        <View style={notificationLayout.ctaWrap}>
          <YearInReviewCTA yearNum={getYearInReviewCurrentYear()} onPress={play('YearInReview')} />
        </View>
      )}
      {useSelector(isMonthOffered) && (
        <View style={notificationLayout.ctaWrap}>
          <MonthlyStatsCTA onPress={play('MonthlyStats')} />
        </View>
      )}
      {useSelector(isMilestoneOffered) && (
        <View style={notificationLayout.ctaWrap}>
          <MilestoneCTA onPress={play('MilestoneCelebration')} />
        </View>
      )}
    </>
  )
}
