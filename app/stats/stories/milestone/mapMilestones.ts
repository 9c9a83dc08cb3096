import type { MilestoneType } from '../../../core/actions'
import type { AppState } from '../../../state'
import { getMilestone } from '../../../state/stats/myMilestones'
import { isSignedIn } from '../../../state/users/auth'
import { getCurrentUserId } from '../../../state/users/me'

/** The latest milestone of a type. It expires after a week. */
function getCurrent(state: AppState, type: MilestoneType) {
  const milestone = getMilestone(state, type)
  return milestone && Date.parse(milestone.expiry_date) > Date.now() ? milestone : undefined
}

export const mapMilestones = (state: AppState) => ({
  currentUserId: getCurrentUserId(state),
  isSignedIn: isSignedIn(state),
  views: getCurrent(state, 'views'),
  timeToValue: getCurrent(state, 'timetovalue'),
})

export type Milestones = ReturnType<typeof mapMilestones>
