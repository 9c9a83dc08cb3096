import type { Action } from '../core/actions'
import { initialNav, reducer as navigation, type RootState } from '../core/navigation/state'
import { type Alerts, alerts } from './alerts'
import { type CollectionDetails, collectionDetails } from './collectionDetails'
import { type CommentDetails, commentDetails } from './community/commentDetails'
import { type CommunityDetails, communityDetails } from './community/communityDetails'
import { type Home, home } from './community/home'
import { type PostDetails, postDetails } from './community/postDetails'
import { type Errors, errors } from './errors'
import { type BlogDetails, blogDetails } from './events/blogDetails'
import { type ChallengeDetails, challengeDetails } from './events/challengeDetails'
import { type MeetupEventCheckIn, meetupEventCheckIn } from './events/meetupEventCheckIn'
import { type MeetupEventDetails, meetupEventDetails } from './events/meetupEventDetails'
import { type Failed, failed } from './failed'
import { type CursorPagedSlice, curatedMedia } from './lists/cursorList'
import { type ListState, listSlices } from './lists/list'
import { type BlockedMedia, blockedMedia } from './media/blockedMedia'
import { type DeletedMedia, deletedMedia } from './media/deletedMedia'
import { type Downloads, downloads } from './media/downloads'
import { type Media, media } from './media/media'
import { type MediaData, mediaData } from './media/mediaData'
import { type MediaStats, mediaStats } from './media/mediaStats'
import { type ReactionDetails, reactionDetails } from './media/reactionDetails'
import { type Network, type NetworkInfo, network, networkInfo } from './network'
import { type Search, search } from './search/search'
import { type SettingsState, settings } from './settings'
import { combineSlices, lasting, type Slice } from './slice'
import { type MonthlyStats, monthlyStats } from './stats/monthlyStats'
import { type MyMilestones, myMilestones } from './stats/myMilestones'
import { type MyStats, myStats } from './stats/myStats'
import { type MyYearInReview, myYearInReview } from './stats/myYearInReview'
import { type UserStats, userStats } from './stats/userStats'
import { type Toggles, toggles } from './toggles'
import { type Tags, tags } from './uploads/tags'
import { type Uploads, uploads } from './uploads/uploads'
import { type Auth, auth } from './users/auth'
import { type BlockedUsers, blockedUsers } from './users/blockedUsers'
import { type Me, me } from './users/me'
import { type ReportedUsers, reportedUsers } from './users/reportedUsers'
import { type Users, users } from './users/users'
import { type Window, window } from './window'

/** All that the app knows, by slice. What the slices hold is said where they are made. */
export interface AppState extends ListState {
  readonly alerts: Alerts
  readonly auth: Auth
  readonly blockedMedia: BlockedMedia
  readonly blockedUsers: BlockedUsers
  readonly blogDetails: BlogDetails
  readonly challengeDetails: ChallengeDetails
  readonly collectionDetails: CollectionDetails
  readonly commentDetails: CommentDetails
  readonly communityDetails: CommunityDetails
  readonly curatedMedia: CursorPagedSlice
  readonly deletedMedia: DeletedMedia
  readonly downloads: Downloads
  readonly errors: Errors
  readonly failed: Failed
  readonly home: Home
  readonly me: Me
  readonly media: Media
  readonly mediaData: MediaData
  readonly mediaStats: MediaStats
  readonly meetupEventCheckIn: MeetupEventCheckIn
  readonly meetupEventDetails: MeetupEventDetails
  readonly monthlyStats: MonthlyStats
  readonly myMilestones: MyMilestones
  readonly myStats: MyStats
  readonly myYearInReview: MyYearInReview
  readonly network: Network
  readonly networkInfo: NetworkInfo
  readonly postDetails: PostDetails
  readonly reactionDetails: ReactionDetails
  readonly reportedUsers: ReportedUsers
  readonly search: Search
  readonly settings: SettingsState
  readonly tags: Tags
  readonly toggles: Toggles
  readonly uploads: Uploads
  readonly userStats: UserStats
  readonly users: Users
  readonly window: Window
  /** The open screens. */
  readonly nav: RootState
}

const slices: { readonly [Key in keyof AppState]: Slice<AppState[Key]> } = {
  ...listSlices,
  alerts,
  auth,
  blockedMedia,
  blockedUsers,
  blogDetails,
  challengeDetails,
  collectionDetails,
  commentDetails,
  communityDetails,
  curatedMedia,
  deletedMedia,
  downloads,
  errors,
  failed,
  home,
  me,
  media,
  mediaData,
  mediaStats,
  meetupEventCheckIn,
  meetupEventDetails,
  monthlyStats,
  myMilestones,
  myStats,
  myYearInReview,
  network,
  networkInfo,
  postDetails,
  reactionDetails,
  reportedUsers,
  search,
  settings,
  tags,
  toggles,
  uploads,
  userStats,
  users,
  window,
  // Any action may carry a `redirect`.
  nav: { initial: initialNav, handlers: lasting, always: navigation },
}

/** The whole state after an action; without a state, from the start. */
export const reducer: (state: AppState | undefined, action: Action) => AppState =
  combineSlices(slices)
