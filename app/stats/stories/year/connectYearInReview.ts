import { setYearInReviewUploadCount } from '../../../core/actions'
import { getYearInReviewCurrentYear } from '../../../core/config'
import type { AppState } from '../../../state'
import { connect } from '../../../state/connect'
import { getItems } from '../../../state/lists/listView'
import { getYearInReviewEntry, yearInPictures } from '../../../state/stats/myYearInReview'
import { getUserStatsById } from '../../../state/stats/userStats'
import { isSignedIn } from '../../../state/users/auth'
import { getCurrentUserId } from '../../../state/users/me'

const [space, yoga] = yearInPictures

function mapYear(state: AppState) {
  const currentUserId = getCurrentUserId(state)
  return {
    currentUserId,
    attrs: state.me.attributes,
    isSignedIn: isSignedIn(state),
    yearInReview: currentUserId
      ? getYearInReviewEntry(state, getYearInReviewCurrentYear())
      : undefined,
    myMedia: getItems(state, 'myMedia'),
    topics: currentUserId
      ? getUserStatsById(state, currentUserId)?.topics?.popular_topics
      : undefined,
    collectionSpace: getItems(state, 'collectionMedia', space),
    collectionYoga: getItems(state, 'collectionMedia', yoga),
  }
}

/** The data for the story of a year. */
export type Review = ReturnType<typeof mapYear>

export const connectYearInReview = connect(mapYear, { onSaveCount: setYearInReviewUploadCount })
