import type { AppState } from '.'

/**
 * The persisted slices. Each reads its own part on `REHYDRATE`. The number tells how deep in a slice the parts lie that
 * windows change on their own: 0 for the slice itself, 1 for its fields, 3 for records in their groups.
 */
export const savedSlices = {
  auth: 0,
  blockedMedia: 1,
  blockedUsers: 1,
  blogs: 1,
  blogDetails: 3,
  collectionDetails: 3,
  collections: 1,
  communityDetails: 3,
  challengeDetails: 3,
  challenges: 1,
  deletedMedia: 2,
  downloads: 2,
  followingMedia: 1,
  meetupEvents: 1,
  meetupEventCheckIn: 2,
  meetupEventDetails: 3,
  monthlyStats: 2,
  myCommunities: 1,
  myMedia: 1,
  myMediaApproved: 1,
  myMilestones: 0,
  myYearInReview: 2,
  media: 3,
  popularSearch: 1,
  popularUsers: 1,
  reportedUsers: 1,
  settings: 1,
  users: 3,
} as const satisfies Partial<Record<keyof AppState, number>>

export type SavedKey = keyof typeof savedSlices
export type SavedState = Partial<Pick<AppState, SavedKey>>

export const savedKeys = Object.keys(savedSlices) as SavedKey[]
