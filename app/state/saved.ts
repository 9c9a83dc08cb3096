import type { AppState } from '.'

/** The slices that outlive the app. Each reads its own part on `REHYDRATE`. */
export const savedKeys = [
  'auth',
  'blockedMedia',
  'blockedUsers',
  'blogs',
  'blogDetails',
  'collectionDetails',
  'collections',
  'communityDetails',
  'challengeDetails',
  'challenges',
  'deletedMedia',
  'downloads',
  'followingMedia',
  'meetupEvents',
  'meetupEventCheckIn',
  'meetupEventDetails',
  'monthlyStats',
  'myCommunities',
  'myMedia',
  'myMediaApproved',
  'myMilestones',
  'myYearInReview',
  'media',
  'popularSearch',
  'popularUsers',
  'reportedUsers',
  'settings',
  'users',
] as const satisfies readonly (keyof AppState)[]

export type SavedKey = (typeof savedKeys)[number]
export type SavedState = Partial<Pick<AppState, SavedKey>>
