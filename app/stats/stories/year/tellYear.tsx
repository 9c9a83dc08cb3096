import type { ReactElement } from 'react'
import { colors } from '../../../core/colors'
import { EXPERIMENTAL } from '../../../core/config'
import type { StoryItemRecord } from '../StoriesViewer'
import {
  CommunityDownload,
  CommunityFunFact,
  CommunityIntro,
  CommunityTotal,
} from './communitySlides'
import type { Review } from './connectYearInReview'
import {
  YearInReviewConclusion,
  YearInReviewDownloads,
  YearInReviewHero,
  YearInReviewIntro,
  YearInReviewTopics,
  YearInReviewUploadTotal,
  YearInReviewViews,
} from './ownSlides'

/** Whether the user's newest badge is that of a hero in the year of the story. */
function showHeroScreen({ badges }: Review['attrs'], entry: Review['yearInReview']) {
  const badge = badges?.[0]
  return Boolean(entry && badge?.active && badge.kind === 'hero' && badge.year === entry.year)
}

/** The pages about a contributor's year. Without any figures of theirs there is no story. */
export function tellYear(review: Review): readonly StoryItemRecord[] {
  const { attrs, currentUserId, topics, yearInReview: entry } = review
  const page = (
    tracking_label: string,
    component: ReactElement,
    look: Pick<StoryItemRecord, 'theme' | 'highlight_color'> = {},
  ): StoryItemRecord => ({
    type: 'component',
    component,
    new_brand: true,
    tracking_category: 'year_in_review',
    tracking_label,
    tracking_property: currentUserId ?? '0',
    ...look,
  })
  const has = (figure = 0) => EXPERIMENTAL || figure > 0

  const own = [
    has(entry?.views_total) && page('views', <YearInReviewViews {...review} />),
    has(entry?.downloads_total) &&
      page('downloads', <YearInReviewDownloads {...review} />, {
        theme: 'dark',
        highlight_color: colors.papaya,
      }),
    (EXPERIMENTAL || showHeroScreen(attrs, entry)) &&
      page('hero', <YearInReviewHero {...review} />, {
        theme: 'dark',
        highlight_color: colors.alien,
      }),
    has(entry?.upload_total) &&
      page('uploads', <YearInReviewUploadTotal {...review} />, {
        theme: 'dark',
        highlight_color: colors.sunshine,
      }),
    has(topics?.length) &&
      page('topics', <YearInReviewTopics {...review} />, { highlight_color: colors.jellyfish }),
  ].filter((item) => item !== false)
  if (own.length === 0) return []

  return [
    page('intro', <YearInReviewIntro {...review} />, { highlight_color: colors.jellyfishDark }),
    ...own,
    page('community_intro', <CommunityIntro />),
    page('community_funfact', <CommunityFunFact {...review} />),
    page('community_upload', <CommunityTotal {...review} />),
    page('community_download', <CommunityDownload {...review} />),
    page('conclusion', <YearInReviewConclusion {...review} />),
  ]
}
