import { useEffect } from 'react'
import type { setYearInReviewUploadCount } from '../../../core/actions'
import { getYearInReviewCurrentYear } from '../../../core/config'
import type { ScreenProps } from '../../../core/navigation/screen'
import { readCount } from '../readCount'
import { StoriesViewer } from '../StoriesViewer'
import { StoryLoading, StoryScreen } from '../StoryScreen'
import { connectYearInReview, type Review } from './connectYearInReview'
import { tellYear } from './tellYear'

type Props = ScreenProps & Review & { onSaveCount: typeof setYearInReviewUploadCount }

/** Tells a contributor's year as a story. The link to it can say how much they uploaded. */
function YearInReviewFeature({ route, onSaveCount, ...review }: Props) {
  const count = readCount(route.params?.['id'])
  useEffect(() => {
    if (count) onSaveCount(count, getYearInReviewCurrentYear())
  }, [count, onSaveCount])

  const pages = review.isSignedIn ? tellYear(review) : []
  return (
    <StoryScreen>
      {pages.length > 0 ? (
        <StoriesViewer items={pages} route={route} />
      ) : (
        <StoryLoading route={route} />
      )}
    </StoryScreen>
  )
}

export default connectYearInReview(YearInReviewFeature)
