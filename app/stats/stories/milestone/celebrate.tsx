import { Platform } from 'react-native'
import { trackEvent } from '../../../core/analytics/track'
import type { StoryItemRecord } from '../StoriesViewer'
import { MilestoneCelebration, TimeToValueCelebration } from './Celebration'
import MilestoneUpload from './MilestoneUpload'
import type { Milestones } from './mapMilestones'

type Fresh = Pick<Milestones, 'currentUserId' | 'timeToValue' | 'views'>

/** The pages about the latest milestone. Without one there are none. */
export function celebrate({ currentUserId, timeToValue, views }: Fresh): StoryItemRecord[] {
  const property = currentUserId ?? '0'
  const category = timeToValue ? 'time2value' : 'milestone'
  const page = { type: 'component', tracking_category: category, tracking_property: property }
  const celebration = timeToValue ? (
    <TimeToValueCelebration />
  ) : (
    views && <MilestoneCelebration value={views.value} />
  )
  if (!celebration) return []

  const reportUpload = () =>
    trackEvent({
      name: `${category}_${Platform.OS}_cta`,
      label: 'cta',
      category,
      action: 'upload',
      property,
    })
  return [
    { ...page, tracking_label: 'main', component: celebration },
    {
      ...page,
      tracking_label: 'cta',
      hide_share: true,
      component: <MilestoneUpload onActionTrack={reportUpload} />,
    },
  ]
}
