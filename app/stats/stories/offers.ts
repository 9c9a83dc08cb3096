import { EXPERIMENTAL, getMonthlyStatsMode, getYearInReviewCurrentYear } from '../../core/config'
import type { AppState } from '../../state'
import { getYearInReviewEntry } from '../../state/stats/myYearInReview'
import { isSignedIn } from '../../state/users/auth'
import { getCurrentUserId } from '../../state/users/me'
import { mapMilestones } from './milestone/mapMilestones'
import { mapMonthlyStats } from './month/connectMonthlyStats'

// Whether the notifications lead to a story.

const isAhead = (time?: string) => time !== undefined && Date.parse(time) > Date.now()

/** The story of the year is offered for a week after its figures have loaded, and while it is being announced. */
export function isYearOffered(state: AppState) {
  if (!isSignedIn(state)) return false
  const id = getCurrentUserId(state)
  const told = id ? getYearInReviewEntry(state, getYearInReviewCurrentYear()) : undefined
  if (told) return told.views_total !== undefined && (EXPERIMENTAL || isAhead(told.expiry_date))
  const today = new Date()
  return EXPERIMENTAL || (today >= new Date(2024, 11, 18) && today < new Date(2025, 0, 4))
}

const MIN_VIEWS = 1000

/** The same for the month: in its first week, and for a week after the figures have loaded. It takes enough views. */
export function isMonthOffered(state: AppState) {
  if (EXPERIMENTAL) return true
  const { attrs, monthlyStats } = mapMonthlyStats(state)
  const mode = getMonthlyStatsMode()
  const isInvited = mode === 'any' || (mode === 'heroes' && attrs.hero && attrs.active_hero)
  const isTime = isAhead(monthlyStats?.expiry_date) || new Date().getDate() <= 7
  const views = Math.max(monthlyStats?.all_time?.views ?? 0, attrs.image_views_all_time ?? 0)
  return Boolean(isInvited) && isTime && views >= MIN_VIEWS
}

export function isMilestoneOffered(state: AppState) {
  const { isSignedIn, views, timeToValue } = mapMilestones(state)
  return isSignedIn && Boolean(views ?? timeToValue)
}
